namespace Quorel.Borrowed;

/// <summary>A status that a link of spirits gives.</summary>
[SavedRecord]
public struct FieldPlayerAddStatusLinkParameter
{
    public CAddStatusLinkData.ADD_STATUS_LINK mAddStatusLink;
    public int mPower;
}
