namespace Quorel;

/// <summary>How far the town has opened: the first step is the middle alone, the last one has both sides.</summary>
public abstract class CTownProgressEnum : Table<CTownProgressEnum.STownProgressEnum>
{
    public static TableRows<STownProgressEnum> mTownProgressEnumStructDic => Rows;

    public enum TOWN_PROGRESS
    {
        TOWN_PROGRESS_01,
        TOWN_PROGRESS_02,
        TOWN_PROGRESS_03,
        MAX,
    }

    public struct STownProgressEnum : ICheckedRow
    {
        [Named] public int mTOWN_PROGRESS;
        public int mNeedBuildingNum;

        // What closes or opens the sides. The town asks for two such models by name and knows no other.
        [Asset<SceneObject>] public string? mLeftObjectPath;
        [Asset<SceneObject>] public string? mRightObjectPath;
        [OrNone] public string? mCharacterRootPath;
        [Within(0)] public int mVillagerMax;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            const string fault = "the town has loaded only pre_street_001 and pre_street_002";
            string[] loaded = ["Prefabs/MyTown/pre_street_001", "Prefabs/MyTown/pre_street_002"];
            if (!loaded.Contains(mLeftObjectPath)) yield return (nameof(mLeftObjectPath), fault);
            if (!loaded.Contains(mRightObjectPath)) yield return (nameof(mRightObjectPath), fault);
        }
    }
}
