namespace Quorel;

/// <summary>Numbers that several commands share.</summary>
public static class ProtocolCommon
{
    /// <summary>What the headers say about the device.</summary>
    public enum ClientOSType { unknown, iOS, Android }

    public enum RegionType { Other, Japan, NorseAmerica }

    public enum UserListSortType
    {
        DEFAULT,
        NAME_ASC,
        NAME_DESC,
        LEVEL_ASC,
        LEVEL_DESC,
        LOVEPOINT_ASC,
        LOVEPOINT_DESC,
        LASTACCESS_ASC,
        LASTACCESS_DESC,
    }
}
