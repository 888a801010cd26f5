/*
 * Counts how a villager's affection grows, but leaves touches and windows to the controller that
 * owns the row. SetStateExp starts the count; when a level is full, ProcessExp raises mIsLevelUp
 * and rests in LEVEL_UP, a state that does nothing by itself. The controller collects the flag,
 * opens the window, puts the rows in WAIT meanwhile and calls SetStateExp again to go on. A
 * hurried row goes to SKIP and stays there until the controller calls SetStateComplete.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// A villager who came along, and how fond they have grown. At a new level the row waits until the window has told of it.
/// </summary>
public sealed class UIFieldResultVillagerController : UIWindowController
{
    [Child("Icon/MaskVillager/Icon_Villager")] private readonly Image mImageIconVillager = null!;
    [Child("Icon/Text_LoveLevel")] private readonly Text mTextLoveLevel = null!;
    [Child("Gauge/Gauge_Love")] private readonly Image mGaugeLove = null!;
    [Child("Gauge/Text_ExperiencePoint", Text = ID_UI_TEXT_0004005)] private readonly Text mTextGaugeLove = null!;
    [Child("Relation/Text_Love")] private readonly Text mTextLoveRelation = null!;
    [Child("Sprite_TextLevelup")] private readonly SceneObject mLevelUpObject = null!;
    private readonly StateManager<RESULT_VILLAGER_STATE> mStateManager = new();
    private GrowthGauge growth = null!;

    public enum RESULT_VILLAGER_STATE
    {
        NONE = -1,
        WAIT = 0,
        EXP = 1,
        LEVEL_UP = 2,
        SKIP = 3,
        COMPLETE = 4,
    }

    /// <summary>Whether there is a new level to tell of.</summary>
    public bool mIsLevelUp { get; private set; }

    public override void Initialize()
    {
        base.Initialize();
        mStateManager.Initialize();
        mStateManager.RegistState(RESULT_VILLAGER_STATE.WAIT, static () => { });
        mStateManager.RegistState(RESULT_VILLAGER_STATE.EXP, ProcessExp);
        mStateManager.RegistState(RESULT_VILLAGER_STATE.LEVEL_UP, static () => { });
        mStateManager.RegistState(RESULT_VILLAGER_STATE.SKIP, static () => { });
        mStateManager.RegistState(RESULT_VILLAGER_STATE.COMPLETE, static () => { });
        mStateManager.SetInitState(RESULT_VILLAGER_STATE.WAIT);
        var gauge = mGaugeLove.Object.GetOrAdd<UIGaugeController>();
        gauge.Initialize(mGaugeLove);
        // The need per level comes from one table for all villagers, so unlike a spirit's row this
        // one needs no id. The highest level is asked of the player's data, which must exist by
        // then.
        growth = new(gauge, static level => CCharacterLovelityData.GetData(level).mLovelityNeedExp,
            static () => PlayerManager.GetPlayerDataManager()!.GetLovelityMaxLevel());
        mLevelUpObject.IsActive = false;
    }

    public void SetStatus(int character_id) => mImageIconVillager.Show(
        UIManager.AtlasManager.GetCharacterIcon(character_id), UIManager.AtlasManager.GetCharacterIconMaterial());

    public void SetVillagerParamBefore(int level, int exp)
    {
        // Level 0 is valid here; only a negative one marks a row without a villager.
        if (level < 0) return;
        growth.SetBefore(level, exp);
        ShowLevel();
    }

    public void SetVillagerParamAfter(int level, int exp)
    {
        if (level >= 0) growth.SetAfter(level, exp);
    }

    /// <summary>The level that the row shows.</summary>
    public int GetLevelNow() => growth.Level;

    public int GetLevelAfter() => growth.LevelAfter;

    /// <summary>Begins to count, or goes on.</summary>
    public void SetStateExp()
    {
        // A villager whose new level was the highest one completes here after the window;
        // SetStateComplete then lowers the flag and shows the level.
        if (growth.IsAtCap)
        {
            SetStateComplete();
            return;
        }
        mIsLevelUp = false;
        // The new level appears only now, after the window has told of it, because ProcessExp
        // raises the level without touching the texts.
        ShowLevel();
        growth.Run();
        mStateManager.SetNextState(RESULT_VILLAGER_STATE.EXP);
    }

    public void SetStateWait()
    {
        // Stops the bar where it is, so that SetStateExp can let it run on from there.
        growth.Pause();
        mStateManager.SetNextState(RESULT_VILLAGER_STATE.WAIT);
    }

    /// <summary>The bar jumps to its end; the texts follow when the row is complete.</summary>
    public void SetStateSkip()
    {
        // The controller hurries only when no flag is up, so a row without levels left keeps it
        // down and gets no window.
        if (growth.HasLevelsLeft) mIsLevelUp = true;
        growth.ShowEnd();
        mStateManager.SetNextState(RESULT_VILLAGER_STATE.SKIP);
    }

    public void SetStateComplete()
    {
        mIsLevelUp = false;
        // Also reached without a count, or straight from SKIP, so the growth is brought to its end
        // before the texts are written.
        growth.Finish();
        ShowLevel();
        mStateManager.SetNextState(RESULT_VILLAGER_STATE.COMPLETE);
    }

    public bool IsCompleted() => mStateManager.GetStateEnum() == RESULT_VILLAGER_STATE.COMPLETE;

    protected override void OnStep() => mStateManager.Update();

    private void ProcessExp()
    {
        if (growth.IsMoving) return;
        // The bar has come to rest. Going from 2 to 4, the row stops here twice to have a level
        // told, and completes the third time.
        if (growth.HasLevelsLeft)
        {
            growth.LevelUp();
            mIsLevelUp = true;
            mStateManager.SetNextState(RESULT_VILLAGER_STATE.LEVEL_UP);
        }
        else
        {
            SetStateComplete();
        }
    }

    private void ShowLevel()
    {
        mTextLoveLevel.Value = UIManager.GetCommonUIText(ID_UI_TEXT_0004004) + growth.Level;
        // A level without a name for the friendship leaves the text empty.
        mTextLoveRelation.Value = Names.Friendship(growth.Level) ?? "";
        mTextGaugeLove.Object.IsActive = growth.IsAtCap;
        mLevelUpObject.IsActive = growth.HasGrown;
    }
}
