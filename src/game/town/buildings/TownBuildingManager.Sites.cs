using static Quorel.CEffectDefine;
using static Quorel.CQuestEventDefine;
using static Quorel.CTownBuildingCategoryData;
using static Quorel.TownObjectData;

namespace Quorel;

/// <content>Puts buildings on their sites, takes them away, and makes them known to the player's finger.</content>
public sealed partial class TownBuildingManager
{
    /// <summary>What of the shrine isn't there before its quest begins.</summary>
    private const string ShrineSecret = "obj_mytown_000001_005";

    /// <summary>
    /// Queues what is to stand on a site; it is put up as soon as everything is loaded. Nothing of the player's record changes.
    /// </summary>
    /// <param name="building_id">-1 for the one that the record names.</param>
    /// <param name="character_species">Whose nameplate the house gets; -1 for that of the record.</param>
    public void SetBuilding(int anchor_id, int building_id, int character_species)
    {
        var record = mPlayerDataManager.GetBuildingParam(anchor_id);
        InformationInitialize();
        int building = building_id < 0 ? record.mBuildingId : building_id;
        Request(CTownBuildingResourceData.GetData(CTownBuildingData.GetData(building).mResourceId).mResourcePath);
        Request(NameplateOf(character_species < 0 ? record.mCharacterSpeciesId : character_species));
        mListLoadingBuildingData.Add(new(anchor_id, building, character_species));
        mStateManager!.SetNextState(MYTOWN_STATE.WAITING_LOAD);
    }

    /// <summary>Shows what the records say after a building has moved from one site to another.</summary>
    public void RelocateBuilding(int src_anchor_id, int dest_anchor_id)
    {
        foreach (int anchor in (ReadOnlySpan<int>)[src_anchor_id, dest_anchor_id])
        {
            if (mPlayerDataManager.IsBuilding(anchor)) SetBuilding(anchor, -1, -1);
            else RemoveBuilding(anchor);
        }
        SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_CREATE_CARPENTER);
    }

    public void RemoveBuilding(int anchor_id)
    {
        if (!FindSite(anchor_id, out var site)) return;
        Empty(site);
        site.Signboard?.Clear();
    }

    /// <summary>Empties every site and marks it as free.</summary>
    public void RemoveBuildingAll()
    {
        foreach (int anchor in mListAnchorId)
        {
            if (!FindSite(anchor, out var site)) continue;
            Empty(site);
            Place(site.Mask, site.Node);
            site.Signboard?.Clear();
        }
    }

    /// <summary>Lets the player's finger find an object.</summary>
    /// <param name="add_collider">Whether it needs a collider.</param>
    public static TownObjectData SetupBuildingComponent(SceneObject item, int anchor_id, bool add_collider)
    {
        item.Tag = TOWN_OBJECT_TAG;
        if (add_collider && item.Get<Collider>() is null) item.Add<MeshCollider>();
        var data = item.GetOrAdd<TownObjectData>();
        data.mBuildingAnchorId = anchor_id;
        return data;
    }

    private static OBJECT_SPECIES SpeciesOf(BUILDING_CATEGORY category) => category switch
    {
        BUILDING_CATEGORY.MYHOME => OBJECT_SPECIES.MYHOME,
        BUILDING_CATEGORY.CARPENTER => OBJECT_SPECIES.CARPENTER,
        BUILDING_CATEGORY.FURNITURE => OBJECT_SPECIES.FURNITURE,
        BUILDING_CATEGORY.SHOP => OBJECT_SPECIES.SHOP,
        BUILDING_CATEGORY.RACE => OBJECT_SPECIES.RACE,
        BUILDING_CATEGORY.BOARD => OBJECT_SPECIES.BOARD,
        BUILDING_CATEGORY.HOKORA => OBJECT_SPECIES.HOKORA,
        BUILDING_CATEGORY.MINE => OBJECT_SPECIES.MINE,
        BUILDING_CATEGORY.FARM => OBJECT_SPECIES.FARM,
        BUILDING_CATEGORY.GATE => OBJECT_SPECIES.GATE,
        BUILDING_CATEGORY.VILLAGER => OBJECT_SPECIES.BUILDING,
        BUILDING_CATEGORY.LOTTERY => OBJECT_SPECIES.LOTTERY,
        BUILDING_CATEGORY.PAINT => OBJECT_SPECIES.PAINT,
        BUILDING_CATEGORY.POST => OBJECT_SPECIES.POST,
        _ => OBJECT_SPECIES.FLOOR,
    };

    private void SetupTownBuildings()
    {
        foreach (int anchor in mListAnchorId)
        {
            if (!FindSite(anchor, out var site))
            {
                SystemLog.OutputLogError($"The town's ground has no node \"{site.NodeName}\" for site {anchor}; it stays empty.");
                continue;
            }
            site.Node.Clear();
            if (mPlayerDataManager.IsBuilding(anchor)) SetupSite(site, mPlayerDataManager.GetBuildingParam(anchor));
            else if (!mPlayerDataManager.IsReclaim(anchor)) Place(site.Mask, site.Node);
        }
    }

    private void SetupSite(in Site site, PlayerTownBuildingParameter record)
    {
        if (record.mIsBuild)
        {
            if (Now < record.mTimeEnd) SetupConstruction(site, record.mTimeEnd);
            else SetupCompleteConstruction(site);
            return;
        }
        var building = CTownBuildingData.GetData(record.mBuildingId);
        var category = (BUILDING_CATEGORY)building.mBuildingCategory;
        if (!IsQuestDone(building)) return;
        if (category == BUILDING_CATEGORY.MINE && !Milestone.IsReached(QUEST_EVENT_ENUM.OPEN_MINE)) return;
        if (category == BUILDING_CATEGORY.FARM && !Milestone.IsReached(QUEST_EVENT_ENUM.OPEN_FARM)) return;
        PutUp(site, building);
        if (record.mCharacterSpeciesId >= 0) PutNameplate(site, record.mCharacterSpeciesId, category);
    }

    /// <summary>Puts up what was queued, once all is loaded.</summary>
    private void ProcessWaitingLoad()
    {
        if (!ResourceLoader.IsEndAll()) return;
        foreach (var (anchor, building, species) in mListLoadingBuildingData)
        {
            if (!FindSite(anchor, out var site)) continue;
            var row = CTownBuildingData.GetData(building);
            // The sparkle with which the building appears stays.
            Empty(site, PathOf(IsHome(site) ? EFFECT_ENUM.APPEAR_BUILDING_HOME : EFFECT_ENUM.APPEAR_BUILDING));
            PutUp(site, row);

            if (site.Signboard is null) continue;
            site.Signboard.Clear();
            var record = mPlayerDataManager.GetBuildingParam(anchor);
            int resident = species >= 0 || record.mBuildingId != building ? species : record.mCharacterSpeciesId;
            if (resident >= 0) PutNameplate(site, resident, (BUILDING_CATEGORY)row.mBuildingCategory);
        }
        mListLoadingBuildingData.Clear();
        mStateManager!.SetNextState(MYTOWN_STATE.NORMAL);
    }

    private void PutUp(in Site site, in CTownBuildingData.STownBuildingData building)
    {
        if (Place(CTownBuildingResourceData.GetData(building.mResourceId).mResourcePath, site.Node) is { } model)
            SetupBuildingObject(model, (BUILDING_CATEGORY)building.mBuildingCategory, site.Anchor);
    }

    private void PutNameplate(in Site site, int species, BUILDING_CATEGORY category)
    {
        if (site.Signboard is null) return;
        site.Signboard.Clear();
        if (Place(NameplateOf(species), site.Signboard) is { } plate) SetupBuildingObject(plate, category, site.Anchor);
    }

    /// <summary>Makes a building answer to taps, as its kind does.</summary>
    private void SetupBuildingObject(SceneObject model, BUILDING_CATEGORY category, int anchor)
    {
        bool isShutShrine = category == BUILDING_CATEGORY.HOKORA && !Milestone.IsReached(QUEST_EVENT_ENUM.OPEN_HOKORA);
        if (isShutShrine && model.Find(ShrineSecret) is { } secret) secret.IsActive = false;
        if (isShutShrine || SceneStateManager.GetSceneLevel() != DefineScene.SCENE.MYTOWN) return;

        SetupParts(model, SpeciesOf(category), anchor);
        if (category == BUILDING_CATEGORY.CARPENTER) mNotifyCarpenterLevelDelegate?.Invoke(GetBuildingLevel(anchor));
        if (category == BUILDING_CATEGORY.POST) SetupPost(model);
    }

    private static void SetupParts(SceneObject model, OBJECT_SPECIES species, int anchor)
    {
        foreach (var part in model.GetAllBelow<MeshRenderer>(includeHidden: true))
        {
            // The farm is mostly thin sticks, between which a touch would slip through.
            if (species == OBJECT_SPECIES.FARM && part.Mesh is { } mesh)
            {
                var box = part.Object.GetOrAdd<BoxCollider>();
                (box.Centre, box.Size) = (mesh.Bounds.Centre, mesh.Bounds.Size);
            }
            SetupBuildingComponent(part.Object, anchor, add_collider: true).mObjectSpecies = species;
        }
    }

    private void SetupPost(SceneObject model)
    {
        mPostObjectController = model.Add<PostObjectController>();
        mPostObjectController.Initialize();
        mUIBalloonPresentController = model.Add<UIBalloonPresentController>();
        mUIBalloonPresentController.Initialize();
        mUIBalloonPresentController.ButtonAddLister(() => mOpenPresentBoxDelegate?.Invoke());
        SetActiveBalloonPresent(true);
    }

    /// <summary>Takes away what stands on a site, and the label of a work there.</summary>
    /// <param name="kept">What has this in its name stays.</param>
    private void Empty(in Site site, string? kept = null)
    {
        for (int i = site.Node.Children.Count - 1; i >= 0; i--)
        {
            var child = site.Node.Children[i];
            if (string.IsNullOrEmpty(kept) || !child.Name.Contains(kept)) child.Destroy();
        }
        for (int i = mListWaitingBuildingData.Count - 1; i >= 0; i--)
        {
            if (mListWaitingBuildingData[i].anchorId == site.Anchor) EndWaiting(i);
        }
    }

    private bool FindSite(int anchor, out Site site)
    {
        var row = CTownBuildingAnchorData.GetData(anchor);
        var resource = CTownBuildingAnchorResourceData.GetData(row.mBuildingAnchorResourceId);
        var node = mGroundTransform.Find(resource.mBuildingAnchorName);
        site = new(anchor, (BUILDING_CATEGORY)row.mBuildingCategory, resource.mBuildingAnchorName, node!,
            mGroundTransform.Find(resource.mSignboardAnchorName), resource.mBuildingAnchorMaskResourcePath);
        return node is not null;
    }

    private static bool IsHome(in Site site) => site.Category == BUILDING_CATEGORY.MYHOME;

    /// <summary>A copy of a loaded template; none when there is no such template, which its loading has told.</summary>
    private static SceneObject? Place(string? path, SceneObject parent) =>
        !string.IsNullOrEmpty(path) && ResourceLoader.GetDataAsSceneObject(path) is { } template
            ? Scene.Instantiate(template, parent)
            : null;

    private static string? PathOf(EFFECT_ENUM effect) =>
        CEffectResourceData.GetData(CEffectDefine.GetData((int)effect).mResourceId).mResourcePath;

    /// <summary>A site on the ground of this town.</summary>
    /// <param name="Category">What the site is meant for.</param>
    /// <param name="Mask">Template of what grows there while nobody uses it.</param>
    private readonly record struct Site(
        int Anchor, BUILDING_CATEGORY Category, string? NodeName, SceneObject Node, SceneObject? Signboard, string? Mask);
}
