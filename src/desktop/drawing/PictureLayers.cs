namespace Quorel.Desktop;

/// <summary>
/// The pictures of a material that lie on one surface and can be shifted each by itself: the main one, a second one over it,
/// and three that cut both by their brightness.
/// </summary>
internal static unsafe class PictureLayers
{
    /// <summary>Gives "pictureAt", which takes a place from the top left and returns a colour with alpha multiplied in.</summary>
    public const string Source = """
        #ifndef VERTEX
        uniform sampler2D picture;
        uniform vec2 shifts[5];
        #ifdef Layers
        uniform sampler2D layer, cut0, cut1, cut2;

        vec4 pictureAt(vec2 at)
        {
            vec4 over = texture(layer, at + shifts[1]);
            vec4 colour = over + texture(picture, at + shifts[0]) * (1.0 - over.a);
            return colour * (texture(cut0, at + shifts[2]).r * texture(cut1, at + shifts[3]).r * texture(cut2, at + shifts[4]).r);
        }
        #else
        vec4 pictureAt(vec2 at) { return texture(picture, at + shifts[0]); }
        #endif
        #endif

        """;

    private static readonly string[] properties = ["_MainTex", "_Texture2", "_AlphaMask", "_AlphaMask2", "_MaskTex"];
    private static readonly Texture nothing = new("nothing", 1, 1, [0, 0, 0, 0]);

    /// <summary>Whether a material has more to show than one picture.</summary>
    public static bool AreNeeded(Material? material)
    {
        if (material is null) return false;
        for (int i = 1; i < properties.Length; i++)
        {
            if (material.GetTexture(properties[i]) is not null) return true;
        }
        return false;
    }

    /// <param name="main">The picture that stands in the place of the material's own.</param>
    /// <param name="all">Whether the shader knows more than the main picture.</param>
    public static void Bind(
        GraphicsDevice device, TextureStore textures, Material? material, Texture? main, bool all, int shiftsUniform)
    {
        int count = all ? properties.Length : 1;
        var shifts = stackalloc Vector2[count];
        for (int i = 0; i < count; i++)
        {
            var texture = material?.GetTexture(properties[i]);
            if (i == 0) texture = main ?? texture;
            if (i == 1) texture ??= nothing;
            textures.Bind(i, texture);
            // Materials count from the bottom left, pictures from the top left.
            shifts[i] = (material?.GetOffset(properties[i]) ?? default) * new Vector2(1, -1);
        }
        device.GL.Uniform2(shiftsUniform, (uint)count, (float*)shifts);
    }
}
