namespace Quorel;

/// <summary>What is told when two lands have joined; the name of the land stands above it.</summary>
public abstract class CWorldConnectLandText : Table<CWorldConnectLandText.SWorldConnectLandText>
{
    public static TableRows<SWorldConnectLandText> mWorldConnectLandTextStructDic => Rows;

    public struct SWorldConnectLandText
    {
        public int mCONNECT_LAND_TEXT_ID;
        public string? mConnectLandText;
    }
}
