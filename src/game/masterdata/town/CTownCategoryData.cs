namespace Quorel;

/// <summary>The towns there are.</summary>
public static class CTownCategoryData
{
    public enum TOWN_CATEGORY
    {
        MYTOWN,
        MAX,
    }
}
