using static Quorel.CWorldLandCategoryData;

namespace Quorel;

/// <summary>
/// A land on the map. It can be touched, grows when it appears and then moves gently on, shows its ways to the lands beside it
/// and fades while it is carried to another point.
/// </summary>
public sealed class WorldLandController : Component
{
    /// <summary>The child that is the ground.</summary>
    public const string LAND_BASE_NAME = "obj_worldmap_000001_002";

    /// <summary>What a touch meets there.</summary>
    public const string LandTag = "Land";

    /// <summary>The movement of everything on a land: growing first, then a part that repeats.</summary>
    public const string ANIM_CLIP_NAME = "Take 001";

    public const float ANIMATION_REPEAT_TIME = 2;
    public const float ANIMATION_REPEAT_END_TIME = 6.633333f;

    private const float ANIMATION_REPEAT_TIME_SUB = 0.6666667f;
    private const float FadeStep = 0.1f;

    private readonly List<ClipPlayer> mListAnimation = [];

    /// <summary>What shows the ways to the first and the second neighbour.</summary>
    private readonly List<ClipPlayer> mListAnimationSub = [];

    /// <summary>The ground, what stands on it, and its balloon.</summary>
    private readonly List<MeshCollider> touchable = [];

    private IsAdjoinDelegate mIsAdjoinDelegate = null!;
    private FadingModels? fading;
    private bool mIsStartedEffect, mIsAnimationLoop = true;

    public delegate bool IsAdjoinDelegate(int land_id_1, int land_id_2);

    public CWorldLandData.SWorldLandData mLandData { get; set; }

    public bool mIsFadeOut { get; set; }

    public bool mIsFadeIn { get; set; }

    private bool HasWays =>
        (LAND_CATEGORY)mLandData.mLandCategory is LAND_CATEGORY.FIELD or LAND_CATEGORY.FIELD_EX && mListAnimationSub.Count > 0;

    public void Initialize(int land_id, IsAdjoinDelegate adjoin_func)
    {
        mLandData = CWorldLandData.GetData(land_id);
        mIsAdjoinDelegate = adjoin_func;
        foreach (var child in Object.Children)
        {
            if (child.Name == LAND_BASE_NAME)
            {
                MakeTouchable(child);
            }
            else if (child.Name == mLandData.mConnectResourceName1 || child.Name == mLandData.mConnectResourceName2)
            {
                mListAnimationSub.AddRange(child.GetAllBelow<ClipPlayer>(true));
                if (mLandData.mLandCategory != (int)LAND_CATEGORY.MYTOWN) child.IsActive = false;
            }
            else
            {
                MakeTouchable(child);
                mListAnimation.AddRange(child.GetAllBelow<ClipPlayer>(true));
            }
        }
    }

    /// <summary>Lets a touch of a model count as one of the land.</summary>
    public void MakeTouchable(SceneObject model)
    {
        foreach (var renderer in model.GetAllBelow<MeshRenderer>(true))
        {
            renderer.Object.Tag = LandTag;
            touchable.Add(renderer.Object.Add<MeshCollider>());
            renderer.Object.Add<WorldTouchedObjectData>().mLandId = mLandData.mLAND_ID;
        }
    }

    /// <summary>Lets touches pass through the land, or not.</summary>
    public void SetTouchable(bool value)
    {
        touchable.RemoveAll(static collider => !collider.Exists());
        foreach (var collider in touchable) collider.Enabled = value;
    }

    /// <summary>Whether the land has finished growing.</summary>
    public bool IsEndAnimationAppearLand() =>
        mListAnimation is not [var first, ..] || !first.IsPlaying || first[ANIM_CLIP_NAME] is not { Time: < ANIMATION_REPEAT_TIME };

    /// <summary>Shows the land as it is when it has stood there for long.</summary>
    public void ShowGrown()
    {
        foreach (var animation in Object.GetAllBelow<ClipPlayer>(true))
        {
            if (animation.Current is { } state) state.NormalisedTime = 1;
        }
    }

    /// <summary>Lets everything on the land rest at the end of its movement.</summary>
    public void StopAnimation()
    {
        mIsAnimationLoop = false;
        foreach (var animation in mListAnimation)
        {
            if (animation[ANIM_CLIP_NAME] is { } state) state.NormalisedTime = 1;
        }
    }

    /// <summary>Opens the ways to lands that lie beside this one now, and closes the others.</summary>
    /// <returns>The ways that were closed before.</returns>
    public List<WorldManager.LandConnectData> SetConnect()
    {
        var opened = new List<WorldManager.LandConnectData>();
        if (!HasWays || !Chapter.HasLand(mLandData.mLAND_ID)) return opened;
        Connect(0, mLandData.mConnectLandId1, mLandData.mConnectLandTextId1);
        Connect(1, mLandData.mConnectLandId2, mLandData.mConnectLandTextId2);
        return opened;

        void Connect(int way, int land_id, int text_id)
        {
            if (land_id < 0 || way >= mListAnimationSub.Count) return;
            var shown = mListAnimationSub[way].Object;
            bool isOpen = Chapter.HasLand(land_id) && mIsAdjoinDelegate(mLandData.mLAND_ID, land_id);
            if (isOpen) LeadTo(shown, land_id);
            if (isOpen && !shown.IsActive)
            {
                if (mListAnimationSub[way][ANIM_CLIP_NAME] is { } state) state.Time = 0;
                SetBlinking(shown, true);
                opened.Add(new() { landId = mLandData.mLAND_ID, connectTextId = text_id });
            }
            shown.IsActive = isOpen;
        }
    }

    /// <summary>Closes the ways to lands that don't lie beside this one any more.</summary>
    public void SetDisconnect()
    {
        if (!HasWays) return;
        Disconnect(0, mLandData.mConnectLandId1);
        Disconnect(1, mLandData.mConnectLandId2);

        void Disconnect(int way, int land_id)
        {
            if (land_id < 0 || way >= mListAnimationSub.Count || mIsAdjoinDelegate(mLandData.mLAND_ID, land_id)) return;
            mListAnimationSub[way].Object.IsActive = false;
        }
    }

    public void FadeOut()
    {
        mIsFadeOut = true;
        mIsFadeIn = false;
        SetBlinking(Object, false);
        fading = new(Object);
    }

    /// <summary>Shows the land again that <see cref="FadeOut"/> has hidden.</summary>
    public void FadeIn()
    {
        mIsFadeOut = false;
        mIsFadeIn = true;
    }

    protected override void OnStep()
    {
        foreach (var animation in mListAnimation) Repeat(animation);
        foreach (var animation in mListAnimationSub)
        {
            if (!animation.IsPlaying) PlayFrom(animation, ANIMATION_REPEAT_TIME_SUB);
        }
        if (mIsFadeIn) Fade(FadeStep);
        else if (mIsFadeOut) Fade(-FadeStep);
    }

    /// <summary>
    /// Lays a way across the side on which the neighbour lies, a little to the right, since the neighbour has one that comes back.
    /// </summary>
    private void LeadTo(SceneObject way, int land_id)
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        var side = WorldLandManager.WayBetween(player.GetLandPointId(mLandData.mLAND_ID), player.GetLandPointId(land_id));
        var aside = Vector3.Normalize(new(side.Z, 0, -side.X));
        way.LocalPosition = side * 0.54f + aside;
        way.LocalAngles = new(0, float.RadiansToDegrees(MathF.Atan2(side.X, side.Z)), 0);
    }

    private static void PlayFrom(ClipPlayer animation, float time)
    {
        animation.Play();
        if (animation[ANIM_CLIP_NAME] is { } state) state.Time = time;
    }

    private static void SetBlinking(SceneObject shown, bool value)
    {
        foreach (var blinking in shown.GetAllBelow<KsAlphaAnimation>(true)) blinking.Enabled = value;
    }

    private void Repeat(ClipPlayer animation)
    {
        if (animation.IsPlaying && animation[ANIM_CLIP_NAME] is not { Time: >= ANIMATION_REPEAT_END_TIME }) return;
        if (mIsAnimationLoop) PlayFrom(animation, ANIMATION_REPEAT_TIME);
        if (mIsStartedEffect) return;
        mIsStartedEffect = true;
        SetAlwaysEffect();
    }

    private void SetAlwaysEffect()
    {
        int effect = CWorldLandResourceData.GetData(mLandData.mLandResourceId).mAlwaysEffectResourceId;
        if (effect < 0 || EffectManager.Play(effect) is not { } shown) return;
        shown.Name = "Effect";
        // It stands beside the land and is carried along with it.
        shown.SetParent(Object.Parent);
    }

    private void Fade(float step)
    {
        if (fading is null) return;
        fading.SetOpacity(fading.Opacity + step);
        if (fading.Opacity is > 0 and < 1) return;
        LightSheet.Current?.Redraw();
        if (mIsFadeIn) SetBlinking(Object, true);
        mIsFadeIn = mIsFadeOut = false;
    }
}
