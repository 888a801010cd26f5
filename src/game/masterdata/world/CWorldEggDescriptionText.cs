namespace Quorel;

/// <summary></summary>
public abstract class CWorldEggDescriptionText : Table<CWorldEggDescriptionText.SWorldEggDescriptionText>
{
    public static TableRows<SWorldEggDescriptionText> mWorldEggDescriptionTextStructDic => Rows;

    public struct SWorldEggDescriptionText
    {
        public int mEGG_DESCRIPTION_ID;
        public string? mEggDescription;
    }
}
