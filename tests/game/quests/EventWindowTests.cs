/*
 * Opens windows directly through the event manager, without playing an event, and checks their
 * texts, their gauges and what they change in the player's data. All tests share one running game
 * and one player, so each makes its own starting state, and Dispose closes the windows that it
 * leaves open. Most tests measure the player first, open a window, tap until a certain object is
 * shown, and then compare. Gains are compared as differences, because earlier tests may already
 * have raised the totals.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineUI.UI_CALL_DEFINITION;

namespace Quorel.Tests.Game;

/// <summary>The windows that plays and conversations open: questions, the cards of quests, presents, and what a wish earns.</summary>
public sealed class EventWindowTests : IClassFixture<ShopsGame>, IDisposable
{
    private const int Tamsy = 101, Quest = 101, Wish = 1;

    private readonly ShopsGame game;
    /// <summary>
    /// The manager sits on an object of the shared scene, so GetOrAdd takes the one that an earlier
    /// test added, if there is one.
    /// </summary>
    private readonly EventUIManager events = Scene.Find("EventUIManager")!.GetOrAdd<EventUIManager>();

    /// <summary>
    /// Runs before each test. The game has to run after LoadResource, so that loading gets time
    /// before a window is opened.
    /// </summary>
    public EventWindowTests(ShopsGame game)
    {
        this.game = game;
        events.LoadResource();
        game.Host.Run(1);
    }

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public void Dispose()
    {
        // The game outlives the test, so a window left open would still lie there in the next one.
        foreach (var window in UIManager.Managers.Keys) UIManager.Close(window);
        game.Host.Run(0.2f);
    }

    [Fact]
    public void WordsAndAQuestionAtOnceCanBothBeDealtWith()
    {
        events.OpenMessageSystemTalkWindow("Before");
        game.Play("wait 2  tap 230,60  wait 1");
        events.OpenMessageSystemTalkWindow("Tea?");
        // The buttons join the message just opened, so the order of these two calls matters.
        // Button_02 then gives the answer 2, and the last tap puts the words away, which leaves no
        // message window.
        events.SetYesNoButton();
        game.Play("wait 2  tap UI_Choices/Controller/Button_02  wait 1  tap 230,60  wait 1");

        Assert.Equal((2, 0), (events.GetChoicesSelectAnswer(), events.CountOpenedMessageTalkWindow()));
    }

    [Fact]
    public void AnOfferIsTakenWithOkAndAReportBearsItsStamp()
    {
        var param = new PlayerEventParameter();
        param.InitializeQuest(Quest, DefineEvent.MODE.REAL, Tamsy, 10, DefineScene.SCENE.NONE);
        Player.SetQuestStatusById(Quest, CQuestEnum.QUEST_STATUS.QUEST_ENABLE);
        // Set to 20 on purpose: the 10 expected after the refusal can then only come from the
        // window, not from what was there before.
        Player.SetQuestProgressById(Quest, 20);
        events.OpenAcceptWindow(param);
        // The label is looked up rather than written out, so the check doesn't depend on the
        // language of the texts.
        game.Play($"""
            wait 1  expect text Button_OK/Text_OK "{UIManager.GetCommonUIText(ID_UI_TEXT_0000004)}"
            """);
        Assert.Null(Stamp());

        game.Play("tap Button_Cancel  wait 1");
        Assert.Equal((CQuestEnum.QUEST_STATUS.QUEST_ENABLE, 10),
            (Player.GetQuestParamById(Quest).mStatus, Player.GetQuestProgressById(Quest)));
        events.OpenAcceptWindow(param);
        game.Play("wait 1  tap Button_OK  wait 1");
        Assert.True(Player.GetQuestParamById(Quest).IsCancelable());
        // An achieved quest can be reported, and only then is the stamp expected; the same place
        // was empty on the offer.
        Player.SetQuestStatusById(Quest, CQuestEnum.QUEST_STATUS.QUEST_ACHIEVED);
        events.OpenResultWindow(param);
        game.Host.Run(1);
        Assert.NotNull(Stamp());
        game.Play("tap Button_Cancel");

        // Null covers a missing object, a missing image and an image that is switched off, so a
        // stamp counts only if it can be seen.
        static Sprite? Stamp() =>
            Playing.FindShown("QuestTitle/Sprite_Stamp")?.Get<Image>() is { Enabled: true } stamp ? stamp.Sprite : null;
    }

    [Fact]
    public void TheCursorReturnsToTheFirstPresentWhenItsOwnIsGone()
    {
        var presents = new PresentItemWindowManager();
        presents.Load();
        presents.Initialize();
        game.Host.Run(0.5f);
        var treasures = Player.GetListItemParamByCategory(CItemCategoryData.ITEM_CATEGORY.TREASURE);
        // The treasure with the highest id serves as one that stands well down the list. The range
        // checked below starts at 2, so a return to 0 is a real move of the cursor.
        var last = treasures.MaxBy(static item => item.mItemId);
        presents.SetStatePresentSelect();
        var list = Scene.Find("UI_ItemList_Common")!.Get<UIPresentItemShoppingController>()!;
        game.Play($"wait 0.5  tap icon{last.mItemId}/Controller/Button  wait 0.2");
        Assert.InRange(list.GetSelectedIndex(), 2, treasures.Count);

        UIManager.Close(PRESENT_ITEM_SHOPPING);
        // The whole count is consumed, so the chosen icon has no item left. The list opens again
        // only from the callback, after the request is done, and must not keep the old index.
        Player.NetworkRequestConsumeUserItems([new() { item_id = last.mItemId, num = last.mCount }], presents.SetStatePresentSelect);
        game.Play("wait 0.5  expect object UI_ItemList_Common");
        Assert.Equal(0, list.GetSelectedIndex());
    }

    [Fact]
    public void TheGaugesOfAWishRestBehindANewLevelAndThenAreHeardAgain()
    {
        using var ears = new Ears();
        Player.AddLoveParam(Tamsy, true);
        var love = Player.GetLoveParam(Tamsy);
        // Leaves friendship one point short of the next level. If 100 are needed and 30 are there,
        // 69 are added and 99 result, so whatever the wish pays brings the new level. The next
        // line does the same for experience.
        Player.IncreaseLoveExp(Tamsy, CCharacterLovelityData.GetData(love.GetLovelityLevel()).mLovelityNeedExp - love.mExp - 1);
        Player.IncreaseExp(CPlayerLevelData.GetData(Player.GetLevel()).mNext - Player.GetExp() - 1);
        // With the tutorial open again, the new level brings an explanation, which has to hold up
        // everything behind it.
        Player.SetTutorialCompleteFlag(CTutorialData.TUTORIAL_TYPE.TUTORIAL_VILLAGER_LOVELITY_01, false);
        events.OpenRequestResultWindow(Wish);

        Assert.True(game.Host.RunUntil(static () => !UIManager.IsClosed(LOVE_LEVEL_UP), 10));
        // The gauge has already been emptied for the new level and must stay so while the window
        // covers it.
        Assert.Equal(0, Playing.FindShown("Gauge/Gauge_Love")!.Get<Image>()!.Fill);
        // The first new level is explained, and nothing goes on behind that.
        TapUntil(static () => !UIManager.IsClosed(DIALOG_WINDOW_02));
        game.Host.Run(3);
        // Three more seconds without a tap must not bring the player's own new level, though it is
        // due as well.
        Assert.True(UIManager.IsClosed(LEVEL_UP));
        game.Play("tap UI_Window_Dialog_02/Controller/Button_Center");
        TapUntil(static () => !UIManager.IsClosed(LEVEL_UP));
        game.Host.Run(0.2f);
        Assert.False(ears.Loops(COMMON_SE_GAUGE_UP));

        // What sounded up to here is dropped, so the single sound expected below belongs to the
        // gauge that goes on after the new level.
        ears.Forget();
        TapUntil(static () => Playing.FindShown("Button_OK/Text_OK") is not null);
        Assert.Equal((1, false), (ears.Heard(COMMON_SE_GAUGE_UP), ears.Loops(COMMON_SE_GAUGE_UP)));
    }

    /// <summary>An item for an item, and furniture in one colour for furniture in another.</summary>
    [Theory]
    [InlineData(4)]
    [InlineData(107)]
    [InlineData(109)]
    public void AWishTakesWhatItNeedsAndPaysWhatItPromises(int id)
    {
        var wish = CRequestData.GetData(id);
        Player.AddLoveParam(wish.mCharacterId, true);
        // A negative id means that no furniture is needed. For furniture the player gets exactly
        // the number wanted; for an item nothing is added here, so the shared player must already
        // hold enough.
        if (wish.mNeedLayoutOBJId >= 0)
        {
            // The table names a colour category, while the player's furniture is kept by colour
            // number. Count translates in the same way, so both look at the same pieces.
            int colour = UIManager.GetFurnitureColorNumber(wish.mNeedLayoutOBJId, wish.mLayoutOBJColorCategory);
            Player.AddLayoutObject(wish.mNeedLayoutOBJId, colour, wish.mNeedNum);
        }
        var before = Fortune();
        events.OpenRequestResultWindow(id);
        TapUntil(static () => Playing.FindShown("Button_OK/Text_OK") is not null);

        // Fortune runs a second time here, after the reward, and is held against the first result.
        // Growth sums over all levels, so a new level on the way doesn't upset the difference.
        Assert.Equal((before.Needed - wish.mNeedNum, before.Reward + wish.mRewardNum, before.Gold + wish.mMoney,
            before.Experience + wish.mExp, before.Friendship + wish.mRewardLovelity), Fortune());

        (int Needed, int Reward, int Gold, int Experience, int Friendship) Fortune() => (
            Count(wish.mNeedItemId, wish.mNeedLayoutOBJId, wish.mLayoutOBJColorCategory),
            Count(wish.mRewardItemId, wish.mRewardLayoutObjId, wish.mRewardLayoutObjColor), Player.GetGold(),
            Growth.Experience, Growth.FriendshipWith(wish.mCharacterId));

        // An id of 0 or more chooses the item; otherwise the furniture is counted, in the one
        // colour that the wish names.
        static int Count(int item, int furniture, int colour) => item >= 0 ? Player.GetItemParamById(item).mCount
            : Player.GetLayoutObjectNum(furniture, UIManager.GetFurnitureColorNumber(furniture, colour));
    }

    [Fact]
    public void AtTheHighestLevelAWishCountsNoExperience()
    {
        var before = Player.GetPlayerData().mLevel;
        // Changes the player that all tests of this class use, so the old level is kept above and
        // put back after the taps.
        Player.GetPlayerData().mLevel = CPlayerLevelData.MaxLevel;
        events.OpenRequestResultWindow(Wish);
        HashSet<string> shown = [];
        TapUntil(() =>
        {
            // The condition is asked again and again while the game runs, so it also serves to
            // collect each different text that the gauge shows on the way.
            if (Playing.FindShown("EXP/Gauge/Text_ExperiencePoint") is { } rest) shown.Add(rest.Get<Text>()!.Value);
            return Playing.FindShown("Button_OK/Text_OK") is not null;
        });
        Player.GetPlayerData().mLevel = before;

        // Single demands exactly one text over the whole run: it fails if none was seen and also
        // if the text changed.
        Assert.DoesNotContain(Assert.Single(shown), char.IsDigit);
    }

    /// <summary>Its only page is seen before the gauge runs.</summary>
    [Fact]
    public void AQuestThatEarnsOnlyFriendshipDoesntGiveTheNewLevelAway()
    {
        const int OnlyFriendship = 113;
        Player.AddLoveParam(Tamsy, true);
        var love = Player.GetLoveParam(Tamsy);
        // One point short of the next level again, so the friendship of this quest is sure to
        // bring it.
        Player.IncreaseLoveExp(Tamsy, CCharacterLovelityData.GetData(love.GetLovelityLevel()).mLovelityNeedExp - love.mExp - 1);
        var param = new PlayerEventParameter();
        param.InitializeQuest(OnlyFriendship, DefineEvent.MODE.REAL, Tamsy, 20, DefineScene.SCENE.NONE);
        events.OpenResultProductionWindow(param);
        TapUntil(static () => Playing.FindShown("UI_Quest_Result/Controller/Reward_02") is not null);

        Assert.Equal(Names.Friendship(love.GetLovelityLevel()), Playing.FindShown("Text_Relation")!.Get<Text>()!.Value);
    }

    private void TapUntil(Func<bool> isThere)
    {
        // Waits first and taps only when the limit of 3 has run out, so a window that comes by
        // itself isn't tapped away. After ten taps in vain the next wait ends in a failure.
        for (int taps = 0; !game.Host.RunUntil(isThere, 3); taps++)
        {
            Assert.True(taps < 10, "It doesn't go on.");
            game.Host.Tap(230, 60);
        }
    }
}
