namespace Quorel;

/// <summary>A status that the link of the deck's spirits gives.</summary>
[SavedRecord]
public struct FieldPlayerAddStatusLinkParameter
{
    public CAddStatusLinkData.ADD_STATUS_LINK mAddStatusLink;
    public int mPower;
}
