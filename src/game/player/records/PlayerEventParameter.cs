namespace Quorel;

/// <summary>The event that the event scene plays next. It isn't saved.</summary>
public struct PlayerEventParameter
{
    /// <summary>The first step of every quest.</summary>
    public const int FIRST_PROGRESS = 10;

    public DefineEvent.MODE mMode;
    public int mTriggerId;
    public int mQuestId;
    public int mQuestProgress;

    /// <summary>Where the game goes on afterwards.</summary>
    public DefineScene.SCENE mNextScene;

    public void Initialize() => InitializeQuest(-1, DefineEvent.MODE.NONE, mTriggerId, FIRST_PROGRESS, DefineScene.SCENE.NONE);

    public void InitializeQuest(int quest_id, DefineEvent.MODE mode, int trigger_id, int progress, DefineScene.SCENE next_scene)
    {
        mMode = mode;
        mTriggerId = trigger_id;
        mQuestId = quest_id;
        mQuestProgress = progress;
        mNextScene = next_scene;
    }
}
