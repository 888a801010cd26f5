namespace Quorel;

/// <summary>What the picture book tells about a spirit.</summary>
public abstract class CSpiritDescriptionText : Table<CSpiritDescriptionText.SSpiritDescriptionText>
{
    public static TableRows<SSpiritDescriptionText> mSpiritDescriptionTextStructDic => Rows;

    public struct SSpiritDescriptionText
    {
        public int mSPIRIT_DESCRIPTION_ID;
        public string? mSpiritDescription;

        /// <summary>Readable once the player's spirit has grown to its last level, or on to its next form.</summary>
        public string? mSpiritSecret;
    }
}
