/*
 * Puts the field's windows on the screen without running a stage, so that single words can fill or
 * open them. OnStep goes through three phases: it waits for the title and requests the resources,
 * builds the windows once everything has loaded, and from then on listens for words. Do looks a
 * word up in a table of actions, which work on the controllers that Make has stored in the fields.
 * Those fields are null until Make has run, so no word may be carried out earlier.
 */
using static Quorel.CAddStatusData;
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel.Tests.Game;

/// <summary>Shows what the screen tells during a stage, without a stage: a word fills it, or opens one of its windows.</summary>
public sealed class FieldWindowStage : WordStage
{
    /// <summary>
    /// Every name that Make places has to stand here, since Place builds the same path and relies
    /// on the template having been requested.
    /// </summary>
    private static readonly string[] templates =
    [
        "UI_HpGauge", "UI_Field_Turn", "UI_Field_TurnAlways", "UI_Field_Status", "UI_Field_Item", "UI_Field_Villager", "UI_Field_Menu",
        "UI_Field_RightSide", "UI_Field_RightSide_Minigame_01", "UI_Field_Description", "UI_Field_Ring", "UI_Field_ItemGet",
    ];

    /// <summary>
    /// A slot from 0 to 2 is both an index into this array and the number that Choose casts to
    /// SPIRIT_SET_TYPE, so the order of the entries matters. The record and the menu are given the
    /// same array.
    /// </summary>
    private static readonly PlayerSpiritParameter[] deck =
    [
        new() { mSpiritId = 1010011, mLevel = 5, mSkillLevel = 1 }, new() { mSpiritId = 2010151, mLevel = 3, mSkillLevel = 1 },
        new() { mSpiritId = 3010321, mLevel = 1, mSkillLevel = 1 },
    ];

    /// <summary>
    /// The actions are built with the stage but run later, so language, items and controllers are
    /// read at the moment a word is carried out. A word that isn't in the table throws a
    /// KeyNotFoundException.
    /// </summary>
    private readonly Dictionary<string, Action> words;
    private int phase;
    private FieldPlayerManager player = null!;
    private UIFieldTurnController banner = null!;
    private UIFieldVillagerManager villagers = null!;
    private UIFieldMenuController menu = null!;
    private UIFieldRightSideController side = null!;
    private UIFieldDescriptionController description = null!;
    private UIFieldRingController ring = null!;
    private UIFieldItemGetController find = null!;

    public FieldWindowStage() => words = new()
    {
        ["usual"] = () => Fill(86, 120, 4, [ADD_STATUS.ATTACK_UP, ADD_STATUS.HUMMING], 6, [1001, 1001, 6001], English
            ? ["That tree is looking at me. Good morning, tree!", "Somebody dropped this. It was looking for you."]
            : ["あの木、こっちを見てる。おはよう、木さん！", "これ、おちてたよ。きみをさがしてたみたい。"]),
        ["little"] = () => Fill(7, 120, 27, [], 0, [], ["…", "!"]),
        ["much"] = () => Fill(12345, 99999, 129, [.. Enum.GetValues<ADD_STATUS>().Take(14)], 10, Everything, English
            ? ["If you lend me your sword, I could butter eleven slices of bread at once.",
                "I found this under somebody who said he was a stone."]
            : ["その剣をかしてくれたら、いちどに１１まいのパンにバターをぬれるんだけどなあ。",
                "じぶんは石だって言いはる人の下で、これを見つけたよ。"]),
        ["turn"] = () => Banner(3),
        ["last-turns"] = () => Banner(29),
        ["goal"] = () => ring.OpenClear(),
        ["stairs"] = () => ring.OpenAdvance(),
        ["skill"] = () => Choose(0),
        ["help"] = () => Choose(2),
        ["menu"] = () => side.SetStateOpening(),
        ["status"] = () => side.SetStateStatus(),
        ["list"] = () => List(1).SetStateRight(),
        ["find"] = () =>
        {
            // The item is added before the window starts, so that there is something to show as it
            // opens.
            find.AddTaskItem(6001);
            find.SetStateStart();
        },
    };

    private static bool English => GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.EN;

    /// <summary>
    /// Built anew at each call: every known item once, then 120 more of item 1001, which makes the
    /// list far longer than the three items of "usual".
    /// </summary>
    private static List<int> Everything => [.. CItemData.mItemDataStructDic.Keys, .. Enumerable.Repeat(1001, 120)];

    protected internal override void OnStep()
    {
        var atlases = UIManager.AtlasManager;
        // While there is no title, neither branch applies and the phase stays 0, so the next step
        // looks again.
        if (phase == 0 && Scene.Find("UI_Title") is { } title)
        {
            title.IsActive = false;
            foreach (string template in templates) UIManager.RequestTemplate(PATH_PREFAB_UI_FIELD + template, stays: false);
            foreach (var window in (UI_CALL_DEFINITION[])[
                UI_CALL_DEFINITION.FIELD_CONFIRMATION, UI_CALL_DEFINITION.FIELD_ITEM_LIST, UI_CALL_DEFINITION.DIALOG_WINDOW_02])
                UIManager.Load(window);
            SoundResourceManager.Load(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_TURN_START);
            atlases.LoadStart(UI_ATLAS.ICON_CHARACTER);
            atlases.LoadStart(UI_ATLAS.ICON_SPIRIT);
            phase = 1;
        }
        else if (phase == 1 && ResourceLoader.IsEndAll())
        {
            // Setup has to wait for IsEndAll, because it works on the atlases whose loading was
            // only started in the phase before.
            atlases.Setup(UI_ATLAS.ICON_CHARACTER);
            atlases.Setup(UI_ATLAS.ICON_SPIRIT);
            Make();
            // Created after Make, so whoever finds this object can count on the windows being
            // there. Words are heard from the next step on.
            SceneObject.Create("Stage");
            phase = 2;
        }
        else if (phase == 2)
        {
            Listen();
        }
    }

    protected override void Do(string word) => words[word]();

    private static T Place<T>(string name) where T : UIWindowController, new() => UIManager.Place<T>(PATH_PREFAB_UI_FIELD + name, name);

    /// <summary>
    /// The order counts: the player gets its four controllers before side.SetUp receives the
    /// player, and the window for found items takes its item controller from the player at the end.
    /// </summary>
    private void Make()
    {
        player = SceneObject.Create("Player").Add<FieldPlayerManager>();
        player.mUIHpGaugeController = Place<UIHpGaugeController>("UI_HpGauge");
        player.mUIFieldTurnAlwaysController = Place<UIFieldTurnAlwaysController>("UI_Field_TurnAlways");
        player.mUIFieldStatusController = Place<UIFieldStatusController>("UI_Field_Status");
        player.mUIFieldItemController = Place<UIFieldItemController>("UI_Field_Item");
        villagers = Place<UIFieldVillagerManager>("UI_Field_Villager");
        // Later calls name the villagers by number: Fill lets 0 talk and 1 offer an item, and
        // Choose silences both.
        villagers.SetFieldVillager([101, 104]);
        menu = Place<UIFieldMenuController>("UI_Field_Menu");
        menu.SetSpiritParam(deck);
        side = Place<UIFieldRightSideController>("UI_Field_RightSide");
        side.Initialize(is_minigame_01: false);
        side.SetStateClosed();
        side.SetUp(PlayerManager.GetPlayerDataManager()!, player);
        banner = Place<UIFieldTurnController>("UI_Field_Turn");
        description = Place<UIFieldDescriptionController>("UI_Field_Description");
        ring = Place<UIFieldRingController>("UI_Field_Ring");
        ring.Object.IsActive = false;
        find = Place<UIFieldItemGetController>("UI_Field_ItemGet");
        find.SetButtonItemController(player.mUIFieldItemController);
    }

    /// <summary>
    /// Attack, defence and experience are derived by whole-number division: "usual" with 86 of 120
    /// gives 40, 24 and 28. The talk needs two entries, the first for the villager who speaks and
    /// the second for the one with the item.
    /// </summary>
    private void Fill(int hp, int hpMax, int turn, ADD_STATUS[] under, int mana, List<int> items, string[] talk)
    {
        // The reference makes the writes below land in the player's own record. Initialize goes
        // first, so that it can't undo them.
        ref var record = ref player.mFieldPlayerParameter;
        record.Initialize();
        (record.mHp, record.mMaxHp, record.mAttackPower, record.mDefencePower) = (hp, hpMax, hpMax / 3, hpMax / 5);
        (record.mMana, record.mTurnCount, record.mExpGained, record.mListItemId) = (mana, turn, hp / 3, items);
        record.mArraySpirit = deck;
        foreach (var status in under) record.mListAddStatus.Add(new() { mAddStatus = status, mIsStarted = true, mCount = 3 });

        player.mUIHpGaugeController.SetHp(hp, hpMax);
        player.mUIFieldTurnAlwaysController.Object.IsActive = true;
        player.mUIFieldTurnAlwaysController.SetStatus(turn, 30);
        player.mUIFieldStatusController.SetStatus([], record.mListAddStatus);
        player.mUIFieldItemController.SetListItemId(items);
        player.mUIFieldItemController.SetIndicatedNumberToListCount();
        menu.SetMana(mana);
        // From here on, what Choose has left behind is taken back: the selected spirit, the open
        // description and the silenced villagers.
        menu.ResetButtonSpiritSelect();
        description.Close();
        menu.SetSpiritEnable(true);
        villagers.OpenTalk(0, talk[0]);
        villagers.OpenItem(1, talk[1], 6001);
    }

    /// <summary>
    /// The limit of 30 turns is the one that Fill gives to the steady turn display, so both have to
    /// change together.
    /// </summary>
    private void Banner(int turn)
    {
        if (UIFieldTurnController.IsAlert(turn, 30)) banner.SetStateOpenAlert();
        else banner.SetStateOpen();
        banner.SetStatus(turn);
    }

    /// <summary>
    /// Silences the villagers before the description opens. The slot must lie within the deck, as
    /// it also picks the spirit whose skill is described.
    /// </summary>
    private void Choose(int slot)
    {
        var type = (DefineSpirit.SPIRIT_SET_TYPE)slot;
        villagers.SetMessageOff(0);
        villagers.SetMessageOff(1);
        menu.SetSpiritSelected(type);
        menu.SetManaCost(2);
        description.Open(SpiritFunctions.GetSkillId(deck[slot].mSpiritId, type, 1), type);
    }

    /// <summary>
    /// Shows the items of the last filling and returns the controller, so that the caller can
    /// choose its state, as "list" does.
    /// </summary>
    private UIFieldItemListController List(int panel)
    {
        var list = UIManager.Open<UIFieldItemListManager>()!.GetFieldItemListController();
        list.Open(player.mFieldPlayerParameter.mListItemId, panel);
        return list;
    }
}
