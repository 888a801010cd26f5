using static Quorel.CTutorialData;

namespace Quorel;

/// <content>The player's first deck, step by step. The spirit menu begins it and hands it over.</content>
public sealed partial class SpiritOrganizeManager
{
    private bool mIsTutorial, mIsDeckExplained;
    private TutorialManager? mTutorialManager;

    /// <summary>Nothing can be touched until the spirit menu has explained what decks are.</summary>
    public void SetTutorialMode(TutorialManager tutorial_manager)
    {
        mIsTutorial = true;
        mIsDeckExplained = false;
        mTutorialManager = tutorial_manager;
        SetFuncClickedDeck(null);
        mUISpiritOrganizeListController.SetTutorialMode();
    }

    /// <summary>What the first step points at.</summary>
    public SceneObject GetDeck() => mUISpiritOrganizeDeckController.Object;

    private void ExplainDragging()
    {
        if (!mIsTutorial) return;
        SetInteractable(false);
        Explain(TUTORIAL_TYPE.TUTORIAL_SPIRIT_ORGANIZE_02, null);
    }

    /// <summary>When the deck fits the spirit power and nobody more can join it, only the button that stores it remains.</summary>
    private void ExplainDecision()
    {
        if (!mIsTutorial) return;
        mUISpiritOrganizeListController.SetInteractableButtonOK(mIsDeckExplained);
        if (mIsDeckExplained || PowerLeft < 0 || CanAnotherJoin()) return;
        mIsDeckExplained = true;
        Explain(TUTORIAL_TYPE.TUTORIAL_SPIRIT_ORGANIZE_03, () =>
        {
            mUISpiritOrganizeListController.SetInteractableButtonOK(true);
            mTutorialManager!.PointAt(mUISpiritOrganizeListController.GetButtonOK());
        });
    }

    private bool CanAnotherJoin()
    {
        int[] deck = Array.ConvertAll(mUISpiritOrganizeController.GetSpiritParamChanged(), static s => s.mSpiritId);
        return deck.Any(static id => id < 0) && mPlayerDataManager.GetListSpiritStock()
            .Any(spirit => !deck.Contains(spirit.mSpiritId) && CSpiritData.GetData(spirit.mSpiritId).mCost <= PowerLeft);
    }

    private void ExplainReturn()
    {
        if (!mIsTutorial || !mIsDeckExplained) return;
        SetFuncClickedDeck(null);
        mTutorialManager!.PointAt(mWindowMenuController.GetReturnButton());
        mWindowMenuController.SetReturn(() =>
        {
            mTutorialManager!.PointNoMore();
            mIsTutorial = false;
            mUISpiritOrganizeListController.SetTutorialMode(false);
            Leave();
        });
    }

    private void Explain(TUTORIAL_TYPE tutorial, Action? next) => mTutorialManager!.Open(tutorial, () =>
    {
        mPlayerDataManager.SetTutorialCompleteFlag(tutorial, true);
        next?.Invoke();
    }, false);
}
