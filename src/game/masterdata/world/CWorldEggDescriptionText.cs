namespace Quorel;

/// <summary>What is known of an egg before it hatches.</summary>
public abstract class CWorldEggDescriptionText : Table<CWorldEggDescriptionText.SWorldEggDescriptionText>
{
    public static TableRows<SWorldEggDescriptionText> mWorldEggDescriptionTextStructDic => Rows;

    public struct SWorldEggDescriptionText
    {
        public int mEGG_DESCRIPTION_ID;
        public string? mEggDescription;
    }
}
