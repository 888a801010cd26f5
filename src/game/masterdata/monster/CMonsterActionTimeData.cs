namespace Quorel;

/// <summary>
/// The action files of monsters: first those that all share, then model after model, in the order of MONSTER_ACTION.
/// </summary>
public abstract class CMonsterActionTimeData : Table<CMonsterActionTimeData.SMonsterActionTimeData>
{
    public static TableRows<SMonsterActionTimeData> mMonsterActionTimeDataStructDic => Rows;

    public struct SMonsterActionTimeData
    {
        [Dense] public int mMONSTER_ACTION_TIME_ID;
        [Asset<TextAsset>, OrNone] public string? mResourcePath;
    }
}
