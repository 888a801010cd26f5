namespace Quorel;

/// <summary>Lets two pictures of a material glide over each other: clouds, water.</summary>
public sealed class KsUVScroll : KsMovingTextures
{
    public Vector2 mTexture1Offset = new(0.8f);

    /// <summary>What is added with every frame.</summary>
    public float mTexture1Move_x = 0.001f, mTexture1Move_y = 0.001f;

    public Vector2 mTexture2Offset = new(0.3f);
    public float mTexture2Move_x = -0.001f, mTexture2Move_y = -0.001f;

    protected override void Move()
    {
        mTexture1Offset = Scroll(mTexture1Offset, mTexture1Move_x, mTexture1Move_y);
        mTexture2Offset = Scroll(mTexture2Offset, mTexture2Move_x, mTexture2Move_y);
    }

    protected override void Write(Material material)
    {
        material.SetOffset("_MainTex", mTexture1Offset);
        material.SetOffset("_Texture2", mTexture2Offset);
    }
}
