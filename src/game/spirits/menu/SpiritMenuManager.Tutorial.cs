using static Quorel.CTutorialData;

namespace Quorel;

/// <content>
/// The player's first visit: to the decks, where the first one is made, and out again. Nothing else can be touched on the way.
/// </content>
public sealed partial class SpiritMenuManager
{
    private bool mIsTutorial, mIsWayShown, mAreDecksKnown;
    private TutorialManager? mTutorialManager;

    /// <summary>To be called before the first page opens.</summary>
    public void SetTutorialMode()
    {
        mIsTutorial = true;
        mAreDecksKnown = false;
        mTutorialManager = new();
    }

    /// <summary>When the speaker has finished, shows the only way on.</summary>
    private void ProcessTop()
    {
        if (!mIsTutorial || mIsWayShown || !mMessageSystemController.IsWait()) return;
        mIsWayShown = true;
        if (!mAreDecksKnown)
        {
            mTutorialManager!.PointAt(mUISpiritTopController.GetButtonOrganize());
            mUISpiritTopController.SetFuncButtonOrganize(SetStateOrganize);
            return;
        }
        mTutorialManager!.PointAt(mWindowMenuController.GetReturnButton());
        mWindowMenuController.SetReturn(() =>
        {
            mTutorialManager!.PointNoMore();
            mIsTutorial = false;
            Close();
        });
    }

    private void ExplainDecks()
    {
        if (!mIsTutorial) return;
        mAreDecksKnown = true;
        mTutorialManager!.PointNoMore();
        mSpiritOrganizeManager!.SetTutorialMode(mTutorialManager);
        mWindowMenuController.SetReturnButtonInteractable(false);
        mTutorialManager.Open(TUTORIAL_TYPE.TUTORIAL_SPIRIT_ORGANIZE_01, () =>
        {
            mPlayerDataManager.SetTutorialCompleteFlag(TUTORIAL_TYPE.TUTORIAL_SPIRIT_ORGANIZE_01, true);
            mTutorialManager.PointAt(mSpiritOrganizeManager.GetDeck());
            mSpiritOrganizeManager.SetFuncClickedDeckActive();
        }, false);
    }
}
