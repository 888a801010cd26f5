namespace Quorel;

/// <summary>A spirit on a user's card.</summary>
[SavedRecord]
public sealed class SpriteInfo
{
    /// <summary>0 for an empty place.</summary>
    public uint sprite_id;

    public uint sprite_level;
}
