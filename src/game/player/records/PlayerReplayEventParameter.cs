namespace Quorel;

/// <summary>The quest whose event is being played once more. It isn't saved.</summary>
public struct PlayerReplayEventParameter
{
    public int mReplayQuestId;
    public bool mIsQuestComplete;

    public void Initialize()
    {
        mReplayQuestId = -1;
        mIsQuestComplete = false;
    }
}
