namespace Quorel;

/// <summary>The action files of monsters: model after model, in the order of MONSTER_ACTION, and those that all share.</summary>
public abstract class CMonsterActionTimeData : Table<CMonsterActionTimeData.SMonsterActionTimeData>
{
    public static TableRows<SMonsterActionTimeData> mMonsterActionTimeDataStructDic => Rows;

    public struct SMonsterActionTimeData
    {
        public int mMONSTER_ACTION_TIME_ID;
        [Asset<TextAsset>, OrNone] public string? mResourcePath;
    }
}
