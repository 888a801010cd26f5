/*
 * Blends the alpha of one material between keyed values by time. OnStart takes the material and
 * its colour; each OnStep adds the frame time, lets PassKey move on by at most one key, and mixes
 * the alphas of mStartParam and mTargetParam. The keys must stand in ascending order of mFrame,
 * since SetFrame and OnStep compare the time with them in list order.
 */
namespace Quorel;

/// <summary>Lets a material of its object fade in and out by keys, round after round.</summary>
public sealed class KsAlphaAnimation : Component
{
    private const float FramesPerSecond = 30;

    public int mMaterialIndex;
    public List<AlphaAnimationParameter> mListAlphaAnimationParam = [];

    private Material? mMaterial;
    private Colour mInitialMaterialColor;
    private AlphaAnimationParameter mStartParam, mTargetParam;
    /// <summary>
    /// The key whose time OnStep waits for.
    /// </summary>
    private int mIndex;
    private float mTimeCount;

    /// <summary>Goes to a frame, at 30 a second.</summary>
    public void SetFrame(int frame)
    {
        mTimeCount = frame / FramesPerSecond;
        int next = 0;
        while (next < mListAlphaAnimationParam.Count && mListAlphaAnimationParam[next].mFrame <= frame) next++;
        // Points at the last key already reached, so that the next step passes it and sets start
        // and target anew: with keys at 0, 30 and 60, frame 40 gives next 2 and mIndex 1.
        if (next < mListAlphaAnimationParam.Count) mIndex = Math.Max(0, next - 1);
    }

    protected override void OnStart()
    {
        mMaterial = MaterialSearch.ByNumber(Object, mMaterialIndex, "アルファアニメーションの, マテリアル番号の指定が不正です.");
        if (mMaterial is null || mListAlphaAnimationParam.Count == 0) return;
        mInitialMaterialColor = mMaterial.Colour;
        mStartParam.mTargetAlpha = mListAlphaAnimationParam[0].mTargetAlpha;
        mTargetParam.mTargetAlpha = mListAlphaAnimationParam[Math.Min(1, mListAlphaAnimationParam.Count - 1)].mTargetAlpha;
        mIndex = 0;
        mTimeCount = 0;
    }

    protected override void OnStep()
    {
        if (mMaterial is null || mListAlphaAnimationParam.Count == 0) return;
        mTimeCount += Clock.FrameTime;
        if (mTimeCount >= mListAlphaAnimationParam[mIndex].mFrame / FramesPerSecond) PassKey();

        float start = mStartParam.mFrame / FramesPerSecond, length = mTargetParam.mFrame / FramesPerSecond - start;
        // Between two keys at the same time there is no way: the later one counts.
        float part = length == 0 ? 1 : (mTimeCount - start) / length;
        mMaterial.Colour = mInitialMaterialColor.WithAlpha(Maths.Lerp(mStartParam.mTargetAlpha, mTargetParam.mTargetAlpha, part));
    }

    private void PassKey()
    {
        mStartParam = mListAlphaAnimationParam[mIndex];
        if (++mIndex >= mListAlphaAnimationParam.Count)
        {
            // The last key stays the start of the new round: from frame 60 to a first key at 0,
            // part is (0 - 2) / (0 - 2) = 1, so the first key's alpha shows at once.
            mIndex = 0;
            mTimeCount = 0;
        }
        mTargetParam = mListAlphaAnimationParam[mIndex];
    }

    /// <summary>How solid the material is at a frame. Templates write both numbers: "30 1".</summary>
    public record struct AlphaAnimationParameter
    {
        public int mFrame;
        public float mTargetAlpha;

        public static bool TryParse(string text, out AlphaAnimationParameter parameter)
        {
            float[] numbers = AuthoredValue.Numbers(text, 2);
            parameter = new() { mFrame = (int)numbers[0], mTargetAlpha = numbers[1] };
            return true;
        }
    }
}
