namespace Quorel;

/// <summary>The names of the eggs that lands hatch from.</summary>
public abstract class CWorldEggNameText : Table<CWorldEggNameText.SWorldEggNameText>
{
    public static TableRows<SWorldEggNameText> mWorldEggNameTextStructDic => Rows;

    public struct SWorldEggNameText
    {
        public int mEGG_NAME_ID;
        public string? mEggName;
    }
}
