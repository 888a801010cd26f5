/*
 * Scrolls one or two textures of a material and gives each mask the same offset as its picture, so
 * that the two stay aligned. The base class finds the material, then calls Move with every step to
 * advance the offsets and Write to hand them to the material.
 */
namespace Quorel;

/// <summary>Like <see cref="KsUVScroll"/> for pictures that have masks, which glide along.</summary>
public sealed class KsUVScrollAlphaMask : KsMovingTextures
{
    public Vector2 mTexture1Offset = new(0.8f);

    /// <summary>What is added with every frame.</summary>
    public float mTexture1Move_x = 0.001f, mTexture1Move_y = 0.001f;

    public Vector2 mTexture2Offset = new(0.3f);
    public float mTexture2Move_x = -0.001f, mTexture2Move_y = -0.001f;

    /// <summary>The second picture moves, too.</summary>
    public bool mIsMultiTexture;

    protected override void OnStart()
    {
        // Must come first: it finds mMaterial, which HasSecondTexture looks at.
        base.OnStart();
        mIsMultiTexture = HasSecondTexture(mIsMultiTexture);
    }

    protected override void Move()
    {
        mTexture1Offset = Scroll(mTexture1Offset, mTexture1Move_x, mTexture1Move_y);
        if (mIsMultiTexture) mTexture2Offset = Scroll(mTexture2Offset, mTexture2Move_x, mTexture2Move_y);
    }

    protected override void Write(Material material)
    {
        material.SetOffset("_MainTex", mTexture1Offset);
        material.SetOffset("_AlphaMask", mTexture1Offset);
        if (!mIsMultiTexture) return;
        material.SetOffset("_Texture2", mTexture2Offset);
        material.SetOffset("_AlphaMask2", mTexture2Offset);
    }
}
