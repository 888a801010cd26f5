namespace Quorel;

/// <summary>
/// The player's whole state. There is one, it belongs to <see cref="PlayerDataManager"/>, and everybody reads and changes it
/// through its operations. The save holds the fields under their names and in this order; what JSON can't hold, like maps,
/// <see cref="PlayerDataSave"/> carries beside the record. Ids are keys of master data, -1 stands for none; times are Unix
/// seconds.
/// </summary>
[SavedRecord]
public sealed class PlayerData
{
    /// <summary>The game was started from the title.</summary>
    public bool mIsStarted;

    /// <summary>A package failed to load, so all are fetched anew.</summary>
    public bool mIsForcedToDownloadBundle;

    // Moving to another device: a code was issued here, or is being redeemed here.
    public bool mIsMovingData;
    public bool mIsSendMovingWelcome;
    public string? mMovingPasskey;
    public string? mMovingPassword;

    // The account on the game server and its credentials.
    public long mUserId;
    public string? mAuthToken;
    public long mExpireAuthToken;
    public string? mUserItemLastModifyId;
    public long mUserItemLastModifyUTime;
    public string? mUserPlayFieldStageId;
    public string? mFollowUserModifyId;
    public string? mUserToken;
    public string? mClientToken;

    /// <summary>The record is complete; a new account's isn't until all master data is there.</summary>
    public bool mIsInitialized;

    // The demonstration.
    public bool mIsTrialVersion;
    public bool mIsTrialStoryPlaying;
    public bool mIsTrialAdd;
    public bool mIsTrialLogin;

    /// <summary>The server knows the number of lottery tickets.</summary>
    public bool mSendTicketNumFlag;

    public string? mPlayerCharacterName;
    public string? mPlayerTownName;
    public int mLevel;
    public int mExp;
    public int mGold;
    public int mLotteryTicket;

    public List<PlayerSpiritParameter> mListSpiritStock = [];

    /// <summary>By deck and slot.</summary>
    public int[,] mArraySpiritDeck = new int[DefineSpirit.SPIRIT_ARRAY_NUM, DefineSpirit.SPIRIT_EQUIP_NUM];

    public int mSelectedSpiritDeckIndex;

    /// <summary>The two who come along to a stage.</summary>
    public int[] mArrayFieldVillagerId = new int[2];

    // Other players, by their ids; four of the lists hold what was done today.
    public List<string> mListFollow = [];
    public List<string> mListFriend = [];
    public List<string> mListRecieveMaxUserId = [];
    public List<string> mListVisit = [];
    public List<string> mListVisitPresent = [];
    public List<string> mListSendLoveUserId = [];

    /// <summary>The server's date to which those lists belong, as yyyyMMdd.</summary>
    public string? mLastAccessServerDay;

    public int mFollowNum;
    public int mFollowerNum;
    public PlayerMyCardParameter mMyCardParameter;

    /// <summary>By villager.</summary>
    public Dictionary<int, PlayerLoveParameter> mDictionaryLoveParam = [];

    public List<PlayerItemParameter> mListItemParam = [];
    public List<PlayerCardCollectionParameter> mListCardCollectionParam = [];

    /// <summary>The highest sum of levels that the villagers' houses ever had.</summary>
    public int mTotalVillagerBuildingLv;

    public List<PlayerCharacterLocateParameter> mListLocateParam = [];

    /// <summary>By site.</summary>
    public Dictionary<int, PlayerTownBuildingParameter> mDictionaryBuildingParam = [];

    public PlayerDwarfParameter[] mDwarfParam = new PlayerDwarfParameter[10];
    public int mMyHomeId;
    public bool mIsHaveSymbol;

    /// <summary>By layout object and colour.</summary>
    public Dictionary<(int Id, int Color), PlayerFurnitureParameter> mDictionaryFurnitureParam = [];

    public int mTownSymbolId;
    public PlayerFurnitureLayoutParameter mFurnitureLayoutRoom1F;
    public PlayerFurnitureLayoutParameter mFurnitureLayoutRoom2F;
    public PlayerFurnitureLayoutParameter mFurnitureLayoutRoomB1;

    /// <summary>Eggs that wait for a place on the map, by the land in them; a land may come twice.</summary>
    public List<int> mListLandEgg = [];

    public Dictionary<int, PlayerEventFieldParameter> mDictionaryEventFieldParam = [];
    public Dictionary<int, PlayerLandParameter> mDictionaryLandParam = [];
    public Dictionary<int, PlayerFieldStageParameter> mDictionaryStageParam = [];
    public int mOgreFixPointId;
    public int mLastChallengingLandId;
    public int mLastChallengingAreaId;

    public DefineSanctuary.SANCTUARY_DISTRICT mMoveSanctuary;
    public PlayerHokoraFlowerParameter[] mHokoraFlowerParam = new PlayerHokoraFlowerParameter[3];
    public PlayerFarmHillParameter[] mFarmHillParam = new PlayerFarmHillParameter[3];
    public PlayerMineDepositParameter[] mMineDepositParam = new PlayerMineDepositParameter[3];

    public List<int> mListFavoriteItem = [];
    public List<(int Id, int Color)> mListFavoriteFurniture = [];
    public List<int> mListFavoriteRecipe = [];

    // The picture book's entries, and those whose page was opened.
    public List<int> mListDiscoveredItem = [];
    public List<int> mListDiscoveredMonster = [];
    public List<int> mListDiscoveredRecipe = [];
    public List<int> mListDiscoveredFurniture = [];
    public List<int> mListDiscoveredEgg = [];
    public List<int> mListDiscoveredLand = [];
    public List<int> mListDiscoveredHome = [];
    public List<int> mListDiscoveredSpirit = [];
    public List<int> mListDiscoveredVillager = [];
    public List<int> mListShopCheckedItem = [];
    public List<int> mListShopCheckedFurniture = [];
    public List<int> mListPictureBookCheckedItem = [];
    public List<int> mListPictureBookCheckedMonster = [];
    public List<int> mListPictureBookCheckedRecipe = [];
    public List<int> mListPictureBookCheckedFurniture = [];
    public List<int> mListPictureBookCheckedEgg = [];
    public List<int> mListPictureBookCheckedHome = [];
    public List<int> mListPictureBookCheckedSpirit = [];
    public List<int> mListVillagerCheckedCharacter = [];

    public Dictionary<CTutorialData.TUTORIAL_TYPE, bool> mDictionaryTutorialComplete = [];
    public List<int> mListSpiritTalkChecked = [];
    public Dictionary<int, long> mDictionaryDisplayStartTimeFurniture = [];
    public Dictionary<int, long> mDictionaryRecipeCookTimeLast = [];

    public List<PlayerQuestParameter> mListQuest = [];

    /// <summary>What event scripts note about a quest.</summary>
    public Dictionary<int, int> mDictionaryQuestValue = [];

    public List<PlayerRequestParameter> mListRequest = [];
    public PlayerRequestParameter mRequestEventParam;
    public PlayerConfigurationParameter mConfigurationParam;

    /// <summary>The last completed quest of the main story, plus 1.</summary>
    public int mStoryProgress;

    public BinaryDataSetter.LANGUAGE_TYPE mLanguageType;

    // What one scene leaves for the next.
    public int mTownId;
    public int mBuildingAnchorId;
    public int mChallengingStageId;
    public int mNextStageLayoutId;
    public FieldPlayerParameter mLastFieldPlayerParam;
    public PlayerEventParameter mEventParam;
    public PlayerReplayEventParameter mReplayEventParam;
    public bool mEventDoDefault;
    public int mSpiritTalkId;
    public bool mIsReplaySpiritTalk;
    public int mReplaySpiritId;
    public bool mFieldSecretFlag;
    public bool mIsVisitFriendHome;
    [NotSaved] public ReplayFriendInfo mReplayFriendInfo;
}
