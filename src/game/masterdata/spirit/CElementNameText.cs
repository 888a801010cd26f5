/*
 * Holds the names that rows of CElementData reach through mNameId; a name may be null.
 */
namespace Quorel;

/// <summary>The names of the elements.</summary>
public abstract class CElementNameText : Table<CElementNameText.SElementNameText>
{
    public static TableRows<SElementNameText> mElementNameTextStructDic => Rows;

    public struct SElementNameText
    {
        public int mELEMENT_NAME;
        public string? mName;
    }
}
