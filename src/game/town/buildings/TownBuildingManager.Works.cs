using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CEffectDefine;
using static Quorel.CTownBuildingCategoryData;
using static Quorel.TownObjectData;

namespace Quorel;

/// <content>Building works: from the scaffold with its clock to the tap that the server has to agree with.</content>
public sealed partial class TownBuildingManager
{
    /// <summary>
    /// Begins a work that the player's record names already: puts up the scaffold and pays for it. On a site that the ground
    /// doesn't have nothing begins and nothing is paid.
    /// </summary>
    public void DevelopBuilding(int anchor_id)
    {
        if (!FindSite(anchor_id, out var site)) return;
        Empty(site);
        site.Signboard?.Clear();
        var record = mPlayerDataManager.GetBuildingParam(anchor_id);
        var building = CTownBuildingData.GetData(record.mBuildingId);
        SetupConstruction(site, record.mTimeEnd);

        mPlayerDataManager.DecreaseGold(building.mDevMoney);
        mPlayerDataManager.NetworkRequestConsumeUserItems(Carpentry.MaterialsOf(building), null);
        mPlayerDataManager.WorkDictionaryDwarf(anchor_id, building.mDevDwarf);
        UIStatusBarController.CountMoney();
        SoundManager.PlaySE(COMMON_SE_CREATE_CARPENTER);
    }

    /// <summary>Whether a site's work has come to its end; the building may still be wrapped up.</summary>
    public bool IsWorkOver(int anchor_id) => Now >= mPlayerDataManager.GetBuildingParam(anchor_id).mTimeEnd;

    public bool HasSite(int anchor_id) => FindSite(anchor_id, out _);

    public void ExtendBuilding(int anchor_id) => DevelopBuilding(anchor_id);

    public void Rebuilding(int anchor_id) => DevelopBuilding(anchor_id);

    /// <summary>
    /// Answers a tap on a building in work. While it lasts, the clock shows itself, and the door of the player's own home leads
    /// in. When it is over, the server is asked, and then the building stands.
    /// </summary>
    public void TouchConstruction(int anchor_id, SceneObject? touched_obj, TouchedBuildingHomeDoorDelegate? func)
    {
        var record = mPlayerDataManager.GetBuildingParam(anchor_id);
        if (IsWorkOver(anchor_id))
        {
            mPlayerDataManager.NetworkRequestHello(() => Finish(anchor_id, record));
        }
        else if (func is not null && touched_obj is { Name: HOME_DOOR_NODE_NAME }
            && Carpentry.CategoryOf(record.mBuildingId) == BUILDING_CATEGORY.MYHOME)
        {
            func();
        }
        else
        {
            foreach (var waiting in mListWaitingBuildingData)
            {
                if (waiting.anchorId == anchor_id) waiting.uiController.SetDisplay();
            }
        }
    }

    private void Finish(int anchor, PlayerTownBuildingParameter record)
    {
        // The device's clock may be ahead of the server's.
        if (ServerInfoManager.Instance.last_server_utime < record.mTimeEnd) return;
        record.mIsBuild = false;
        mPlayerDataManager.SetBuildingParam(anchor, record);
        SetBuilding(anchor, -1, -1);
        if (!FindSite(anchor, out var site)) return;
        mAppearBuildingDelegate?.Invoke(anchor);
        mPlayerDataManager.EndDictionaryDwarf(anchor);
        PlayEffect(site, IsHome(site) ? EFFECT_ENUM.APPEAR_BUILDING_HOME : EFFECT_ENUM.APPEAR_BUILDING, CONSTRUCTION_EFFECT_OFFSET);
        SoundManager.PlaySE(COMMON_SE_BUILD_COMPLETE);
    }

    private void SetupConstruction(in Site site, long end_time)
    {
        if (PutScaffold(site) is not { } model) return;
        ShowFinished(model, false);
        if (model.Find(EFFECT_NODE_NAME) is { } effect) PutInFront(site, effect, CONSTRUCTION_EFFECT_OFFSET);

        var label = UIManager.Make(TimeLabel, "UI_Farm_HarvestTime", UIManager.GetMaskPanel());
        // In a play the town is only the backdrop.
        label.IsActive = SceneStateManager.GetSceneLevel() == DefineScene.SCENE.MYTOWN;
        var controller = label.Add<UITownBuildingTimeController>();
        int anchor = site.Anchor;
        controller.Initialize(model, anchor);
        if (IsHome(site)) controller.SetOffsetY(HomeLabelHeight);
        controller.SetButtonFunc(() => ShortenTime(anchor));
        mListWaitingBuildingData.Add(new(anchor, end_time, controller));
    }

    private void SetupCompleteConstruction(in Site site)
    {
        if (PutScaffold(site) is { } model) ShowFinished(model, true);
    }

    private SceneObject? PutScaffold(in Site site)
    {
        var model = Place(site.Category == BUILDING_CATEGORY.VILLAGER ? ConstructionModel : HomeConstructionModel, site.Node);
        if (model is not null) SetupParts(model, OBJECT_SPECIES.CONSTRUCTION, site.Anchor);
        return model;
    }

    /// <summary>Shows the works, or in their place only what stands wrapped up when they are over.</summary>
    private static void ShowFinished(SceneObject model, bool isFinished)
    {
        foreach (var child in model.Children)
        {
            if (child.Name is COMPLETE_CONSTRUCTION_NODE_NAME or COMPLETE_CONSTRUCTION_HOME_NODE_NAME) child.IsActive = isFinished;
            else if (isFinished) child.IsActive = false;
        }
    }

    private void ProcessNormal()
    {
        for (int i = 0; i < mListWaitingBuildingData.Count; i++)
        {
            var waiting = mListWaitingBuildingData[i];
            double effect = waiting.endTime - COMPLETE_CONSTRUCTION_EFFECT_TIMING;
            if (mTimePrev < effect && effect <= Now && FindSite(waiting.anchorId, out var site))
            {
                PlayEffect(site, IsHome(site) ? EFFECT_ENUM.COMPLETE_CONSTRUCTION_HOME : EFFECT_ENUM.COMPLETE_CONSTRUCTION,
                    CONSTRUCTION_EFFECT_OFFSET * 2);
            }
        }
        // One a frame is enough.
        for (int i = 0; i < mListWaitingBuildingData.Count; i++)
        {
            var waiting = mListWaitingBuildingData[i];
            if (waiting.endTime > Now) continue;
            if (FindSite(waiting.anchorId, out var site) && site.Node.Children.Count > 0) ShowFinished(site.Node.Children[0], true);
            EndWaiting(i);
            break;
        }
    }

    private void EndWaiting(int index)
    {
        mListWaitingBuildingData[index].uiController.Object.Destroy();
        mListWaitingBuildingData.RemoveAt(index);
    }

    /// <summary>Lets the player use up something that shortens a work, if he has one.</summary>
    private void ShortenTime(int anchor)
    {
        if (PlayerManager.GetPlayerDataManager()!.CountShorteners() < 1) return;
        mOpenShortcutTime?.Invoke(anchor, () =>
        {
            foreach (var waiting in mListWaitingBuildingData)
            {
                if (waiting.anchorId == anchor) ReadEnd(waiting);
            }
        });
    }

    private void ReadEnd(WaitingBuildingData waiting) =>
        waiting.endTime = mPlayerDataManager.GetBuildingParam(waiting.anchorId).mTimeEnd;

    private static void PlayEffect(in Site site, EFFECT_ENUM effect, float offset)
    {
        if (EffectManager.Play(effect) is not { } played) return;
        played.SetParent(site.Node);
        PutInFront(site, played, offset);
    }

    /// <summary>Puts an effect in front of a site's node; on a mirrored one it is turned so that it looks as it should.</summary>
    private static void PutInFront(in Site site, SceneObject effect, float offset)
    {
        effect.LocalPosition = new(0, 0, offset);
        if (site.Node.LocalScale.X >= 0) return;
        effect.LocalAngles = new(0, 180, 0);
        effect.LocalScale = new(-1, 1, 1);
    }
}
