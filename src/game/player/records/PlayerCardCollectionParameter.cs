namespace Quorel;

/// <summary>A picture of twelve parts, which the player wins one by one.</summary>
[SavedRecord]
public struct PlayerCardCollectionParameter(int card_id)
{
    public const int PART_NUM = 12;

    public int mCardId = card_id;

    /// <summary>The card has opened and the player hasn't been told yet.</summary>
    public bool mIsNew;

    /// <summary>Its parts can be won.</summary>
    public bool mIsOpen;

    public bool mIsComplete;
    public bool[] mIsHave = new bool[PART_NUM];

    /// <summary>Finds out whether all parts are there.</summary>
    public bool CompleteCheck() => mIsComplete = !mIsHave.Contains(false);
}
