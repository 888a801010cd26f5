/*
 * Maps the ID of a piece of music to its sound clip; the ID can't be negative and the clip isn't
 * optional.
 */
namespace Quorel;

/// <summary>Pieces of music.</summary>
public abstract class CSoundBgmResourceData : Table<CSoundBgmResourceData.SSoundBgmResourceData>
{
    public static TableRows<SSoundBgmResourceData> mSoundBgmResourceDataStructDic => Rows;

    public struct SSoundBgmResourceData
    {
        [Within(0)] public int mSOUND_BGM_RESOURCE_ID;
        [Asset<SoundClip>] public string? mResourcePath;
    }
}
