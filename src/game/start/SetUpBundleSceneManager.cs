/*
 * Works in stages that build on each other. Init starts loading the tables without texts;
 * LoadStart makes them usable and, partly by reading them, requests texts, sounds, actions and the
 * shared interface. Loading holds the scene until the loader is done and the player's data has
 * been checked. LoadEnd then sets up texts and atlases and, for a player without a record, asks
 * for the first tickets. Update leaves for the title once the record is initialised.
 */
using static Quorel.CEffectDefine;
using static Quorel.DefineResource;
using static Quorel.DefineUI;
using static Quorel.DefineUI.UI_CALL_DEFINITION;

namespace Quorel;

/// <summary>
/// Reads the master data, asks for everything that stays loaded from now on, and gives a new player the record to begin with.
/// </summary>
public sealed class SetUpBundleSceneManager : SceneBase
{
    /// <summary>
    /// Used twice, to request in LoadStart and to set up in LoadEnd, so an atlas added here gets
    /// both steps.
    /// </summary>
    private static readonly UI_ATLAS[] atlases =
        [UI_ATLAS.COMMON, UI_ATLAS.ICON_ITEM, UI_ATLAS.ICON_FURNITURE, UI_ATLAS.ICON_FIELD_CATEGORY, UI_ATLAS.ICON_ETC];

    private static readonly UI_CALL_DEFINITION[] windows =
    [
        MESSAGE_TALK_WINDOW, INFORMATION, OBTAIN_WINDOW, OBTAIN_10_WINDOW, LEVEL_UP, LOVE_LEVEL_UP, CHOICES, SORT_FILTER, RULE,
        TUTORIAL_POP, SPIRIT_STATUS, ITEM_SHOPPING, SPIRIT_TOP, ITEM_CONFIRMATION, ITEM_HINT, QUEST_STATUS, PHOTO, CONFIGURATION,
    ];

    /// <summary>Pieces that windows share.</summary>
    private static readonly string[] pieces =
    [
        PATH_PREFAB_UI_COMMON + "UI_Transition_01",
        PATH_PREFAB_UI_COMMON + "UI_Window_RightSide",
        PATH_PREFAB_UI_COMMON + "UI_Button_Return",
        PATH_PREFAB_UI_COMMON + "UI_Button_Skip",
        PATH_PREFAB_UI_COMMON + "UI_Button_World",
        PATH_PREFAB_UI_COMMON + "UI_MenuBar",
        PATH_PREFAB_UI_COMMON + "UI_StatusBar",
        PATH_PREFAB_UI_COMMON + "UI_LevelUp",
        PATH_PREFAB_UI_COMMON + "UI_LevelUpStatus",
        PATH_PREFAB_UI_HELP + "UI_Tutorial_Cover",
        PATH_PREFAB_UI_HELP + "UI_Tutorial_Arrow",
        PATH_PREFAB_UI_SPIRIT + "UI_PopUp_Name",
        PATH_PREFAB_UI_SPIRIT + "UI_Spirit_StatusMini",
        PATH_PREFAB_UI_SPIRIT + "UI_Button_SpiritIcon",
        PATH_PREFAB_UI_SPIRIT + "UI_Button_EvolutionItem",
    ];

    private static readonly EFFECT_ENUM[] effects =
    [
        EFFECT_ENUM.TOUCH_START, EFFECT_ENUM.TOUCH_FOLLOW, EFFECT_ENUM.UI_LEVEL_UP, EFFECT_ENUM.UI_LOVE_LEVEL_UP,
        EFFECT_ENUM.UI_STATUS_UP, EFFECT_ENUM.UI_POWER_UP_NORMAL, EFFECT_ENUM.UI_POWER_UP_SPECIAL, EFFECT_ENUM.UI_EVOLUTION,
    ];

    private PlayerDataManager mPlayerDataManager = null!;

    public override void Init()
    {
        // Stops here with a clear message, since the later stages use the record without checking
        // for null.
        mPlayerDataManager = PlayerManager.GetPlayerDataManager()
            ?? throw new InvalidOperationException("The set-up scene has made no player's record.");
        UIManager.CreateBaseUI();
        BinaryDataSetter.LoadExceptText();
    }

    public override void LoadStart()
    {
        // Has to come before the hero's row and the rows of LoadShortActions are read below.
        BinaryDataSetter.SetupExceptText();
        mPlayerDataManager.RenumberHome();
        // Only requested here; LoadEnd sets the texts up after Loading has seen the loader finish.
        BinaryDataSetter.LoadText(GameMain.LANGUAGE);
        int hero = CCharacterDefine.GetData((int)CCharacterDefine.CHARACTER_ENUM.HERO).mCharacterId;
        ResourceLoader.ResourceLoaderCharacter.LoadCharacterResources(hero, RESOURCE_CATEGORY.COMMON);
        LoadShortActions();
        foreach (var atlas in atlases) UIManager.AtlasManager.LoadStart(atlas);
        foreach (var window in windows) UIManager.Load(window);
        foreach (string piece in pieces) ResourceLoader.Load(piece, RESOURCE_CATEGORY.UI);
        foreach (var effect in effects) EffectResourceManager.Load(effect, RESOURCE_CATEGORY.UI);
        PlaceSceneManager.LoadSounds(DefineScene.SCENE.START, RESOURCE_CATEGORY.COMMON);
    }

    /// <summary>
    /// Both must hold: finished resources alone don't let LoadEnd run, which decides by the
    /// player's record whether to give tickets.
    /// </summary>
    public override bool Loading() => ResourceLoader.IsEndAll() && mPlayerDataManager.CheckPlayerData();

    public override void LoadEnd()
    {
        BinaryDataSetter.SetupText(GameMain.LANGUAGE);
        if (!mPlayerDataManager.IsInitialized())
        {
            var tickets = new UserItem { item_id = DefineCommon.TICKET_ID, num = PlayerDataManager.START_TICKETS };
            // CreatePlayerData is handed over as the callback, so the record is made after the
            // request for tickets and not beside it. A player who already has one skips this, and
            // Update can move on at once.
            mPlayerDataManager.NetworkRequestAddUserItems([tickets], mPlayerDataManager.CreatePlayerData);
        }
        foreach (var atlas in atlases) UIManager.AtlasManager.Setup(atlas);
    }

    /// <summary>A new player waits here until the server has given the first tickets.</summary>
    public override void Update()
    {
        if (mPlayerDataManager.IsInitialized()) SceneStateManager.ChangeScene(DefineScene.SCENE.TITLE);
    }

    /// <summary>What is played in place of skills for players who skip them.</summary>
    private static void LoadShortActions()
    {
        foreach (var row in CSkillActionSkipData.mSkillActionSkipDataStructDic.Values)
        {
            // A negative id stands for no action. The two checks are independent: a row with 12
            // and -1 loads only the character's action, one with 12 and 7 loads both.
            if (row.mCharacterActionTimeId >= 0)
                LoadAction(CCharacterActionTimeData.GetData(row.mCharacterActionTimeId).mResourcePath1);
            if (row.mMonsterActionTimeId >= 0)
                LoadAction(CMonsterActionTimeData.GetData(row.mMonsterActionTimeId).mResourcePath);
        }
    }

    private static void LoadAction(string? path)
    {
        // A row may have no path, and then there is nothing to load.
        if (path is not null) ActionManager.Load(path, RESOURCE_CATEGORY.COMMON);
    }
}
