using static Quorel.CTownBuildingCategoryData;

namespace Quorel;

/// <content>The sites of the town, what stands on them, and the player's home.</content>
public sealed partial class PlayerDataManager
{
    /// <summary>An empty record where nothing is.</summary>
    public PlayerTownBuildingParameter GetBuildingParam(int building_anchor_id)
    {
        if (!mPlayerData.mDictionaryBuildingParam.TryGetValue(building_anchor_id, out var site)) site.Initialize();
        return site;
    }

    public List<PlayerTownBuildingParameter> GetListBuildingParam() => [.. mPlayerData.mDictionaryBuildingParam.Values];

    public bool IsBuilding(int building_anchor_id) => GetBuildingParam(building_anchor_id) is { mIsReclaim: true, mBuildingId: >= 0 };

    public bool IsReclaim(int building_anchor_id) => GetBuildingParam(building_anchor_id).mIsReclaim;

    /// <summary>Stores a site. A finished building stands in the picture book, and its people may come.</summary>
    public void SetBuildingParam(int building_anchor_id, PlayerTownBuildingParameter param)
    {
        mPlayerData.mDictionaryBuildingParam[building_anchor_id] = param;
        CheckAddCharacter(true, param.mCharacterSpeciesId);
        if (!param.mIsBuild && param.mBuildingId >= 0) AddOnce(mPlayerData.mListDiscoveredHome, param.mBuildingId);
    }

    /// <summary>
    /// Puts a building on a site. What takes longer than a minute begins when the server has told the time; without an answer
    /// nothing happens.
    /// </summary>
    /// <param name="completion">Gets the start of the work by the server's clock.</param>
    /// <param name="character_species">Who lives there; -1 to leave that as it is.</param>
    public void SetBuilding(int building_anchor_id, int building_id, Action<long>? completion, int character_species)
    {
        if (CTownBuildingData.GetData(building_id).mDevTime > 1) NetworkRequestHello(Build);
        else Build();

        void Build()
        {
            SetBuildingSub(building_anchor_id, building_id, character_species);
            completion?.Invoke(ServerTime);
        }
    }

    public void SetBuildingSub(int building_anchor_id, int building_id, int character_species)
    {
        var row = CTownBuildingData.GetData(building_id);
        var category = (BUILDING_CATEGORY)row.mBuildingCategory;
        bool isKnown = mPlayerData.mDictionaryBuildingParam.TryGetValue(building_anchor_id, out var site);
        if (!isKnown || character_species >= 0) site.mCharacterSpeciesId = character_species;
        site.mIsReclaim = true;
        site.mBuildingId = building_id;
        // The first home stands at once.
        if (category == BUILDING_CATEGORY.VILLAGER || (isKnown && category == BUILDING_CATEGORY.MYHOME))
        {
            site.mIsBuild = true;
            site.mTimeStart = ServerTime;
            site.mTimeEnd = ServerTime + row.mDevTime * 60;
        }
        mPlayerData.mDictionaryBuildingParam[building_anchor_id] = site;
        if (isKnown) CheckAddCharacter(false, -1);
        else if (category == BUILDING_CATEGORY.CARPENTER) AddDictionaryDwarf(row.mBuildingLv);
    }

    public int GetMyHomeId() => mPlayerData.mMyHomeId;

    /// <summary>Whether the carpenters are at work on the player's home.</summary>
    public bool IsBuildMyHome() => GetBuildingParam(SiteOf(BUILDING_CATEGORY.MYHOME)).mIsBuild;

    /// <summary>Changes the player's home. It is the new one as soon as its building is on the site, not before.</summary>
    public void SetMyHome(int home_id, Action<long>? completion)
    {
        if (!CHomeData.mHomeDataStructDic.TryGetValue(home_id, out var home)) return;
        SetBuilding(SiteOf(BUILDING_CATEGORY.MYHOME), home.mBuildingId, Move, 0);

        void Move(long start)
        {
            mPlayerData.mMyHomeId = home_id;
            completion?.Invoke(start);
        }
    }

    /// <summary>The highest sum of levels that the villagers' houses ever had.</summary>
    public int GetTotalVillagerBuildingLv() => mPlayerData.mTotalVillagerBuildingLv;

    public void SetTotalBuildingLv(int total) =>
        mPlayerData.mTotalVillagerBuildingLv = Math.Max(total, mPlayerData.mTotalVillagerBuildingLv);

    public void CheckTotalBuildingLv()
    {
        int total = 0;
        foreach (var site in mPlayerData.mDictionaryBuildingParam.Values)
        {
            if (site is not { mIsReclaim: true, mBuildingId: >= 0 }) continue;
            if (CTownBuildingData.GetData(site.mBuildingId).mBuildingCategory == (int)BUILDING_CATEGORY.VILLAGER)
                total += site.StandingLevel;
        }
        SetTotalBuildingLv(total);
    }
}
