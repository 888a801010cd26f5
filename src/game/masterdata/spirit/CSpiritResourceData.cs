namespace Quorel;

/// <summary>What a spirit looks and sounds like.</summary>
public abstract class CSpiritResourceData : Table<CSpiritResourceData.SSpiritResourceData>
{
    public static TableRows<SSpiritResourceData> mSpiritResourceDataStructDic => Rows;

    public struct SSpiritResourceData : ICheckedRow
    {
        public int mSPIRIT_RESOURCE_ID;

        /// <summary>Among the faces of the spirit's main element.</summary>
        [SpriteOf(
            "UI/Atlas/UI_Icon_Spirit_Fire_Atlas_01", "UI/Atlas/UI_Icon_Spirit_Water_Atlas_01", "UI/Atlas/UI_Icon_Spirit_Wind_Atlas_01",
            "UI/Atlas/UI_Icon_Spirit_Light_Atlas_01", "UI/Atlas/UI_Icon_Spirit_Dark_Atlas_01")]
        public string? mIconAtlasName;

        // What a skill shows around the player, and half a second later plays.
        [RefersTo<CEffectResourceData>] public int mAssaultEffectResourceId;
        [RefersTo<CEffectResourceData>] public int mSupportEffectResourceId;
        [RefersTo<CSoundSeResourceData>] public int mSeResourceId;

        [Asset<Sprite>] public string? mImageTexturePath;
        public string? mImageTextureAlphaPath;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            // Pictures carry their own edges; a mask is only asked for, by this name.
            if (mImageTextureAlphaPath != mImageTexturePath + "_m")
                yield return (nameof(mImageTextureAlphaPath), "it is named like the picture, with _m");
        }
    }
}
