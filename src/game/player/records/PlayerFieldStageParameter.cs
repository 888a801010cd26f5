namespace Quorel;

/// <summary>What the player has reached on a stage.</summary>
[SavedRecord]
public struct PlayerFieldStageParameter
{
    public bool mIsChallenge;
    public bool mIsAttain;

    /// <summary>The world has opened what follows the stage.</summary>
    public bool mIsNextStageOpened;

    public bool mAttainMissionFlag01;
    public int mAttainMissionNum01;
    public bool mAttainMissionFlag02;
    public int mAttainMissionNum02;
}
