/*
 * AppearLand records the land at once, and the rest happens over many calls of Update, which run
 * the current state's method. The states follow one another: wait for the loading, drop the egg,
 * let the land grow, then return to NORMAL; a missing resource or point leads straight back there.
 * The land, its egg and its controller are held in fields that these steps share, so only one land
 * can appear at a time, and callers wait until IsWaitingAppear is false before the next.
 */
using static Quorel.CWorldLandCategoryData;

namespace Quorel;

/// <content>How a land appears: an egg falls on its point and breaks, and the land grows out of it.</content>
public sealed partial class WorldLandManager
{
    /// <summary>When the egg's movement breaks its shell, in seconds.</summary>
    private const float BreakTime = 1.4f;

    /// <summary>What stays on a point when the egg is cleared away.</summary>
    private const string EffectName = "Effect";

    private int mLandId;
    /// <summary>
    /// The egg's time at the previous step, set back to 0 for each new egg, so that the break is
    /// noticed once.
    /// </summary>
    private float mPrevAnimationTime;
    private ClipPlayer? mAnimationDropEgg;
    private WorldLandController? mAppearLandController;

    /// <summary>Whether a land is still appearing.</summary>
    public bool IsWaitingAppear() => mStateManager.GetStateEnum() != LAND_MANAGER_STATE.NORMAL || mStateManager.IsRegistNextState();

    /// <summary>Gives the player a land on a point, and lets it appear.</summary>
    public void AppearLand(int land_id, int point_id)
    {
        if (mPlayerDataManager.IsAppearLand(land_id)) return;
        StoreLand(land_id, point_id);
        mDictionaryPointLand[point_id] = land_id;
        if (land_id == SPECIAL_LAND_ID)
        {
            // Clears the stages of all event fields, whichever fields the land itself lists.
            foreach (int field in CFieldStageEventData.mFieldStageEventDataStructDic.Keys) ForgetStages(field);
        }
        LoadEggAndLand(land_id);
        mStateManager.SetNextState(LAND_MANAGER_STATE.WAITING_LOAD_EGG);
    }

    /// <summary>Gives the player the ogre's land; it is seen from the next time on.</summary>
    internal void AppearLandOgre(int point_id)
    {
        // The land isn't entered in mDictionaryPointLand here; SetupLands does that from the
        // player's record.
        if (!mPlayerDataManager.IsAppearLand(OGRE_LAND_ID)) StoreLand(OGRE_LAND_ID, point_id);
    }

    /// <summary>
    /// Clears the stages of the land's fields too, including those that open by a connection, so
    /// that IsNew finds none of them tried.
    /// </summary>
    private void StoreLand(int land_id, int point_id)
    {
        mPlayerDataManager.SetAppearLand(land_id, true, point_id);
        foreach (int field in mDictionaryLandToField.GetValueOrDefault(land_id) ?? []) ForgetStages(field);
    }

    private void ForgetStages(int field)
    {
        foreach (int stage in StagesOf(field))
        {
            mPlayerDataManager.SetChallengeStage(stage, false);
            mPlayerDataManager.SetAttainStage(stage, false);
        }
    }

    private void LoadEggAndLand(int land_id)
    {
        mLandId = land_id;
        var resource = ResourceOf(land_id);
        ResourceLoader.Load(resource.mEggResourcePath);
        ResourceLoader.Load(resource.mPrefabPath);
        LoadEffect(resource.mAppearEffectResourceId);
        LoadEffect(resource.mAlwaysEffectResourceId);
    }

    private void ProcessWaitingLoadEgg()
    {
        if (!ResourceLoader.IsEndAll()) return;
        int point = mPlayerDataManager.GetLandPointId(mLandId);
        var resource = ResourceOf(mLandId);
        // The player keeps the land even if it can't be shown now, since AppearLand has already
        // stored it.
        if (AnchorOf(point) is not { } anchor || ResourceLoader.GetDataAsSceneObject(resource.mEggResourcePath) is not { } egg)
        {
            SystemLog.OutputLogWarning("エッグのリソースがありません");
            mStateManager.SetNextState(LAND_MANAGER_STATE.NORMAL);
            return;
        }
        mAnimationDropEgg = Scene.Instantiate(egg, anchor).GetBelow<ClipPlayer>();
        mPrevAnimationTime = 0;
        if (resource.mAppearEffectResourceId >= 0 && EffectManager.Play(resource.mAppearEffectResourceId) is { } effect)
        {
            effect.Name = EffectName;
            effect.SetParent(anchor);
        }
        clouds.FadeOutCloudAround(point, false);
        // The point has counted as a land since AppearLand, so whatever floats there is hidden
        // before the egg lands.
        MakeRoom();
        mStateManager.SetNextState(LAND_MANAGER_STATE.WAITING_DROP_EGG);
    }

    private void ProcessWaitingDropEgg()
    {
        if (mAnimationDropEgg.Exists() && mAnimationDropEgg.Current is { } falling)
        {
            // True only in the step that crosses the mark: from 1.38 to 1.41 it plays, from 1.41
            // to 1.44 it doesn't.
            if (falling.Time >= BreakTime && mPrevAnimationTime < BreakTime)
                SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_EGG_BREAK);
            mPrevAnimationTime = falling.Time;
            return;
        }
        mAnimationDropEgg = null;
        int point = mPlayerDataManager.GetLandPointId(mLandId);
        // Loops over a copy, because destroying a child can change the list. The effect outlives
        // the egg.
        foreach (var left in AnchorOf(point)!.Children.ToArray())
        {
            if (left.Name != EffectName) left.Destroy();
        }
        mAppearLandController = BuildLand(mLandId, point);
        mStateManager.SetNextState(
            mAppearLandController is null ? LAND_MANAGER_STATE.NORMAL : LAND_MANAGER_STATE.WAITING_APPEAR_ANIM);
    }

    private void ProcessWaitingAppearAnim()
    {
        // If the land has gone in the meantime, only the mark is left out; the state still ends,
        // or IsWaitingAppear would stay true.
        if (mAppearLandController.Exists())
        {
            if (!mAppearLandController.IsEndAnimationAppearLand()) return;
            MarkLand(mAppearLandController);
        }
        mAppearLandController = null;
        MakeRoom();
        // Only a land of category FIELD yields a shell, not FIELD_EX.
        TellConnections(CWorldLandData.GetData(mLandId).mLandCategory == (int)LAND_CATEGORY.FIELD);
        mStateManager.SetNextState(LAND_MANAGER_STATE.NORMAL);
    }

    private static CWorldLandResourceData.SWorldLandResourceData ResourceOf(int land_id) =>
        CWorldLandResourceData.GetData(CWorldLandData.GetData(land_id).mLandResourceId);

    /// <summary>Opens the ways between lands that lie side by side by now, and tells of the new ones.</summary>
    private void TellConnections(bool obtain_shell)
    {
        var opened = new List<WorldManager.LandConnectData>();
        foreach (var land in mLandAnchors.GetAllBelow<WorldLandController>()) opened.AddRange(land.SetConnect());
        mConnectDelegate?.Invoke(opened, obtain_shell);
    }
}
