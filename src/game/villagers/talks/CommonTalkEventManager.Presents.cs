/*
 * Carries out the giving side of a conversation. A common talk that has reached the server comes
 * to CheckLovelityTime, which counts the first talk of a day. A present starts in
 * OpenPresentItemWindow and is awaited in ProcessOpenPresentUI; once it is given, the talk is
 * loaded anew, DecideGiftItem weighs it, and GiveBack adds the return gift before the script
 * starts. IncreaseExp notes a new level in fields that the rest of the class reads when the talk
 * ends, and RewardFriendship then pays for it.
 */
using static Quorel.CCharacterLovelityBehaviorData.LOVELITY_BEHAVIOR_ID;
using static Quorel.CCommonSoundDefine;
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Quorel;

/// <content>
/// What makes villagers fond of the player: the first talk of a day and one present a day, for which they give something back.
/// Days are those of the game's server.
/// </content>
public sealed partial class CommonTalkEventManager
{
    /// <summary>
    /// -1 stands for nothing chosen or given yet. The two return values are set together in
    /// GiveBack, before the script starts.
    /// </summary>
    private int mGiftItemId = -1, mReturnGiftItemId = -1, mReturnGiftNum = -1;
    private int mLovelityBehaviorId = -1;
    /// <summary>
    /// The level before the talk and the one reached in it, handed to the level-up window as a
    /// pair.
    /// </summary>
    private int mPastLovelityLevel = -1, mPostLovelityLevel = -1;

    /// <summary>The friendship has reached another level in this conversation, which is still to be celebrated.</summary>
    private bool mIsLovelityLevelUp;

    /// <summary>Something that may be given back, and its chance in percent.</summary>
    public readonly record struct ReturnGiftInfo(int mItemId, int mItemNum, int mProbability);

    /// <summary>
    /// Yields an empty text while the server has named no day.
    /// </summary>
    private static string Today => ServerInfoManager.Instance.last_server_game_date ?? "";

    public int GetGiftItemId() => mGiftItemId;

    public int GetReturnGiftItemId() => mReturnGiftItemId;

    public int GetReturnGiftItemNum() => mReturnGiftNum;

    /// <summary>How glad the villager was about the present.</summary>
    public int GetLovelityBehaviorId() => mLovelityBehaviorId;

    /// <summary>Lets the player choose a present.</summary>
    public void OpenPresentItemWindow()
    {
        // Clears the choice of an earlier present, so that -1 means that nothing has been chosen
        // this time.
        mGiftItemId = -1;
        // Runs when the player leaves the list. EndEvent registers the conversation's next state,
        // so ProcessOpenPresentUI, which checks for that first, doesn't end the talk a second
        // time.
        mPresentItemWindowManager.SetCloseFunc(() =>
        {
            Camera.Main?.Get<EventCameraController>()?.ResetMyTownCamera(EventCameraController.CURVE.EASE_INOUT);
            EndEvent();
        });
        mPresentItemWindowManager.SetStatePresentSelect();
        mStateManager.SetNextState(TALK_STATE.OPEN_PRESENT_UI);
    }

    /// <summary>What a villager may give back for an ordinary present: three things of a kind that it likes to give.</summary>
    internal static ReturnGiftInfo[] ReturnGiftsOf(
        in CCharacterReturnGiftData.SCharacterReturnGiftData gifts, in CItemTreasureTradeData.SItemTreasureTradeData worth)
    {
        // One entry for each kind that the villager gives, as three pairs of item and number. The
        // tables hold these as separate columns, hence the long calls below.
        var kinds = new List<(int, int, int, int, int, int)>();
        Add(gifts.mWood, worth.mWoodReturnItemId1, worth.mWoodReturnNum1, worth.mWoodReturnItemId2, worth.mWoodReturnNum2,
            worth.mWoodReturnItemId3, worth.mWoodReturnNum3);
        Add(gifts.mStone, worth.mStoneReturnItemId1, worth.mStoneReturnNum1, worth.mStoneReturnItemId2, worth.mStoneReturnNum2,
            worth.mStoneReturnItemId3, worth.mStoneReturnNum3);
        Add(gifts.mFloat, worth.mFloatReturnItemId1, worth.mFloatReturnNum1, worth.mFloatReturnItemId2, worth.mFloatReturnNum2,
            worth.mFloatReturnItemId3, worth.mFloatReturnNum3);
        Add(gifts.mVegetable, worth.mVegetableReturnItemId1, worth.mVegetableReturnNum1, worth.mVegetableReturnItemId2,
            worth.mVegetableReturnNum2, worth.mVegetableReturnItemId3, worth.mVegetableReturnNum3);
        Add(gifts.mBud, worth.mWeblioReturnItemId1, worth.mWeblioReturnNum1, worth.mWeblioReturnItemId2, worth.mWeblioReturnNum2,
            worth.mWeblioReturnItemId3, worth.mWeblioReturnNum3);
        Add(gifts.mSeed, worth.mSeedReturnItemId1, worth.mSeedReturnNum1, worth.mSeedReturnItemId2, worth.mSeedReturnNum2,
            worth.mSeedReturnItemId3, worth.mSeedReturnNum3);
        Add(gifts.mPotato, worth.mPotatoReturnItemId1, worth.mPotatoReturnNum1, worth.mPotatoReturnItemId2, worth.mPotatoReturnNum2,
            worth.mPotatoReturnItemId3, worth.mPotatoReturnNum3);
        Add(gifts.mJewel, worth.mJewelReturnItemId1, worth.mJewelReturnNum1, worth.mJewelReturnItemId2, worth.mJewelReturnNum2,
            worth.mJewelReturnItemId3, worth.mJewelReturnNum3);
        Add(gifts.mSeafood, worth.mSeafoodReturnItemId1, worth.mSeafoodReturnNum1, worth.mSeafoodReturnItemId2,
            worth.mSeafoodReturnNum2, worth.mSeafoodReturnItemId3, worth.mSeafoodReturnNum3);
        Add(gifts.mMeat, worth.mMeatReturnItemId1, worth.mMeatReturnNum1, worth.mMeatReturnItemId2, worth.mMeatReturnNum2,
            worth.mMeatReturnItemId3, worth.mMeatReturnNum3);
        // A villager without any kind gives nothing back; GiveBack takes the empty array and goes
        // straight to the talk.
        if (kinds.Count == 0) return [];
        var (item1, num1, item2, num2, item3, num3) = kinds[Dice.Range(0, kinds.Count)];
        // The present's worth sets the items and base numbers, while the villager sets the
        // multipliers and chances. With a base number of 3 and a multiplier of 2, the entry offers
        // 6.
        return
        [
            new(item1, gifts.mGiftNumRate1 * num1, gifts.mGiftItemRate1),
            new(item2, gifts.mGiftNumRate2 * num2, gifts.mGiftItemRate2),
            new(item3, gifts.mGiftNumRate3 * num3, gifts.mGiftItemRate3),
        ];

        void Add(bool isGiven, int a, int numA, int b, int numB, int c, int numC)
        {
            if (isGiven) kinds.Add((a, numA, b, numB, c, numC));
        }
    }

    /// <summary>The first talk of the day makes friends; on another day the villager takes a present again.</summary>
    private void CheckLovelityTime()
    {
        // The day is begun before mIsTalk is read, because the flag is to be judged for today and
        // not for the day of the last talk.
        var love = Player.GetLoveParam(mSelectedCharacterId);
        love.BeginDay(Today);
        bool isFirst = !love.mIsTalk;
        if (isFirst)
        {
            love.mIsTalk = true;
            love.mLastTalkTime = Today;
        }
        // Stored before IncreaseExp, which changes the player's data by the villager's id; storing
        // this earlier reading afterwards could undo the new points.
        Player.SetLoveParam(mSelectedCharacterId, love);
        if (isFirst)
        {
            Villager.SetIsLovelity(true);
            IncreaseExp(ID_LOVELITY_TALK);
        }
        // Leaves CONNECTING, so that the script prepared by OpenCommonTalkWindow begins to be
        // stepped.
        mStateManager.SetNextState(TALK_STATE.MESSAGEREAD);
    }

    /// <summary>
    /// Adds the points that the table names for a behaviour. The first level-up of a conversation
    /// sets the flag and the level to show; later ones leave both as they are, so one celebration
    /// follows.
    /// </summary>
    private void IncreaseExp(CCharacterLovelityBehaviorData.LOVELITY_BEHAVIOR_ID behaviour)
    {
        int value = CCharacterLovelityBehaviorData.GetData((int)behaviour).mLovelityValue;
        bool isLevelUp = Player.IncreaseLoveExp(mSelectedCharacterId, value);
        if (mIsLovelityLevelUp || !isLevelUp) return;
        mIsLovelityLevelUp = true;
        mPostLovelityLevel = Player.GetLoveParam(mSelectedCharacterId).mListLevelUp[0];
    }

    /// <summary>
    /// Polled while the present window is open. It waits until that window's manager rests, which
    /// after a gift happens when the server has taken the item. A chosen item leads to the present
    /// talk; -1 here means that the windows closed without a choice, and the villager is let go.
    /// </summary>
    private void ProcessOpenPresentUI()
    {
        if (mStateManager.IsRegistNextState() || !mPresentItemWindowManager.IsWait()) return;
        mGiftItemId = mPresentItemWindowManager.GetSelectedItemId();
        if (mGiftItemId != -1)
        {
            SetStateLoading(EVENT_TYPE.LOVELITY_PRESENT);
            return;
        }
        ReleaseVillager(Villager);
        SetStateWait();
        mIsUpdate = false;
    }

    /// <summary>
    /// Waits in CONNECTING for the server, whose answer runs DecideGiftItem; the script starts at
    /// the end of that chain.
    /// </summary>
    private void OpenPresentItemTalkWindow()
    {
        mStateManager.SetNextState(TALK_STATE.CONNECTING);
        Player.NetworkRequestHello(DecideGiftItem);
    }

    /// <summary>Finds out how glad the villager is, and what it gives back.</summary>
    private void DecideGiftItem()
    {
        // The present is noted and stored before Rejoice adds points to the same villager's data.
        var love = Player.GetLoveParam(mSelectedCharacterId);
        love.Present(Today);
        Player.SetLoveParam(mSelectedCharacterId, love);

        var gifts = CCharacterReturnGiftData.GetData(VillagerData.mCharacterReturnGiftId);
        // The cases are tried in order and the first one wins: on a birthday even the favourite
        // item counts as a birthday present, and an item's rank matters just when neither case
        // applies.
        if (IsBirthday())
        {
            Rejoice(ID_LOVELITY_GIFT_BIRTHDAY, COMMON_SE_LOVERITY_UP_02);
            // A single choice at 100 percent, so that the birthday gift goes through the same path
            // as the drawn ones.
            GiveBack([new(gifts.mbirthdayReturnItem, gifts.mbirthdayReturnItemNum, 100)]);
            return;
        }
        if (mGiftItemId == gifts.mFavoriteItemId)
        {
            Rejoice(ID_LOVELITY_GIFT_FAVORITE, COMMON_SE_LOVERITY_UP_02);
            GiveBack(
            [
                new(gifts.mFavoriteReturnItemId1, gifts.mReturnItemNum1, gifts.mFavoriteReturnRate1),
                new(gifts.mFavoriteReturnItemId2, gifts.mReturnItemNum2, gifts.mFavoriteReturnRate2),
                new(gifts.mFavoriteReturnItemId3, gifts.mReturnItemNum3, gifts.mFavoriteReturnRate3),
            ]);
            return;
        }
        var gift = CItemData.GetData(mGiftItemId);
        // Rank 2 is treated as A, 1 as B and any other value as C. A shares its sound with
        // birthdays and favourites.
        if (gift.mItemRankId == 2) Rejoice(ID_LOVELITY_GIFT_RANK_A, COMMON_SE_LOVERITY_UP_02);
        else Rejoice(gift.mItemRankId == 1 ? ID_LOVELITY_GIFT_RANK_B : ID_LOVELITY_GIFT_RANK_C, COMMON_SE_LOVERITY_UP_01);
        GiveBack(ReturnGiftsOf(gifts, CItemTreasureTradeData.GetData(gift.mItemTreasureTradeId)));
    }

    /// <summary>
    /// The birthday is stored as month times 100 plus day: 1225 gives month 12 and day 25. A value
    /// of 0 or less, or a villager without a profile, has no birthday.
    /// </summary>
    private bool IsBirthday()
    {
        if (VillagerData.mCharacterPlofileId < 0) return false;
        int birthday = CCharacterPlofileText.GetData(VillagerData.mCharacterPlofileId).mBirthday;
        var today = Today.ToDateTimeYyyyMmDd();
        return birthday > 0 && today.Month == birthday / 100 && today.Day == birthday % 100;
    }

    /// <summary>
    /// Keeps the behaviour for GetLovelityBehaviorId, then plays the sound and adds the points.
    /// </summary>
    private void Rejoice(CCharacterLovelityBehaviorData.LOVELITY_BEHAVIOR_ID behaviour, COMMON_SOUND_ENUM sound)
    {
        mLovelityBehaviorId = (int)behaviour;
        SoundManager.PlaySE(sound);
        IncreaseExp(behaviour);
    }

    /// <summary>
    /// Draws one entry by its chance and has the server add it. The talk starts in the answer, when
    /// the item and number are set and the player has been given them.
    /// </summary>
    private void GiveBack(ReturnGiftInfo[] choice)
    {
        if (choice.Length == 0)
        {
            StartPresentTalk();
            return;
        }
        (mReturnGiftItemId, mReturnGiftNum, _) = choice.GetByProbability(Array.ConvertAll(choice, static c => c.mProbability));
        Player.NetworkRequestAddUserItems([new() { item_id = mReturnGiftItemId, num = mReturnGiftNum }], StartPresentTalk);
    }

    /// <summary>
    /// Both ways through GiveBack end here. It lifts the hold on saving that
    /// PresentItemWindowManager.PresentItem placed before the item was consumed; without this call
    /// saving would stay held.
    /// </summary>
    private void StartPresentTalk()
    {
        Player.ResumeSaving();
        Villager.SetHeartEmotion();
        StartScript();
    }

    /// <summary>Gives what comes with the first level that is still to be celebrated, which then is.</summary>
    private void RewardFriendship(TownCharacterController villager)
    {
        // Stops when no level is waiting, whether the list is empty or null.
        if (Player.GetLoveParam(mSelectedCharacterId).mListLevelUp is not [int level, ..]) return;
        // A level without a table entry gets -1 for both rewards: nothing is given, yet the level
        // still counts as celebrated.
        var reward = CCharacterLovelityRewardData.Find(mSelectedCharacterId, level) ?? new() { mRewardItem = -1, mRewardLayout = -1 };
        // An item takes precedence, and a layout object is then not looked at. The level leaves
        // the list when the server has answered. ReleaseVillager may have made its check before
        // that, so the check is repeated here.
        if (reward.mRewardItem >= 0)
        {
            Player.NetworkRequestAddUserItems([new() { item_id = reward.mRewardItem, num = reward.mRewardNum }], () =>
            {
                Celebrated();
                villager.CheckLovelityLevelUp();
            });
            return;
        }
        if (reward.mRewardLayout >= 0) Player.AddLayoutObject(reward.mRewardLayout, 0, reward.mRewardNum);
        Celebrated();

        void Celebrated()
        {
            // Uses the villager's own id and not the selected one, which may belong to somebody
            // else by the time the server answers.
            var love = Player.GetLoveParam(villager.mCharacterId);
            // Removes the level read at the top, so that the next one in the list comes first.
            love.mListLevelUp.RemoveAt(0);
            Player.SetLoveParam(villager.mCharacterId, love);
        }
    }
}
