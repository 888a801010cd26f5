namespace Quorel;

/// <summary>Lets up to two pictures of a material, with their masks, swing to and fro.</summary>
public sealed class KsUVScrollSinCurveAlphaMask : KsMovingTextures
{
    /// <summary>The middle, and how far it swings from there.</summary>
    public Vector2 mTexture1Offset;
    public float mTexture1Amplitude_x = 1, mTexture1Amplitude_y = 1;

    public Vector2 mTexture2Offset;
    public float mTexture2Amplitude_x = -1, mTexture2Amplitude_y = -1;

    /// <summary>Radians that the swing goes on with every frame.</summary>
    public float mSpeed = 0.01f;

    /// <summary>The second picture moves, too.</summary>
    public bool mIsMultiTexture;

    private float mCounter;

    protected override void OnStart()
    {
        base.OnStart();
        mIsMultiTexture = HasSecondTexture(mIsMultiTexture);
    }

    protected override void Move() => mCounter += mSpeed;

    protected override void Write(Material material)
    {
        float swing = MathF.Sin(mCounter);
        var first = mTexture1Offset + new Vector2(mTexture1Amplitude_x, mTexture1Amplitude_y) * swing;
        material.SetOffset("_MainTex", first);
        material.SetOffset("_AlphaMask", first);
        if (!mIsMultiTexture) return;
        var second = mTexture2Offset + new Vector2(mTexture2Amplitude_x, mTexture2Amplitude_y) * swing;
        material.SetOffset("_Texture2", second);
        material.SetOffset("_AlphaMask2", second);
    }
}
