/*
 * Pairs numbers with names of lands; CWorldLandData points at them through mLandNameId, not marked
 * OrNone.
 */
namespace Quorel;

/// <summary>The names of lands.</summary>
public abstract class CWorldLandNameText : Table<CWorldLandNameText.SWorldLandNameText>
{
    public static TableRows<SWorldLandNameText> mWorldLandNameTextStructDic => Rows;

    public struct SWorldLandNameText
    {
        public int mLAND_NAME_ID;
        public string? mLandName;
    }
}
