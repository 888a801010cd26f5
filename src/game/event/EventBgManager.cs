using static Quorel.CMapCategoryData;
using static Quorel.CQuestEnum;
using static Quorel.DefineSanctuary;

namespace Quorel;

/// <summary>
/// Builds the place in which an event plays, and another one when the script asks for it. A house that the player places during
/// the event stands at once and becomes the player's when the event has ended well.
/// </summary>
public sealed class EventBgManager : Component
{
    /// <summary>The house of villagers as the carpenters first build it.</summary>
    private const int PlainHouse = 2000001;

    private readonly Dictionary<int, PlayerTownBuildingParameter> mDictionarySetTownBuilding = [];
    private Action<SceneObject>? mSetCameraTransform;
    private EventBackdrop? mBackdrop;
    private SceneObject? mBackdropObject;
    private EVENT_ORIGIN mEventOrigin = EVENT_ORIGIN.MAX;
    private int mBgId = -1, mBgCategory = -1;
    private int mBuildCharacterId;
    private bool mIsBgSetting = true;

    /// <summary>Whether the place that was asked for last stands. Where none was, there is nothing to wait for.</summary>
    public bool IsBgSetting() => mIsBgSetting;

    /// <summary>The map of the place; -1 for none.</summary>
    public int GetBgId() => mBgId;

    public int GetBgCategory() => mBgCategory;

    /// <summary>Whether characters can be seen here; some places are too small for them, or have their own.</summary>
    public bool GetCharacterActive() => (MAP_CATEGORY)mBgCategory
        is not (MAP_CATEGORY.MAP_WORLD or MAP_CATEGORY.MAP_FARM or MAP_CATEGORY.MAP_MINE or MAP_CATEGORY.MAP_HOKORA);

    /// <summary>Who wants to know the ground of the town when it is built.</summary>
    public void SetCameraTransformFunc(Action<SceneObject> func) => mSetCameraTransform = func;

    /// <summary>Goes to another place, which stands some frames later.</summary>
    /// <param name="event_bg_origin">The hex of a board on which the player stands.</param>
    public void LoadBg(int bg_id, EVENT_ORIGIN event_bg_origin)
    {
        mEventOrigin = event_bg_origin;
        if (bg_id == mBgId) return;
        ReleaseBg();
        mBgId = bg_id;
        mIsBgSetting = false;
        var map = CMapData.GetData(bg_id);
        mBgCategory = map.mCategory;
        mBackdrop = (MAP_CATEGORY)map.mCategory switch
        {
            MAP_CATEGORY.MAP_TOWN => new TownBackdrop(ground => mSetCameraTransform?.Invoke(ground)),
            MAP_CATEGORY.MAP_FIELD => new FieldBackdrop(map, () => mEventOrigin),
            MAP_CATEGORY.MAP_WORLD => new WorldBackdrop(),
            MAP_CATEGORY.MAP_MYROOM => new RoomBackdrop(bg_id),
            MAP_CATEGORY.MAP_FARM => new SanctuaryBackdrop(SANCTUARY_DISTRICT.FARM),
            MAP_CATEGORY.MAP_MINE => new SanctuaryBackdrop(SANCTUARY_DISTRICT.MINE),
            MAP_CATEGORY.MAP_HOKORA => new SanctuaryBackdrop(SANCTUARY_DISTRICT.HOKORA),
            _ => null,
        };
        if (mBackdrop is not null)
        {
            mBackdropObject = SceneObject.Create(mBackdrop.Name, Object);
            mBackdrop.Load(mBackdropObject);
        }
        else if ((MAP_CATEGORY)map.mCategory is not (MAP_CATEGORY.MAP_HOUSE or MAP_CATEGORY.MAP_MOVIE))
        {
            SystemLog.OutputLogError("未対応の背景カテゴリ : " + map.mCategory);
        }
    }

    public void ReleaseBg()
    {
        if (mBgId < 0) return;
        UIManager.GetMaskPanel(-1)?.Clear();
        mBackdrop?.Release();
        mBackdropObject?.Destroy();
        mBackdrop = null;
        mBgId = -1;
    }

    /// <summary>The music that belongs to the place; 0 for none.</summary>
    public int GetBgSoundBGMResourceId()
    {
        if (mBackdrop is null) return 0;
        if (mBgCategory != (int)MAP_CATEGORY.MAP_FIELD) return CMapCategoryData.GetData(mBgCategory).mSoundBgmResourceId;
        int stage = CMapData.GetData(mBgId).mFieldStageId;
        return CFieldStageLayoutData.GetData(CFieldStageData.GetData(stage).mStageLayoutId).mSoundBgmResourceId;
    }

    /// <summary>Where the ogre is on the map of the world.</summary>
    public Vector3 GetOrgePosition() => World()?.GetOgrePosition() ?? Vector3.Zero;

    public void OrgeApperAnimation() => World()?.SetOgre(false);

    /// <summary>Lets the ogre become a land.</summary>
    public void OrgeChangeLandAnimation() => World()?.ChangeOgreLand();

    public void SanctuaryCharacterTalkStart() => (mBackdrop as SanctuaryBackdrop)?.LetKeeperTalk(true);

    public void SanctuaryCharacterTalkEnd() => (mBackdrop as SanctuaryBackdrop)?.LetKeeperTalk(false);

    /// <summary>Lets the player choose a site for somebody's house.</summary>
    public void OpenCarpenterWindow(int character_id)
    {
        mBuildCharacterId = character_id;
        (mBackdrop as TownBackdrop)?.Carpenter.SetCarpenterMapBuildInEvent(DecideCarpenter, null);
    }

    /// <summary>The houses that were placed, by their sites.</summary>
    public Dictionary<int, PlayerTownBuildingParameter> GetDictionarySetTownBuilding() => mDictionarySetTownBuilding;

    /// <summary>Makes the houses that were placed the player's.</summary>
    public void SetTownBuilding()
    {
        foreach (var (site, building) in mDictionarySetTownBuilding)
            PlayerManager.GetPlayerDataManager()!.SetBuildingParam(site, building);
    }

    /// <param name="anchor_id">The site; -1 for the first that such buildings have.</param>
    public void SetBuilding(int building_category_id, int building_level, int anchor_id)
    {
        int building = -1;
        foreach (var row in CTownBuildingData.mTownBuildingDataStructDic.Values)
        {
            if (row.mBuildingCategory != building_category_id || row.mBuildingLv != building_level) continue;
            building = row.mBUILDING_ID;
            break;
        }
        if (anchor_id == -1) anchor_id = FirstSiteOf(building_category_id);
        (mBackdrop as TownBackdrop)?.Buildings.SetBuilding(anchor_id, building, -1);
    }

    /// <summary>Clears the first site that such buildings have.</summary>
    public void RemoveBuilding(int building_category_id) =>
        (mBackdrop as TownBackdrop)?.Buildings.RemoveBuilding(FirstSiteOf(building_category_id));

    public void RemoveTownBuildingAll() => (mBackdrop as TownBackdrop)?.Buildings.RemoveBuildingAll();

    protected override void OnStep()
    {
        if (mIsBgSetting) mBackdrop?.Update();
        else if (ResourceLoader.IsEndAll()) mIsBgSetting = mBackdrop?.Build() ?? true;
    }

    private void DecideCarpenter(int anchor_id)
    {
        var house = new PlayerTownBuildingParameter(PlainHouse, CCharacterData.GetData(mBuildCharacterId).mCharacterSpecies);
        (mBackdrop as TownBackdrop)?.Buildings.SetBuilding(anchor_id, house.mBuildingId, house.mCharacterSpeciesId);
        mDictionarySetTownBuilding[anchor_id] = house;
    }

    private static int FirstSiteOf(int building_category_id)
    {
        foreach (var site in CTownBuildingAnchorData.mTownBuildingAnchorDataStructDic.Values)
        {
            if (site.mBuildingCategory == building_category_id) return site.mBUILDING_ANCHOR_ID;
        }
        return -1;
    }

    private WorldGenerate? World()
    {
        if (mBackdrop is WorldBackdrop place) return place.World;
        SystemLog.OutputLogError("ワールドが背景になっておりません…");
        return null;
    }
}
