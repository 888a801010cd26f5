/*
 * Pairs numbers with descriptions of lands; CWorldLandData points at these rows through
 * mLandDescriptionId, a reference not marked OrNone.
 */
namespace Quorel;

/// <summary>What the picture book says of lands.</summary>
public abstract class CWorldLandDescriptionText : Table<CWorldLandDescriptionText.SWorldLandDescriptionText>
{
    public static TableRows<SWorldLandDescriptionText> mWorldLandDescriptionTextStructDic => Rows;

    public struct SWorldLandDescriptionText
    {
        public int mLAND_DESCRIPTION_ID;
        public string? mLandDescription;
    }
}
