/*
 * Maps the ID of a sound effect to its clip, whose path may be absent, so readers must expect
 * none.
 */
namespace Quorel;

/// <summary>Sound effects.</summary>
public abstract class CSoundSeResourceData : Table<CSoundSeResourceData.SSoundSeResourceData>
{
    public static TableRows<SSoundSeResourceData> mSoundSeResourceDataStructDic => Rows;

    public struct SSoundSeResourceData
    {
        public int mSOUND_SE_RESOURCE_ID;
        [Asset<SoundClip>, OrNone] public string? mResourcePath;
    }
}
