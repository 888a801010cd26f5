namespace Quorel;

/// <summary>Limits and standard values that the whole game shares.</summary>
public static class DefineCommon
{
    /// <summary>Pages that offer a newer version; none exist, so nothing opens.</summary>
    public const string APPLICATION_STORE_PAGE_IOS = "";
    public const string APPLICATION_STORE_PAGE_ANDROID = "";

    public const float DEFAULT_FRAME_RATE = 30;
    public const float DEFAULT_TIME_SCALE = 1;
    public const float DEFAULT_SCREEN_WIDTH = 960;
    public const float DEFAULT_SCREEN_HEIGHT = 540;
    public const float DEFAULT_SCREEN_ASPECT = 16f / 9;

    public const int PLAYER_LEVEL_MAX = 150;
    public const int GOLD_MAX = 999999999;
    public const int ITEM_MAX = 9999;

    /// <summary>Lottery tickets have an item's number for the server, but the record counts them apart.</summary>
    public const int TICKET_ID = 200000001;

    public const int FURNITURE_DEV_MAX = 999;
    public const int VITALITY_RECOVER_TIME = 180;
    public const int NOTICE_BANNER_MAX = 2;
    public const int FOLLOW_MAX = 50;
    public const int FRIEND_SEND_SELFBACK_MAX = 10;

    /// <summary>How fine the picture is drawn at most.</summary>
    public enum IMAGE_QUALITY
    {
        NONE = -1,
        LOW = 10,
        NORMAL = 20,
        HIGH = 30,
    }

    /// <summary>The switches for notices while the game is closed.</summary>
    public enum PUSH_NOTICE
    {
        NONE = -1,
        NOTICE = 0,
        MAX = 1,
    }
}
