/*
 * Turns the id of a character, spirit, element or land into picture paths from the data tables,
 * and asks ResourceLoader for them or takes them from it. A Load method and its Get methods look
 * up the same columns, so they must be given the same id and be changed together. Character
 * pictures are loaded as plain textures and wrapped into a sprite when taken; those of spirits and
 * elements are loaded as atlases and taken as sprites. Nothing is kept here, so a Get depends on
 * the Load having been called and finished.
 */
namespace Quorel;

/// <summary>
/// Large pictures: characters, spirits, grounds of elements, eggs. A window asks for them in its Load and takes them when it
/// opens; none is given for one that isn't there.
/// </summary>
public static partial class UIManager
{
    public static void LoadSpriteCharacterImage(int character_id)
    {
        var character = CCharacterData.GetData(character_id);
        Request(character.mImageTexturePath, character.mImageTextureAlphaPath);
    }

    public static Sprite? GetSpriteCharacterImage(int character_id) =>
        SpriteOver(CCharacterData.GetData(character_id).mImageTexturePath);

    public static Texture? GetTextureAlphaCharacterImage(int character_id) =>
        Picture(CCharacterData.GetData(character_id).mImageTextureAlphaPath);

    /// <summary>
    /// The body picture has columns of its own, so loading the other character image doesn't bring
    /// it.
    /// </summary>
    public static void LoadSpriteCharacterBodyImage(int character_id)
    {
        var character = CCharacterData.GetData(character_id);
        Request(character.mImageBodyTexturePath, character.mImageBodyTextureAlphaPath);
    }

    public static Sprite? GetSpriteCharacterBodyImage(int character_id) =>
        SpriteOver(CCharacterData.GetData(character_id).mImageBodyTexturePath);

    public static Texture? GetTextureAlphaCharacterBodyImage(int character_id) =>
        Picture(CCharacterData.GetData(character_id).mImageBodyTextureAlphaPath);

    public static void LoadSpriteSpiritImage(int spirit_id)
    {
        var pictures = SpiritPictures(spirit_id);
        RequestSprite(pictures.mImageTexturePath);
        // The mask goes through Request, not RequestSprite, because it is taken as a Texture
        // later.
        Request(pictures.mImageTextureAlphaPath);
    }

    public static Sprite? GetSpriteSpiritImage(int spirit_id) => LoadedSprite(SpiritPictures(spirit_id).mImageTexturePath);

    public static Texture? GetTextureAlphaSpiritImage(int spirit_id) => Picture(SpiritPictures(spirit_id).mImageTextureAlphaPath);

    /// <summary>The ground of the spirit's element.</summary>
    public static void LoadSpriteSpiritImageBG(int spirit_id) => LoadSpriteElementImageBG(CSpiritData.GetData(spirit_id).mElementMain);

    /// <summary>
    /// Goes by the main element, so spirits that share it share their ground.
    /// </summary>
    public static Sprite? GetSpriteSpiritImageBG(int spirit_id) => GetSpriteElementImageBG(CSpiritData.GetData(spirit_id).mElementMain);

    public static void LoadSpriteElementImageBG(int element) => RequestSprite(CElementData.GetData(element).mBgImagePath);

    public static Sprite? GetSpriteElementImageBG(int element) => LoadedSprite(CElementData.GetData(element).mBgImagePath);

    /// <summary>Windows take the egg's picture themselves.</summary>
    public static void LoadSpriteEggImage(int land_id)
    {
        int resource = CWorldLandData.GetData(land_id).mLandResourceId;
        // A land with -1 has no row of pictures, so this must return before the lookup.
        if (resource == -1) return;
        var pictures = CWorldLandResourceData.GetData(resource);
        Request(pictures.mEggTexturePath, pictures.mEggMaskTexturePath);
    }

    /// <summary>
    /// Two steps: the spirit's row gives a resource id, and that id's row holds the paths.
    /// </summary>
    private static CSpiritResourceData.SSpiritResourceData SpiritPictures(int spirit_id) =>
        CSpiritResourceData.GetData(CSpiritData.GetData(spirit_id).mSpiritResourceId);

    internal static void Request(params ReadOnlySpan<string?> paths)
    {
        foreach (string? path in paths)
        {
            // Empty paths are passed over, so a picture without a mask can be asked for with both
            // its columns.
            if (!string.IsNullOrEmpty(path)) ResourceLoader.Load(path);
        }
    }

    private static void RequestSprite(string? path)
    {
        if (!string.IsNullOrEmpty(path)) ResourceLoader.Load(path, is_atlas: true);
    }

    /// <summary>
    /// Gives null for an empty path, and also when what was loaded isn't a Texture.
    /// </summary>
    internal static Texture? Picture(string? path) => string.IsNullOrEmpty(path) ? null : ResourceLoader.GetData(path) as Texture;

    internal static Sprite? SpriteOver(string? path) => Picture(path) is { } texture ? Sprite.Over(texture) : null;

    /// <summary>
    /// Counterpart of RequestSprite; paths asked for through Request are taken with Picture or
    /// SpriteOver instead.
    /// </summary>
    private static Sprite? LoadedSprite(string? path) => string.IsNullOrEmpty(path) ? null : ResourceLoader.GetDataAsSprite(path);
}
