/*
 * Plays whole conversations with villagers in a running game and checks what they leave in the
 * player's record. A test usually calls Own to fill the bag, then Greet, which ends with the talk
 * still open and its buttons shown. From there Give hands over a present, or the test taps the
 * wish and calls ReadOn to bring the talk to its end. Town, Talk, Villager and Love are looked up
 * at each use, so they show the state after the last step.
 */
using static Quorel.CCharacterLovelityBehaviorData;
using static Quorel.CQuestEnum;

namespace Quorel.Tests.Game;

/// <summary>What comes of talking with a villager: friendship, presents and wishes.</summary>
public sealed class ConversationTests : IDisposable
{
    private const int Tamsy = 101, Wish = 1, Favourite = 7002, Trifle = 7001, Treasure = 7003;

    private readonly CarpenterGame game = new();

    public ConversationTests()
    {
        // Else she would rather talk of her quests.
        foreach (var quest in CQuestData.mQuestDataStructDic.Keys) Player.SetQuestStatusById(quest, QUEST_STATUS.QUEST_DISABLE);
    }

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    private static MyTownManager Town => Scene.Find("MyTownManager")!.Get<MyTownManager>()!;

    private static CommonTalkEventManager Talk => Town.GetCommonTalkEventManager();

    private static TownCharacterController Villager => Find(Tamsy);

    private static int Love => Player.GetLoveParam(Tamsy).mExp;

    public void Dispose() => game.Dispose();

    [Fact]
    public void ATalkAndAPresentCountOnceADay()
    {
        Own(Trifle, 2);
        Greet();
        // The first talk has already counted when the buttons appear, and it brings exactly the
        // value that the table has for talking.
        Assert.Equal(CCharacterLovelityBehaviorData.GetData((int)LOVELITY_BEHAVIOR_ID.ID_LOVELITY_TALK).mLovelityValue, Love);
        Give();
        Assert.Equal((1, (int)LOVELITY_BEHAVIOR_ID.ID_LOVELITY_GIFT_RANK_C),
            (Player.GetItemParamById(Trifle).mCount, Talk.GetLovelityBehaviorId()));

        int love = Love;
        Greet();
        // The second talk of the day still opens, but its present button is disabled and no
        // affection is added.
        Assert.False(Playing.FindShown("Button_Present")!.Get<Button>()!.Interactable);
        ReadOn();
        Assert.Equal(love, Love);

        var record = Player.GetLoveParam(Tamsy);
        // Moving both dates back makes it a new day for her. The talk that follows counts again
        // but gives no present, so one is still allowed for the treasure below.
        record.mLastTalkTime = record.mLastPresentTime = "20010101";
        Player.SetLoveParam(Tamsy, record);
        Greet();
        Assert.NotEqual(love, Love);
        ReadOn();
        // The last trifle goes first, because Give picks nothing and relies on a bag with one kind
        // of present.
        Player.NetworkRequestConsumeUserItems([new() { item_id = Trifle, num = 1 }], null);
        Own(Treasure, 1);
        Greet();
        Give();
        Assert.Equal((int)LOVELITY_BEHAVIOR_ID.ID_LOVELITY_GIFT_RANK_A, Talk.GetLovelityBehaviorId());
    }

    [Fact]
    public void AQuestComesBeforeSmallTalk()
    {
        Player.SetQuestStatusById(101, QUEST_STATUS.QUEST_ENABLE);
        // Greet would fail here: it waits for the present button, while the touch leads straight
        // into the scene of the quest.
        Town.TouchTownObject(Villager.Get<Collider>()!);
        game.Play("wait scene EVENT 10");
    }

    /// <summary>A play of the quest that is next begins at another place, so that there is time for small talk.</summary>
    [Fact]
    public void WhoGaveAQuestShowsItUntilItIsComplete()
    {
        const int Shrine = 300401, ToTheFarm = 30;
        // The quest is achieved but not complete, and in that state its button in the talk must
        // still open the quest's page.
        Player.SetQuestStatusById(Shrine, QUEST_STATUS.QUEST_ACHIEVED);
        Player.SetQuestProgressById(Shrine, ToTheFarm);
        Greet();
        game.Play("tap Button_Confirmation  wait 1  expect object UI_Quest_Status");
    }

    [Theory]
    [InlineData(false, false, LOVELITY_BEHAVIOR_ID.ID_LOVELITY_GIFT_RANK_B)]
    [InlineData(false, true, LOVELITY_BEHAVIOR_ID.ID_LOVELITY_GIFT_FAVORITE)]
    [InlineData(true, true, LOVELITY_BEHAVIOR_ID.ID_LOVELITY_GIFT_BIRTHDAY)]
    public void ABirthdayCountsForMoreThanAFavourite(bool isBirthday, bool isFavourite, LOVELITY_BEHAVIOR_ID joy)
    {
        int gifts = CCharacterData.GetData(Tamsy).mCharacterReturnGiftId;
        // The rows are replaced by changed copies in the table store, since the tables decide how
        // a present is received. Without a favourite the same item counts as rank B.
        TableStore.Of(typeof(CCharacterReturnGiftData.SCharacterReturnGiftData)).Rows[gifts] =
            CCharacterReturnGiftData.GetData(gifts) with { mFavoriteItemId = isFavourite ? Favourite : -1 };
        var today = ServerInfoManager.Instance.last_server_game_date!.ToDateTimeYyyyMmDd();
        int profile = CCharacterData.GetData(Tamsy).mCharacterPlofileId;
        // A birthday is month * 100 + day, so 7 March is 307. Adding 1 only has to miss today: 31
        // January gives 132, which is no date but serves as well.
        TableStore.Of(typeof(CCharacterPlofileText.SCharacterPlofileText)).Rows[profile] =
            CCharacterPlofileText.GetData(profile) with { mBirthday = today.Month * 100 + today.Day + (isBirthday ? 0 : 1) };
        Own(Favourite, 1);
        Greet();
        Give();
        Assert.Equal((int)joy, Talk.GetLovelityBehaviorId());
        // What she gives in return has to be in the bag by now, at least in the number announced.
        Assert.True(Player.GetItemParamById(Talk.GetReturnGiftItemId()).mCount >= Talk.GetReturnGiftItemNum());
    }

    /// <summary>The first level brings an item, the second furniture.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void AFulfilledWishLosesItsMarkEvenWhenTheFriendshipGrowsInTheSameTalk(int level)
    {
        var wish = CRequestData.GetData(Wish);
        Own(wish.mNeedItemId, wish.mNeedNum);
        // She is one point short of the next level, so the first affection gained in this talk
        // raises it while the wish is being settled.
        Player.SetLoveParam(Tamsy, Player.GetLoveParam(Tamsy) with
        {
            mLevel = level,
            mExp = CCharacterLovelityData.GetData(level).mLovelityNeedExp - 1,
        });
        var gift = CCharacterLovelityRewardData.Find(Tamsy, level + 1)!.Value;
        // Counted before the talk, so that the gift can be told from what the player already had.
        int owned = CountGifts();
        Assert.True(Villager.mIsRequest);
        Greet();
        game.Host.Tap("Button_Wish");
        ReadOn();
        Assert.Equal(QUEST_STATUS.QUEST_COMPLETE, Player.GetRequestParam(Wish).mStatus);
        Assert.Equal(0, Player.GetItemParamById(wish.mNeedItemId).mCount);
        Assert.False(Villager.mIsRequest);
        // The new level of friendship brings its gift once.
        Assert.Equal(owned + gift.mRewardNum, CountGifts());
        Assert.Empty(Player.GetLoveParam(Tamsy).mListLevelUp);

        // Of two levels at once each is celebrated, and rewarded, in a talk of its own.
        Player.IncreaseLoveExp(Tamsy,
            Enumerable.Range(level + 1, 2).Sum(static next => CCharacterLovelityData.GetData(next).mLovelityNeedExp));
        Villager.CheckLovelityLevelUp();
        Town.TouchTownObject(Villager.Get<Collider>()!);
        game.Host.Run(1);
        ReadOn();
        // One talk has dealt with the lower level only, and the higher one is still waiting.
        Assert.Equal([level + 3], Player.GetLoveParam(Tamsy).mListLevelUp);

        // A reward is either an item or, when its item id is negative, furniture, and each is
        // counted in its own place.
        int CountGifts() => gift.mRewardItem >= 0
            ? Player.GetItemParamById(gift.mRewardItem).mCount : Player.GetLayoutObjectNumTotal(gift.mRewardLayout);
    }

    [Fact]
    public void AWishIsFulfilledWithAllThatItAsksForOrNotAtAll()
    {
        var wish = CRequestData.GetData(Wish);
        // One piece is missing. The wish has to stay open and the pieces must not be taken.
        Own(wish.mNeedItemId, wish.mNeedNum - 1);
        Greet();
        game.Host.Tap("Button_Wish");
        ReadOn();
        Assert.Equal((QUEST_STATUS.QUEST_RUNNING, wish.mNeedNum - 1),
            (Player.GetRequestParam(Wish).mStatus, Player.GetItemParamById(wish.mNeedItemId).mCount));
    }

    /// <summary>Whoever has no other than in use or in another colour hears why it isn't taken.</summary>
    [Fact]
    public void FurnitureIsGivenAwayOnlyUnusedAndInTheRightColour()
    {
        const int RedPiece = 104;
        var wish = CRequestData.GetData(RedPiece);
        int piece = wish.mNeedLayoutOBJId, red = UIManager.GetFurnitureColorNumber(piece, wish.mLayoutOBJColorCategory);
        Player.SetRequestStatus(RedPiece, QUEST_STATUS.QUEST_RUNNING);
        // False doesn't mean that the wish was fulfilled here: without any such piece no reason is
        // given.
        Assert.False(IsRefused());
        Player.AddLayoutObject(piece, 0, 1);
        Assert.True(IsRefused());
        Player.RemoveLayoutObject(piece, 0, 1);
        Player.AddLayoutObject(piece, red, 1);
        // The only piece of the right colour is now in use, so it is refused like the one of the
        // wrong colour before.
        Player.PlaceLayoutObject(piece, red, 1);
        Assert.True(IsRefused());
        Player.AddLayoutObject(piece, red, 1);
        Assert.False(IsRefused());
        // Of two red pieces one was given away, and the one in the room is left.
        Assert.Equal((QUEST_STATUS.QUEST_COMPLETE, 1), (Player.GetRequestParam(RedPiece).mStatus, Player.GetLayoutObjectNum(piece, red)));

        bool IsRefused()
        {
            // A refusal is recognised by Button_Center, which the talk shows when it explains why
            // a piece isn't taken.
            Greet();
            game.Host.Tap("Button_Wish");
            return ReadOn().Contains("Button_Center");
        }
    }

    /// <summary>The answer lies where the wish does. The first click on it was meant for the talk.</summary>
    [Fact]
    public void WhoClicksOnThroughATalkAnswersItsQuestion()
    {
        var wish = CRequestData.GetData(Wish);
        Own(wish.mNeedItemId, wish.mNeedNum);
        Greet();
        // All clicks go to this one spot, slightly off the middle of the wish button, where the
        // answer to the later question also lies.
        var place = Playing.PlaceOf("Button_Wish") + new Vector2(0, 14);
        var answers = new List<bool>();
        for (int clicks = 0; answers is not [.., true]; clicks++)
        {
            Assert.True(clicks < 10, "Nobody listens.");
            // Whether the question is up must be known before the click, since the click may close
            // it.
            bool isAsked = Playing.FindShown("Button_Left_OK") is not null;
            game.Host.Tap(place.X, place.Y);
            if (isAsked) answers.Add(UIManager.IsClosed(DefineUI.UI_CALL_DEFINITION.DIALOG_WINDOW_01));
            game.Host.Run(0.3f);
        }
        // The first click on the open question leaves it open, and the second one answers it.
        Assert.Equal([false, true], answers);
    }

    /// <summary>Neither a wish that comes before it in the table displaces it, nor works on the house that it needs.</summary>
    [Fact]
    public void AnAcceptedWishStaysUntilItIsFulfilled()
    {
        const int House = 103, Accepted = 105;
        Player.SetRequestStatus(Accepted, QUEST_STATUS.QUEST_RUNNING);
        // Work on the house would keep a new wish from being offered, but this one has already
        // been accepted.
        Player.SetBuildingParam(House, Player.GetBuildingParam(House) with { mIsBuild = true });
        Greet();
        Assert.Equal((Accepted, QUEST_STATUS.QUEST_RUNNING),
            (Player.GetRequestEventParam().mRequestId, Player.GetRequestParam(Accepted).mStatus));
    }

    /// <summary>Who has no house wishes for one, and for nothing else before; a house in work can't be had yet.</summary>
    [Fact]
    public void AVisitorAsksForAFinishedHouseFirst()
    {
        const int Clover = 106, Site = 104;
        var clover = Find(Clover);
        // She wants a house and therefore shows no other wish yet.
        Assert.Equal((true, false), (clover.mIsSettle, clover.mIsRequest));
        // Species -1 means that nobody's people live there. While the work goes on, she still asks
        // to settle but no house can be offered.
        Player.SetBuildingParam(Site, new(2000011, -1) { mIsBuild = true });
        Town.TouchTownObject(clover.Get<Collider>()!);
        game.Host.Run(3);
        Assert.Equal((true, false), (Talk.IsSettle(), Talk.IsRealestate()));
        ReadOn();

        Player.SetBuildingParam(Site, new(2000011, -1));
        Town.TouchTownObject(clover.Get<Collider>()!);
        game.Play($"""
            tap Button_Wish  wait 3  tap UI_Choices/Controller/Button_01
            wait object UI_Carpenter_Map  wait 0.5  tap HomePoint{Site}/UI_Carpenter_Object/Controller/Home
            wait 0.5  tap UI_Window_Dialog_02/Controller/Button_OK  wait 1
            """);
        ReadOn();
        // Once she has a home, the wish for one is gone and her ordinary wish appears in its
        // place.
        Assert.Equal((false, true), (clover.mIsSettle, clover.mIsRequest));
    }

    /// <summary>
    /// Expects the villager to be in the town and fails with a null reference otherwise.
    /// </summary>
    private static TownCharacterController Find(int villager) =>
        Town.GetTownCharacterManager().GetAnchorSceneObject(villager)!.Get<TownCharacterController>()!;

    private void Own(int item, int count)
    {
        Player.NetworkRequestAddUserItems([new() { item_id = item, num = count }], null);
        // The items come through a request to the server, and the pause gives its answer time to
        // arrive.
        game.Host.Run(0.5f);
    }

    private void Greet()
    {
        Town.TouchTownObject(Villager.Get<Collider>()!);
        // Taps carry the greeting on until the present button is shown, each after waiting up to 5
        // seconds. After ten taps in vain the test fails instead of hanging.
        for (int taps = 0; !game.Host.RunUntil(static () => Playing.FindShown("Button_Present") is not null, limit: 5); taps++)
        {
            Assert.True(taps < 10, "The buttons never come.");
            game.Host.Tap(230, 60);
        }
        // The buttons get a moment to settle before the caller taps them.
        game.Host.Run(0.6f);
    }

    /// <summary>Gives the only treasure in the bag.</summary>
    private void Give()
    {
        // Needs an open talk from Greet. The three buttons come one after another: choosing to
        // give, confirming the item, and agreeing in the window. The pauses let the next one
        // appear.
        foreach (string button in (string[])["Button_Present", "Button_Confirmation", "UI_Confirmation/Controller/Button_Buy"])
        {
            game.Host.Tap(button);
            game.Host.Run(1.5f);
        }
        ReadOn();
    }

    /// <summary>Agrees to everything until the conversation is over.</summary>
    /// <returns>The buttons that it took.</returns>
    private HashSet<string> ReadOn()
    {
        var answers = new HashSet<string>();
        // Each round takes about 1.4 seconds, so the limit of 60 allows some 84 seconds. If no
        // talk is running, the result is an empty set.
        for (int taps = 0; Talk.IsUpdate(); taps++)
        {
            Assert.True(taps < 60, "The conversation never ends.");
            string? answer = Array.Find(["Button_Left_OK", "Button_OK", "Button_Center"], static a => Playing.FindShown(a) is not null);
            // A button counts as soon as it is seen, even if it is gone before the tap.
            if (answer is not null) answers.Add(answer);
            game.Host.Run(0.7f);
            // Looks again after the pause, because the button may have vanished meanwhile. If so,
            // or if there was none, a plain tap moves the text on.
            if (answer is not null && Playing.FindShown(answer) is not null) game.Host.Tap(answer);
            else game.Host.Tap(230, 60);
            game.Host.Run(0.7f);
        }
        return answers;
    }
}
