using static Quorel.CEffectDefine;

namespace Quorel;

/// <content>
/// Where eggs and lands can go. A land costs an egg's shell to move, two to change places with another; all lands stay joined.
/// </content>
public sealed partial class WorldLandManager
{
    private const string Target = DefineResource.PATH_PREFAB_UI_WORLD + "Target/UI_Target";

    /// <summary>How the mark of the land that is to be moved looks.</summary>
    private const string ChosenLook = "Target_Controller_BlueLoop";

    /// <summary>What a touch meets on a marked point.</summary>
    internal const string TargetTag = "WorldTarget";

    private readonly List<SceneObject> mListTarget = [];

    /// <summary>The item that moving a land costs.</summary>
    internal static int EggShell => CItemDefine.GetData((int)CItemDefine.ITEM_ENUM.EGG_SHELL).mItemId;

    /// <summary>Marks the free points beside the lands.</summary>
    public void SetEggTargets()
    {
        mListTarget.Clear();
        foreach (int land in mDictionaryPointLand.Keys)
        {
            foreach (int point in Beside(land))
            {
                if (!IsLand(point)) SetTarget(point);
            }
        }
    }

    /// <summary>Marks the lands that can be moved: all but the town.</summary>
    public void SetLandSourceTargets()
    {
        mListTarget.Clear();
        foreach (int point in mDictionaryPointLand.Keys)
        {
            if (point != ORIGIN_POINT_ID) SetTarget(point);
        }
    }

    /// <summary>Marks the points to which a land can go, and its own, by which the player changes their mind.</summary>
    public void SetLandDestinationTargets(int sorce_point_id)
    {
        mListTarget.Clear();
        bool canSwap = mPlayerDataManager.GetItemParamById(EggShell).mCount > 1;
        foreach (int land in mDictionaryPointLand.Keys)
        {
            if (land == sorce_point_id) continue;
            // Two lands that change places leave all as joined as they were.
            if (canSwap && land != ORIGIN_POINT_ID) SetTarget(land);
            foreach (int point in Beside(land))
            {
                if (!IsLand(point) && CheckPointRelocate(sorce_point_id, point)) SetTarget(point);
            }
        }
        SetTarget(sorce_point_id)?.GetBelow<UIAnimator>()?.Play(ChosenLook);
    }

    /// <summary>Takes all marks away.</summary>
    public void RemoveTargets()
    {
        foreach (var target in mListTarget) target.Destroy();
        mListTarget.Clear();
        MakeRoom();
        LetLandsAnswer(true);
    }

    /// <summary>Moves a land to a free point, or lets it change places with the land that stands there.</summary>
    public void ReplaceLand(int src_point_id, int dest_point_id)
    {
        if (AnchorOf(src_point_id) is not { } source || AnchorOf(dest_point_id) is not { } destination) return;
        // Everything on a point goes along: effects, marks, balloons.
        SceneObject[] moved = [.. source.Children], swapped = [.. destination.Children];
        foreach (var item in moved) item.SetParent(destination);
        foreach (var item in swapped) item.SetParent(source);

        int land = mDictionaryPointLand[src_point_id];
        mDictionaryPointLand.Remove(src_point_id);
        if (mDictionaryPointLand.TryGetValue(dest_point_id, out int other)) PutLand(other, src_point_id);
        else clouds.FadeOutCloudAround(dest_point_id, false);
        PutLand(land, dest_point_id);
        MakeRoom();

        void PutLand(int land_id, int point)
        {
            mDictionaryPointLand[point] = land_id;
            mPlayerDataManager.ChangeLandPoint(land_id, point);
        }
    }

    public void FadeOutLand(int point_id)
    {
        if (LandOn(point_id) is not { } land) return;
        land.FadeOut();
        PlayMove(EFFECT_ENUM.LAND_MOVE_SRC, point_id);
    }

    public void FadeInLand(int point_id)
    {
        if (LandOn(point_id) is not { } land) return;
        land.FadeIn();
        PlayMove(EFFECT_ENUM.LAND_MOVE_DEST, point_id);
    }

    public bool IsFadeLand(int point_id) => LandOn(point_id) is { } land && (land.mIsFadeIn || land.mIsFadeOut);

    /// <summary>Opens the ways between lands that lie side by side now.</summary>
    public void CheckConnectLand() => TellConnections(false);

    /// <summary>Closes the ways between lands that have parted.</summary>
    public void CheckDisconnectLand()
    {
        foreach (var land in mLandAnchors.GetAllBelow<WorldLandController>()) land.SetDisconnect();
    }

    private WorldLandController? LandOn(int point) => AnchorOf(point)?.GetBelow<WorldLandController>();

    private void PlayMove(EFFECT_ENUM effect, int point)
    {
        if (EffectManager.Play(effect) is { } shown) shown.LocalPosition = AnchorOf(point)!.LocalPosition;
    }

    private SceneObject? SetTarget(int point)
    {
        if (AnchorOf(point) is not { } anchor) return null;
        if (TargetOn(point) is { } known) return known;
        var target = PutInFront(Target, anchor);
        target.Tag = TargetTag;
        foreach (var renderer in target.GetAllBelow<MeshRenderer>(true)) renderer.Object.Tag = TargetTag;
        target.Add<SphereCollider>().Radius = 1;
        // The pin's head hops high above that ball, and it is what the player aims at.
        var pin = target.Add<CapsuleCollider>();
        pin.Centre = new(0, 1.6f, 0);
        pin.Height = 2.4f;
        mListTarget.Add(target);
        MakeRoom();
        LetLandsAnswer(false);
        return target;
    }

    /// <summary>Pins are drawn in front of everything, so that a tower mustn't take the touch of a pin behind it.</summary>
    private void LetLandsAnswer(bool value)
    {
        foreach (var anchor in anchors.Values) anchor.GetBelow<WorldLandController>()?.SetTouchable(value);
    }

    private SceneObject? TargetOn(int point) => mListTarget.Find(target => target.Parent.Is(AnchorOf(point)));

    /// <summary>Whether the lands still are one group when one of them has moved to a free point.</summary>
    private bool CheckPointRelocate(int sorce_point_id, int dest_point_id)
    {
        var apart = new HashSet<int>(mDictionaryPointLand.Keys);
        apart.Remove(sorce_point_id);
        var reached = new Stack<int>([dest_point_id]);
        while (reached.TryPop(out int point))
        {
            foreach (int near in Beside(point))
            {
                if (apart.Remove(near)) reached.Push(near);
            }
        }
        return apart.Count == 0;
    }
}
