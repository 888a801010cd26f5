/*
 * Pairs numbers with names for the town's parts; CTownData points here through mTownNameId, or at
 * none.
 */
namespace Quorel;

/// <summary>The names of the town's parts.</summary>
public abstract class CTownNameText : Table<CTownNameText.STownNameText>
{
    public static TableRows<STownNameText> mTownNameTextStructDic => Rows;

    public struct STownNameText
    {
        public int mTOWN_NAME_ID;
        public string? mTownName;
    }
}
