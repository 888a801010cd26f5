/*
 * Gives each field name an id and its text, reached through one static property.
 */
namespace Quorel;

/// <summary>The names of fields.</summary>
public abstract class CFieldNameText : Table<CFieldNameText.SFieldNameText>
{
    public static TableRows<SFieldNameText> mFieldNameTextStructDic => Rows;

    public struct SFieldNameText
    {
        public int mFIELD_NAME_ID;
        public string? mFieldName;
    }
}
