namespace Quorel;

/// <summary>
/// What offering and reporting a quest have in common: banners and the quest's card. While anything of it is shown, the world takes
/// no touches and the event's script waits.
/// </summary>
public abstract class QuestWindowManager
{
    private bool mIsClosed = true;

    protected static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public bool IsClosed() => mIsClosed;

    public void SetUpOpen()
    {
        TouchFunctions.SetRaycastEnable(false);
        mIsClosed = false;
    }

    public void Close()
    {
        TouchFunctions.SetRaycastEnable(true);
        mIsClosed = true;
    }

    /// <summary>Whether a quest is a chapter of the story, not a favour to somebody.</summary>
    public static bool IsStory(int quest_id) => CQuestData.GetData(quest_id).mCategoryID
        is (int)CQuestCategoryData.QUEST_CATEGORY.MAIN_STORY or (int)CQuestCategoryData.QUEST_CATEGORY.SUB_STORY;

    /// <summary>Opens the window of quest cards and says what its buttons do.</summary>
    protected UIQuestStatusController? OpenCard(Action<int> ok, Action<int> cancel)
    {
        if (UIManager.Open<UIQuestStatusManager>()?.GetUIQuestStatusController() is not { } card) return null;
        card.SetOkAction(quest => Answer(ok, quest));
        card.SetCancelAction(quest => Answer(cancel, quest));
        SetUpOpen();
        return card;

        void Answer(Action<int> answer, int quest)
        {
            UIManager.Close(DefineUI.UI_CALL_DEFINITION.QUEST_STATUS);
            answer(quest);
            Close();
        }
    }

    /// <summary>Plays a banner. Where its template is missing, the event goes on at once.</summary>
    protected void Play(UIQuestBannerController banner, Action end)
    {
        SetUpOpen();
        banner.SetEndAction(() =>
        {
            banner.Object.IsActive = false;
            end();
        });
        banner.Begin();
    }
}
