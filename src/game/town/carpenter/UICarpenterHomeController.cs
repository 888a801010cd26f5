using static Quorel.CCommonUiText;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// The player's home as it is, and as it would be: how it looks, and how large its rooms are. While the carpenters are at work it
/// tells how long that takes.
/// </summary>
[Child("Title/Text_Title", Text = CARPENTER_HOME_TITLE)]
[Child("Breadth/Text_Breadth", Text = CARPENTER_ROOM_SIZE)]
[Child("Breadth/Text_Place", Text = CARPENTER_PLACE)]
[Child("Breadth/Text_Before", Text = CARPENTER_EXTEND_BEFORE)]
[Child("Breadth/Text_After", Text = CARPENTER_EXTEND_AFTER)]
[Child("Breadth/Floor_01/Text_Place", Text = CARPENTER_1F)]
[Child("Breadth/Floor_02/Text_Place", Text = CARPENTER_2F)]
[Child("Breadth/Floor_03/Text_Place", Text = CARPENTER_B1)]
public sealed class UICarpenterHomeController : UIWindowController
{
    private const string State = "UI_Carpenter_Home_Controller_";

    private readonly WorksClock clock = new();
    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Breadth/Floor_", Count = 3)] private readonly SceneObject[] mObjectFloors = null!;
    [Child("Breadth/Floor_", Count = 3, Then = "/Text_Before_Num")] private readonly Text[] mTextBefore = null!;
    [Child("Breadth/Floor_", Count = 3, Then = "/Text_After_Num")] private readonly Text[] mTextAfter = null!;
    [Child("Text_State")] private readonly Text mTextInfo = null!;
    [Child("Text_Time")] private readonly Text mTextTime = null!;
    [Child("Before/Icon_Home")] private readonly Image mImageExterior = null!;
    [Child("After/Icon_Home")] private readonly Image mImageNextExterior = null!;
    [Child("Button_OK")] private readonly UIButtonController mButtonControllerConfirm = null!;
    [Child("Button_OK/Text_Button")] private readonly Text mTextConfirm = null!;
    private Action? mEndWorkingDelegate;
    private string mState = "";
    private bool mIsWorking;

    /// <summary>What a room is called in a size: small, medium or large.</summary>
    public static string SizeOf(int room) =>
        UIManager.GetCommonUIText((COMMON_UI_TEXT)((int)CARPENTER_S + CHomeRoomResourceData.GetData(room).mRoomCameraRangeId));

    /// <param name="decide_func">The player wants the next home.</param>
    /// <param name="home_func">The player wants to see the finished one.</param>
    /// <param name="end_func">The works have just ended: the window has to be set up again.</param>
    /// <returns>What the carpenter says about it.</returns>
    public string SetupHome(Action decide_func, Action home_func, Action end_func)
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        var home = CHomeData.GetData(player.GetMyHomeId());
        var works = player.GetBuildingParam(Carpentry.HomeSite);
        mIsWorking = works.mIsBuild && ServerInfoManager.Instance.present_utime < works.mTimeEnd;
        mEndWorkingDelegate = end_func;
        mTextInfo.Value = mTextTime.Value = "";
        if (mIsWorking)
        {
            clock.Follow(Carpentry.HomeSite);
            return Show("Stop", CARPENTER_HOME_WORKING, CARPENTER_HOME_COMMENT_02);
        }
        if (works.mIsBuild)
        {
            SetConfirm(home_func, CARPENTER_HOME_GO_HOME);
            return Show("Finish", CARPENTER_HOME_FINISH, CARPENTER_HOME_COMMENT_05);
        }
        if (home.mNextHomeId < 0 || !IsOut(CHomeData.GetData(home.mNextHomeId).mBuildingId))
        {
            mImageNextExterior.ShowBuilding(home.mBuildingId);
            return Show("Max", CARPENTER_HOME_MAX, CARPENTER_HOME_COMMENT_03);
        }

        var next = CHomeData.GetData(home.mNextHomeId);
        mImageExterior.ShowBuilding(home.mBuildingId);
        mImageNextExterior.ShowBuilding(next.mBuildingId);
        ShowFloor(0, home.mResourceId1F, next.mResourceId1F);
        ShowFloor(1, home.mResourceId2F, next.mResourceId2F);
        ShowFloor(2, home.mResourceIdB1, next.mResourceIdB1);
        SetConfirm(decide_func, ID_UI_TEXT_0000012);
        bool isAble = Carpentry.IsKnown(CTownBuildingData.GetData(next.mBuildingId));
        mButtonControllerConfirm.SetInteractable(isAble);
        return Show("Architecture", null, isAble ? CARPENTER_HOME_COMMENT_01 : CARPENTER_HOME_COMMENT_04);
    }

    /// <summary>Lets the window come in again as it was.</summary>
    public void PlayAnimation() => mAnimator.Play(mState, 0, 0);

    protected override void OnStep()
    {
        if (!mIsWorking) return;
        if (clock.Step()) mTextTime.Value = UIWorkingController.Tell(clock.Left);
        if (clock.Left == 0) mEndWorkingDelegate?.Invoke();
    }

    private static bool IsOut(int building) =>
        CTownBuildingData.GetData(building) is var row && Chapter.IsOpen(row.mChapterId, row.mChapterIdEn);

    private string Show(string state, COMMON_UI_TEXT? text, COMMON_UI_TEXT comment)
    {
        mState = State + state;
        PlayAnimation();
        if (text is { } shown) mTextInfo.Value = UIManager.GetCommonUIText(shown);
        return UIManager.GetCommonUIText(comment);
    }

    private void SetConfirm(Action action, COMMON_UI_TEXT text)
    {
        mButtonControllerConfirm.SetListenerOnClick(action);
        mButtonControllerConfirm.SetInteractable(true);
        mTextConfirm.Value = UIManager.GetCommonUIText(text);
    }

    /// <summary>Compares a floor with the same one of the next home; what changes is green.</summary>
    private void ShowFloor(int floor, int now, int next)
    {
        mObjectFloors[floor].IsActive = next >= 0;
        if (next < 0) return;
        string before = now < 0 ? "ー" : SizeOf(now), after = SizeOf(next);
        mTextBefore[floor].Value = before;
        mTextAfter[floor].Value = before == after ? after : $"<color=#3F7F3A>{after}</color>";
    }
}
