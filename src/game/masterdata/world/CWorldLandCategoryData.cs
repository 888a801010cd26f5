namespace Quorel;

/// <summary>What touching a land of the world map leads to: the town, fields, events, or nothing.</summary>
public static class CWorldLandCategoryData
{
    public enum LAND_CATEGORY
    {
        MYTOWN,
        FIELD,

        /// <summary>Like FIELD, but no quest hands out its egg.</summary>
        FIELD_EX,

        EVENT_FIELD,
        EVENT,
        MAX,
    }
}
