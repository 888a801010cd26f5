/*
 * Fills the record of a new account with its starting values and saves it. CreatePlayerData sets
 * the plain fields first, then decks, favourites, discoveries, cards, quests and requests, and at
 * last the sanctuary, the town and the rooms. The private methods read the master data and write
 * straight into the shared record, so that data must be loaded before. It is meant for a fresh
 * record, as CreateCards appends to the card list without clearing it.
 */
using static Quorel.CTownBuildingCategoryData;

namespace Quorel;

/// <content>What a new player starts with.</content>
public sealed partial class PlayerDataManager
{
    internal const int START_TICKETS = 15;

    /// <summary>
    /// Only category and building are paired here. The site comes from the category's row through
    /// SiteOf, so a category belongs in this table only if it has a single site.
    /// </summary>
    private static readonly (BUILDING_CATEGORY Category, int BuildingId)[] startBuildings =
    [
        (BUILDING_CATEGORY.CARPENTER, 200001),
        (BUILDING_CATEGORY.FURNITURE, 300001),
        (BUILDING_CATEGORY.SHOP, 400001),
        (BUILDING_CATEGORY.HOKORA, 700001),
        (BUILDING_CATEGORY.MINE, 800001),
        (BUILDING_CATEGORY.FARM, 900001),
        (BUILDING_CATEGORY.LOTTERY, 1100001),
        (BUILDING_CATEGORY.PAINT, 1200001),
        (BUILDING_CATEGORY.POST, 1300001),
    ];

    /// <summary>Completes the record of a new account, once all master data is there, and saves it.</summary>
    public void CreatePlayerData()
    {
        var data = mPlayerData;
        data.mIsInitialized = true;
        data.mIsForcedToDownloadBundle = data.mIsMovingData = data.mIsStarted = false;
        data.mExpireAuthToken = data.mUserItemLastModifyUTime = 0;
        data.mUserItemLastModifyId = data.mUserPlayFieldStageId = null;
        data.mIsTrialVersion = data.mIsTrialStoryPlaying = data.mIsTrialAdd = data.mIsTrialLogin = false;
        data.mSendTicketNumFlag = true;
        data.mLevel = 1;
        data.mGold = 0;
        data.mLotteryTicket = START_TICKETS;
        data.mLanguageType = GameMain.LANGUAGE;
        SetPlayerCharacterName("");
        SetPlayerTownName("");
        data.mStoryProgress = 1;
        data.mConfigurationParam.Initialize();
        data.mMyCardParameter.mIconCharacterId = 101;
        data.mMyCardParameter.mIconSkinResourceId = 0;
        data.mMyCardParameter.mMyCardComment = "";

        data.mSelectedSpiritDeckIndex = 0;
        // A negative number marks an empty slot. Left at 0, a slot would be taken for a spirit's
        // id.
        for (int deck = 0; deck < DefineSpirit.SPIRIT_ARRAY_NUM; deck++) SetArraySpiritDeck(deck, [-1, -1, -1]);
        data.mArrayFieldVillagerId.AsSpan().Fill(-1);
        data.mListFavoriteItem.Clear();
        data.mListFavoriteFurniture.Clear();
        data.mListFavoriteRecipe.Clear();
        DiscoverAllRecipe();
        DiscoverFurnituresForcedOpen();
        CreateCards();
        AddNewQuests();
        data.mEventParam.Initialize();
        AddNewRequests();
        data.mRequestEventParam.Initialize();

        CreateSanctuary();
        CreateTown();
        CreateRoom(ref data.mFurnitureLayoutRoom1F);
        CreateRoom(ref data.mFurnitureLayoutRoom2F);
        CreateRoom(ref data.mFurnitureLayoutRoomB1);
        // The save comes last, so that it holds the cards, the town and the rooms set up above.
        SavePlayerData();
    }

    private void CreateCards()
    {
        foreach (var row in CCardCollectionData.mCardCollectionDataStructDic.Values)
        {
            // Cards of chapters that aren't out are left unlisted; CheckNewCard adds them once the
            // chapter opens.
            if (!Chapter.IsOpen(row.mChapterId, row.mChapterIdEn)) continue;
            // Only a card without any condition starts open. Conditions aren't evaluated here,
            // since the quests are added only after the cards; CheckNewCard opens the others later
            // and marks them as new.
            bool isFree = row.mAddCardQuestId < 0 && row.mAddCardCompleteCardId < 0 && row.mAddCardCharacterId < 0;
            mPlayerData.mListCardCollectionParam.Add(new(row.mCARD_ID) { mIsOpen = isFree });
        }
    }

    private void CreateSanctuary()
    {
        // The loops go by reference, so they change the array's own elements and nothing has to be
        // stored back. Each state is set after Initialize, which could otherwise overwrite it.
        foreach (ref var flower in mPlayerData.mHokoraFlowerParam.AsSpan())
        {
            flower.Initialize();
            flower.mHokoraFlowerState = DefineSanctuary.HOKORA_FLOWER_STATE.EMPTY;
        }
        foreach (ref var hill in mPlayerData.mFarmHillParam.AsSpan())
        {
            hill.Initialize();
            hill.mFarmHillState = DefineSanctuary.FARM_HILL_STATE.EMPTY;
        }
        foreach (ref var deposit in mPlayerData.mMineDepositParam.AsSpan())
        {
            deposit.Initialize();
            deposit.mMineDepositState = DefineSanctuary.MINE_DEPOSIT_STATE.EMPTY;
        }
    }

    private void CreateTown()
    {
        foreach (ref var dwarf in mPlayerData.mDwarfParam.AsSpan()) dwarf.Initialize();
        mPlayerData.mTotalVillagerBuildingLv = 0;
        foreach (var (category, building) in startBuildings) SetBuilding(SiteOf(category), building, null, -1);
        Settle(BUILDING_CATEGORY.CARPENTER, CCharacterSpeciesEnum.CHARACTER_SPECIES.DWARF);
        Settle(BUILDING_CATEGORY.FURNITURE, CCharacterSpeciesEnum.CHARACTER_SPECIES.GNOME);
        SetMyHome(1, null);
        mPlayerData.mIsHaveSymbol = false;
        mPlayerData.mTownSymbolId = -1;

        // Reads the site's record back, changes only the species and stores it again. It therefore
        // has to follow the loop that puts the buildings on their sites.
        void Settle(BUILDING_CATEGORY category, CCharacterSpeciesEnum.CHARACTER_SPECIES species)
        {
            var site = GetBuildingParam(SiteOf(category));
            site.mCharacterSpeciesId = (int)species;
            SetBuildingParam(SiteOf(category), site);
        }
    }

    /// <summary>
    /// The room comes by reference, so one method can set up each of the three fields in the
    /// record. The wallpaper and floor are set after Initialize for the same reason as the states
    /// of the sanctuary.
    /// </summary>
    private static void CreateRoom(ref PlayerFurnitureLayoutParameter room)
    {
        room.Initialize();
        room.mWallPaperFurnitureId = 101;
        room.mFloorPaperFurnitureId = 102;
    }

    /// <summary>The site of the only building of its kind.</summary>
    private static int SiteOf(BUILDING_CATEGORY category) => CTownBuildingCategoryData.GetData((int)category).mBuildingAnchorId;
}
