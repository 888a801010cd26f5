/*
 * Keeps the colour names as texts under a number, by which mLayoutObjColorTagName in
 * CLayoutObjectColorCategoryData refers to them.
 */
namespace Quorel;

/// <summary>What the colours are called.</summary>
public abstract class CLayoutObjectColorTagText : Table<CLayoutObjectColorTagText.SLayoutObjectColorTagText>
{
    public static TableRows<SLayoutObjectColorTagText> mLayoutObjectColorTagTextStructDic => Rows;

    public struct SLayoutObjectColorTagText
    {
        public int mLAYOUT_OBJ_COLOR_TAG_NAME_ID;
        public string? mLayoutObjectTagName;
    }
}
