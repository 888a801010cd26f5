namespace Quorel;

/// <summary>
/// The models of characters, monsters, trees and treasure boxes. Their actions are rows of an action table that follow
/// each other from an index on; at most one of the three indices is set.
/// </summary>
public abstract class CCommonModelResourceData : Table<CCommonModelResourceData.SCommonModelResourceData>
{
    public static TableRows<SCommonModelResourceData> mCommonModelResourceDataStructDic => Rows;

    public struct SCommonModelResourceData
    {
        public int mCOMMON_MODEL_RESOURCE_ID;
        public int mModel_Resource_Num;
        [Asset<SceneObject>] public string? mResourcePath;
        [OrNone] public int mLoopEffectId1;

        /// <summary>The place on the model: "Reference" for none, else a number in the list of places that actions use.</summary>
        [Within(-1, 10), OrNone] public int mLoopEffectPoint1;

        [OrNone] public int mLoopEffectId2;
        [Within(-1, 10), OrNone] public int mLoopEffectPoint2;
        [OrNone] public int mLoopEffectId3;
        [Within(-1, 10), OrNone] public int mLoopEffectPoint3;
        [OrNone] public int mLoopEffectId4;
        [Within(-1, 10), OrNone] public int mLoopEffectPoint4;
        [RefersTo<CCharacterActionTimeData>, OrNone] public int mCharacterActionIndex;
        [RefersTo<CMonsterActionTimeData>, OrNone] public int mMonsterActionIndex;
        [RefersTo<CFieldTreeActionTimeData>, OrNone] public int mFieldTreeActionIndex;
    }
}
