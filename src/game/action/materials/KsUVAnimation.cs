namespace Quorel;

/// <summary>Shows one cell of a picture after the other on a material of its object: a mouth that speaks, eyes that blink.</summary>
public sealed class KsUVAnimation : Component
{
    private const float FramesPerSecond = 30;

    /// <summary>Runs all the time, without being started.</summary>
    public bool mIsIdle;

    /// <summary>Once started, it begins again after its last key.</summary>
    public bool mIsLoop;

    public int mMaterialIndex;
    public List<UVAnimationParameter> mListUVAnimationParam = [];

    private Material? mMaterial;
    private int mIndex;
    private float mTimeCount;
    private bool mIsStarted;

    public void StartAnimation() => mIsStarted = true;

    /// <summary>Halts and shows the first cell; started again, it goes on where it stood.</summary>
    public void StopAnimation()
    {
        mIsStarted = false;
        if (mListUVAnimationParam.Count > 0) Show(mListUVAnimationParam[0]);
    }

    public bool IsAnimationEnd() => !mIsIdle && !mIsStarted;

    protected override void OnStart() =>
        mMaterial = MaterialSearch.ByNumber(Object, mMaterialIndex, "UV アニメーションの, マテリアル番号の指定が不正です.");

    protected override void OnStep()
    {
        if (IsAnimationEnd() || mListUVAnimationParam.Count == 0) return;
        mTimeCount += Clock.FrameTime;
        if (mTimeCount < mListUVAnimationParam[mIndex].mFrame / FramesPerSecond) return;
        Show(mListUVAnimationParam[mIndex]);
        if (++mIndex < mListUVAnimationParam.Count) return;
        mIndex = 0;
        mTimeCount = 0;
        mIsStarted &= mIsLoop;
    }

    private void Show(UVAnimationParameter key)
    {
        var offset = new Vector2(key.mPositionX, -key.mPositionY);
        mMaterial?.SetOffset("_MainTex", offset);
        mMaterial?.SetOffset("_AlphaMask", offset);
    }

    /// <summary>The part of the picture that is shown from a frame on. Templates write "30 0.5 0": frame, x, y.</summary>
    public record struct UVAnimationParameter
    {
        public int mFrame;
        public float mPositionX;
        public float mPositionY;

        public static bool TryParse(string text, out UVAnimationParameter parameter)
        {
            float[] numbers = AuthoredValue.Numbers(text, 3);
            parameter = new() { mFrame = (int)numbers[0], mPositionX = numbers[1], mPositionY = numbers[2] };
            return true;
        }
    }
}
