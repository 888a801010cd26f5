namespace Quorel;

/// <summary>
/// Spirits with everything about them, a page each: to leaf through, or one alone that grows before the player's eyes.
/// </summary>
public sealed class UISpiritStatusController : UIWindowController
{
    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Table_View")] private readonly UITableViewController mUITableViewController = null!;
    private List<PlayerSpiritParameter> mListSpiritParam = [];
    private PlayerSpiritParameter mSpiritParamBefore, mSpiritParamAfter;
    private SPIRIT_STATUS_STATE mState;

    public enum SPIRIT_STATUS_STATE
    {
        NONE = -1,
        NORMAL = 0,
        EXP = 1,
        RESULT = 2,
    }

    /// <summary>The spirits of a deck without its empty slots.</summary>
    public static List<PlayerSpiritParameter> ListOf(PlayerSpiritParameter[] array_spirit_param)
    {
        var list = new List<PlayerSpiritParameter>(array_spirit_param.Length);
        foreach (var spirit in array_spirit_param)
        {
            if (spirit.mSpiritId >= 0) list.Add(spirit);
        }
        return list;
    }

    public override void Initialize()
    {
        base.Initialize();
        mUITableViewController.Initialize();
        mUITableViewController.SetScrollSound(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_PAGE);
        mUITableViewController.Setup(CreatePage, UpdatePage);
    }

    /// <summary>To be called before the spirits are set: they are looked at.</summary>
    public void SetStateNormal() => Begin(SPIRIT_STATUS_STATE.NORMAL, "UI_Spirit_Status_Contrroller_In");

    /// <summary>To be called before the spirit is set: it grows.</summary>
    public void SetStateExp() => Begin(SPIRIT_STATUS_STATE.EXP, "UI_Spirit_Status_Contrroller_In");

    public void SetStateResult() => Begin(SPIRIT_STATUS_STATE.RESULT, "UI_Spirit_Status_Controller_Result_LevelUp_In");

    /// <summary>Opens the page of a spirit among others.</summary>
    public void SetSpiritParam(PlayerSpiritParameter spirit_param, List<PlayerSpiritParameter>? list_spirit_param)
    {
        if (list_spirit_param is not { Count: > 1 })
        {
            SetSpiritParamWithoutScroll(spirit_param);
            return;
        }
        mListSpiritParam = list_spirit_param;
        int page = list_spirit_param.FindLastIndex(s => s.mSpiritId == spirit_param.mSpiritId);
        mUITableViewController.SetData(list_spirit_param.Count, Math.Max(page, 0));
        mUITableViewController.ActiveScroll = true;
    }

    /// <summary>Opens the page of a spirit among those of a deck.</summary>
    public void SetSpiritParam(PlayerSpiritParameter spirit_param, PlayerSpiritParameter[] array_spirit_param) =>
        SetSpiritParam(spirit_param, ListOf(array_spirit_param));

    public void SetSpiritParamWithoutScroll(PlayerSpiritParameter spirit_param)
    {
        mListSpiritParam = [spirit_param];
        mUITableViewController.SetData(1, 0);
        mUITableViewController.ActiveScroll = false;
    }

    /// <summary>Lets the page that is set next grow from one state of a spirit to another.</summary>
    public void OpenExpGauge(PlayerSpiritParameter spirit_param_before, PlayerSpiritParameter spirit_param_after)
    {
        mSpiritParamBefore = spirit_param_before;
        mSpiritParamAfter = spirit_param_after;
        SetStateExp();
    }

    private static void CreatePage(int index, SceneObject page) => page.Add<UISpiritStatusContentController>().Initialize();

    private void UpdatePage(int index, SceneObject page)
    {
        page.Name = $"Status_{index:000}";
        var content = page.Get<UISpiritStatusContentController>()!;
        if (mState == SPIRIT_STATUS_STATE.EXP)
        {
            content.SetSpiritParam(mSpiritParamBefore, mSpiritParamAfter);
            content.SetStatusExp();
            content.SetStateExpGauge();
        }
        else
        {
            content.SetSpiritParam(mListSpiritParam[index]);
            content.SetStatus();
            content.SetStateWait();
        }
    }

    private void Begin(SPIRIT_STATUS_STATE state, string animation)
    {
        mState = state;
        mAnimator.Play(animation, 0, 0);
    }
}
