namespace Quorel;

/// <summary></summary>
public abstract class CCharacterLocatePlacementTypeEnum : Table<CCharacterLocatePlacementTypeEnum.SCharacterLocatePlacementTypeEnum>
{
    public static TableRows<SCharacterLocatePlacementTypeEnum> mCharacterLocatePlacementTypeEnumStructDic => Rows;

    public enum LOCATE_PLACEMENT_TYPE
    {
        VILLAGERLIST_FILTER_CATEGORY_VILLAGER,
        VILLAGERLIST_FILTER_CATEGORY_NO_TRAVELLER,
        VILLAGERLIST_FILTER_CATEGORY_CLERK,
    }

    public struct SCharacterLocatePlacementTypeEnum
    {
        public int mLOCATE_PLACEMENT_TYPE;
        public int mOffset;
    }
}
