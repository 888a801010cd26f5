namespace Quorel;

/// <summary></summary>
public abstract class CFieldTreeData : Table<CFieldTreeData.SFieldTreeData>
{
    public static TableRows<SFieldTreeData> mFieldTreeDataStructDic => Rows;

    public struct SFieldTreeData
    {
        public int mTREE_ID;
        [RefersTo<CFieldTreeSpeciesData>] public int mSpecies;
        [RefersTo<CFieldTreeSubSpeciesData>] public int mSubSpecies;
        public int mElement;
        public int mLv;
        public int mHp;
        public int mDef;
        [RefersTo<CFieldTreeItemData>] public int mTreeItemId;
        [RefersTo<CMonsterData>] public int mTrapMonsterId;
        [RefersTo<CCommonModelResourceData>] public int mModelResourceId;
    }
}
