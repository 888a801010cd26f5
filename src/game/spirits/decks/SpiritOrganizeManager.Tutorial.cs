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

    /// <summary>When the deck is full, or nobody is left to join it, only the button that stores it remains.</summary>
    private void ExplainDecision()
    {
        if (!mIsTutorial) return;
        mUISpiritOrganizeListController.SetInteractableButtonOK(mIsDeckExplained);
        if (mIsDeckExplained) return;
        int taken = mUISpiritOrganizeController.GetSpiritParamChanged().Count(static s => s.mSpiritId >= 0);
        if (taken < Math.Min(mPlayerDataManager.GetSpiritStockNum(), DefineSpirit.SPIRIT_EQUIP_NUM)) return;
        mIsDeckExplained = true;
        Explain(TUTORIAL_TYPE.TUTORIAL_SPIRIT_ORGANIZE_03, () =>
        {
            mUISpiritOrganizeListController.SetInteractableButtonOK(true);
            mTutorialManager!.PointAt(mUISpiritOrganizeListController.GetButtonOK());
        });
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
