namespace Quorel;

/// <summary>What the tabs of furniture lists are called.</summary>
public abstract class CLayoutObjectTabNameText : Table<CLayoutObjectTabNameText.SLayoutObjectTabNameText>
{
    public static TableRows<SLayoutObjectTabNameText> mLayoutObjectTabNameTextStructDic => Rows;

    public struct SLayoutObjectTabNameText
    {
        public int mLAYOUT_OBJECT_TAB_NAME_ID;
        public string? mLayoutObjectTabName;
    }
}
