/*
 * Keeps the descriptions as texts under a number; mLayoutObjectDescriptionId in CLayoutObjectData
 * refers to them, and has no OrNone.
 */
namespace Quorel;

/// <summary>A few words on each layout object.</summary>
public abstract class CLayoutObjectDescriptionText : Table<CLayoutObjectDescriptionText.SLayoutObjectDescriptionText>
{
    public static TableRows<SLayoutObjectDescriptionText> mLayoutObjectDescriptionTextStructDic => Rows;

    public struct SLayoutObjectDescriptionText
    {
        public int mLAYOUT_OBJECT_DESCRIPTION_ID;
        public string? mLayoutObjectDescription;
    }
}
