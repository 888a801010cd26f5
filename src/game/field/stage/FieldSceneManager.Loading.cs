/*
 * Loads the resources of a floor before play begins. LoadStart first asks for two icon atlases,
 * then checks the stage's minigame number and gives up if it is out of range; otherwise it hands
 * the minigame to LoadAvatars and LoadWindows, which choose what to add to the common lists. The
 * outcome is kept in isRefused, which LoadEnd, Update and Execute read to decide between running
 * the game and telling the player that there is no board. Init must have run before, since
 * LoadStart uses the mFieldGameManager created there.
 */
using static Quorel.CAddStatusData;
using static Quorel.CEffectDefine;
using static Quorel.CFieldMinigameEnum;
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>Asks for everything that a floor can need, whatever happens on it.</summary>
public partial class FieldSceneManager
{
    /// <summary>
    /// These are whole paths, unlike the names in the two window lists, which get
    /// PATH_PREFAB_UI_FIELD put in front when they are loaded.
    /// </summary>
    private static readonly string[] templates =
    [
        PATH_PREFAB_FIELD + "Camera/FieldMainCamera", PATH_PREFAB_FIELD + "Dice/dice_normal", PATH_PREFAB_COMMON + "CharacterShadow",
        PATH_PREFAB_UI_SPIRIT + "UI_SpiritTalk",
    ];

    /// <summary>
    /// A name such as UI_Field_Title must match the Template path of its controller, or what is
    /// loaded here is not what the controller asks for.
    /// </summary>
    private static readonly string[] windows =
    [
        "UI_Field_Title", "UI_Field_BossBattle", "UI_Field_Turn", "UI_Field_TurnAlways", "UI_Label_Damage", "UI_Label_Miss",
        "UI_Label_Critical", "UI_Label_Heal", "UI_HpGauge", "UI_Field_Status", "UI_Field_Item", "UI_Field_Villager",
        "UI_EnemyGauge", "UI_Field_Menu", "UI_Field_RightSide", "UI_Field_Confirmation", "UI_Field_Description", "UI_Field_Ring",
        "UI_Tap", "UI_Field_ItemGet", "UI_Field_Clear", "UI_Field_Next", "UI_StageClear", "UI_GameOver",
        "UI_Field_SpiritLink",
    ];

    private static readonly string[] minigameWindows =
    [
        "UI_Field_Speech_Minigame_01", "UI_Field_Score_Minigame_01", "UI_Button_Dice_Minigame_01",
        "UI_Field_ItemGet_Minigame_01", "UI_Field_RightSide_Minigame_01",
    ];

    private static readonly EFFECT_ENUM[] effects =
    [
        EFFECT_ENUM.FIELD_GENERATE_ENEMY, EFFECT_ENUM.FIELD_BOSS, EFFECT_ENUM.FIELD_SKILL_TARGET, EFFECT_ENUM.FIELD_MANA_HEX,
        EFFECT_ENUM.FIELD_ENEMY_CALLED, EFFECT_ENUM.FIELD_CLEAR_HEX, EFFECT_ENUM.FIELD_CLEAR_END, EFFECT_ENUM.FIELD_DICE_FOLLOW,
        EFFECT_ENUM.FIELD_DICE_DECIDE, EFFECT_ENUM.FIELD_DICE_CHANGE,
    ];

    /// <summary>
    /// Loaded for MINIGAME_01 alone and, unlike the list above, without naming a resource category.
    /// </summary>
    private static readonly EFFECT_ENUM[] minigameEffects =
    [
        EFFECT_ENUM.FIELD_TREASURE_POINT_MINIGAME01, EFFECT_ENUM.FIELD_DICE_POINT_MINIGAME01,
        EFFECT_ENUM.FIELD_POINT_DISAPPEAR_MINIGAME01, EFFECT_ENUM.UI_LOTTERY,
    ];

    public override void LoadStart()
    {
        var icons = UIManager.AtlasManager;
        // Both atlases come before the check because LoadEnd sets them up even when the stage is
        // refused.
        icons.LoadStart(UI_ATLAS.ICON_CHARACTER);
        icons.LoadStart(UI_ATLAS.ICON_SPIRIT);

        int stage = Player.GetChallengingStageId();
        var minigame = (FIELD_MINIGAME_ENUM)CFieldStageData.GetData(stage).mMinigameEnum;
        // NORMAL is the lowest number allowed and MAX the first one that is not. The cast accepts
        // any number from the table, so one outside the enum is caught only here.
        isRefused = minigame is < FIELD_MINIGAME_ENUM.NORMAL or >= FIELD_MINIGAME_ENUM.MAX;
        if (isRefused)
        {
            SystemLog.OutputLogError("ステージのミニゲーム種類の指定が不正です.");
            return;
        }
        LoadAvatars(minigame);
        mFieldGameManager.LoadStageResources(stage, Player.GetNextStageLayoutId());
        // A map without hexes is refused too. This can be told only after LoadStageResources, and
        // the remaining resources are still loaded.
        isRefused = mFieldGameManager.mHexManager.mMapData.mListHexData.Count == 0;
        LoadStatuses();
        foreach (var spirit in Player.GetArraySpiritDeckParameter())
        {
            // Deck places with an id of 0 or below have no picture to load.
            if (spirit.mSpiritId > 0) UIManager.LoadSpriteSpiritImage(spirit.mSpiritId);
        }
        foreach (string template in templates) ResourceLoader.Load(template);
        foreach (string window in windows) ResourceLoader.Load(PATH_PREFAB_UI_FIELD + window);
        foreach (var effect in effects) EffectResourceManager.Load(effect, RESOURCE_CATEGORY.TEMP);
        EffectResourceManager.Load(EFFECT_ENUM.UI_SPIRIT_LINK);
        EffectResourceManager.Load(EFFECT_ENUM.UI_STAGE_CLEAR);
        LoadWindows(minigame);
        PlaceSceneManager.LoadSounds(DefineScene.SCENE.FIELD);
    }

    /// <summary>The hero as he may become, and whoever plays the minigames.</summary>
    private static void LoadAvatars(FIELD_MINIGAME_ENUM minigame)
    {
        LoadCharacter(CAddStatusData.GetData((int)ADD_STATUS.ZOMBIE).mCharacterId);
        LoadCharacter(CAddStatusData.GetData((int)ADD_STATUS.KUACKA).mCharacterId);
        if (minigame == FIELD_MINIGAME_ENUM.NORMAL) return;
        bool isDerby = minigame == FIELD_MINIGAME_ENUM.MINIGAME_01;
        // Any minigame but MINIGAME_01 gets the MINIGAME_02 character, so a new enum member would
        // land there as well.
        int player = CCharacterDefine.GetData((int)(isDerby
            ? CCharacterDefine.CHARACTER_ENUM.MINIGAME_01 : CCharacterDefine.CHARACTER_ENUM.MINIGAME_02)).mCharacterId;
        LoadCharacter(player);
        if (isDerby) UIManager.LoadSpriteCharacterImage(player);
    }

    /// <summary>
    /// Goes through both status tables from end to end, whatever the stage, so that a status which
    /// comes up in play has its effects, sound and picture asked for already.
    /// </summary>
    private static void LoadStatuses()
    {
        ResourceLoader.Load(FieldDiceController.NormalPicture);
        foreach (var status in CAddStatusData.mAddStatusDataStructDic.Values)
        {
            foreach (int effect in (ReadOnlySpan<int>)[
                status.mStartEffectResourceId, status.mLoopEffectResourceId, status.mLoopEffectResourceIdQuacka,
                status.mEndEffectResourceId, status.mEndEffectResourceIdQuacka])
            {
                // Here 0 is a valid effect and only a negative number means none.
                if (effect >= 0) EffectResourceManager.Load(effect);
            }
            // Only here, 0 is no effect.
            if (status.mDiceEffect > 0) EffectResourceManager.Load(status.mDiceEffect);
            LoadSound(status.mSeResourceId);
            if (!string.IsNullOrEmpty(status.mTexturePath)) ResourceLoader.Load(status.mTexturePath);
        }
        foreach (var status in CAddStatusLinkData.mAddStatusLinkDataStructDic.Values)
        {
            if (status.mStartEffectResourceId >= 0) EffectResourceManager.Load(status.mStartEffectResourceId, RESOURCE_CATEGORY.TEMP);
            LoadSound(status.mSeResourceId);
        }
    }

    /// <summary>
    /// Three windows are for every stage. NORMAL adds the two field results, MINIGAME_01 adds its
    /// own result with its windows and effects, and any other minigame adds nothing.
    /// </summary>
    private static void LoadWindows(FIELD_MINIGAME_ENUM minigame)
    {
        UIManager.Load(UI_CALL_DEFINITION.FIELD_CONFIRMATION);
        UIManager.Load(UI_CALL_DEFINITION.FIELD_MISSION);
        UIManager.Load(UI_CALL_DEFINITION.FIELD_ITEM_LIST);
        if (minigame == FIELD_MINIGAME_ENUM.NORMAL)
        {
            UIManager.Load(UI_CALL_DEFINITION.FIELD_RESULT_01);
            UIManager.Load(UI_CALL_DEFINITION.FIELD_RESULT_02);
        }
        if (minigame != FIELD_MINIGAME_ENUM.MINIGAME_01) return;
        UIManager.Load(UI_CALL_DEFINITION.MINIGAME_RESULT_01);
        foreach (string window in minigameWindows) ResourceLoader.Load(PATH_PREFAB_UI_FIELD + window);
        foreach (var effect in minigameEffects) EffectResourceManager.Load(effect);
    }

    private static void LoadCharacter(int character_id) =>
        ResourceLoader.ResourceLoaderCharacter.LoadCharacterResources(character_id, RESOURCE_CATEGORY.TEMP);

    private static void LoadSound(int sound)
    {
        // Negative ids stand for no sound and must not reach the table.
        if (sound >= 0) SoundResourceManager.Load(CSoundSeResourceData.GetData(sound).mResourcePath);
    }
}
