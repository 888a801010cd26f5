/*
 * Checks how tags in messages are replaced by names, articles, plurals and counts, how unknown
 * names are masked, and how a font size is found for a long name. The constructor fills the tables
 * with a few rows that refer to each other by number, and the tests then choose a request or quest
 * on the player before they convert a text. A tag that can't be filled is expected to stay in the
 * text as it was written. Tables, player and language are shared state, so tests that need more
 * rows add them themselves.
 */
namespace Quorel.Tests.Game;

/// <summary>Messages with tags, and texts that are made to fit.</summary>
public sealed class TextTests : PlayerTest
{
    public TextTests()
    {
        SceneObject.Create("PlayerData").Add<PlayerDataManager>().mPlayerData = Player.mPlayerData;
        // The name looks like a tag on purpose: if replaced text were read again, [player] would
        // end as the town's name.
        Player.mPlayerData.mPlayerCharacterName = "[town]";
        Player.mPlayerData.mPlayerTownName = "パンのおか";
        string[] words =
        [
            "player", "town", "character", "item", "map", "building", "egg", "land", "an", "target_item", "target_character",
            "target_building", "target_monster", "target_count", "follower", "quest_reward", "quest_count", "wanted_item", "wanted_thing",
            "wanted_colour", "wanted_items", "wanted_things", "wanted_count", "request_reward", "request_count", "gift", "return_gift",
            "return_count", "friendship",
        ];
        // A word's place in the list becomes its tag number, so a word put in between would shift
        // the numbers of those behind it.
        Rows([.. words.Select(static (word, i) =>
            new CMessageTextTagEnum.SMessageTextTagEnum { mID_MESSAGETEXT_TAG = i, mSearchWord = word })]);
        // Items 3, 4 and 5 get the name numbers 30, 40 and 50, which lead to Egg, Bun and Tamsy's
        // pot below.
        Rows([.. Enumerable.Range(3, 3).Select(static id => new CItemData.SItemData { mITEM_ID = id, mItemNameId = id * 10 })]);
        Rows(
            new CItemNameText.SItemNameText { mITEM_NAME_ID = 30, mArticle = "an", mItemName = "Egg", mPlural = "Eggs" },
            new CItemNameText.SItemNameText { mITEM_NAME_ID = 40, mArticle = "a", mItemName = "Bun", mPlural = "Buns" },
            new CItemNameText.SItemNameText { mITEM_NAME_ID = 50, mItemName = "Tamsy's pot" });
        // The number in [building,7] is matched with the category, not with the building's own
        // number 1.
        Rows(new CTownBuildingData.STownBuildingData { mBUILDING_ID = 1, mBuildingCategory = 7, mBuildingNameId = 30 });
        Rows(new CTownBuildingNameText.STownBuildingNameText { mTOWN_BUILDING_NAME_ID = 30, mBuildingName = "shrine" });
        Rows(new CRequestData.SRequestData
        {
            mREQUEST_ID = 5, mNeedItemId = 3, mNeedNum = 2, mRewardItemId = -1, mRewardLayoutObjId = -1,
            mRewardNum = 9
        });
        Rows(new CQuestData.SQuestData
        {
            mQUEST_ID = 8, mEventId = 80, mReward01ItemId = 4, mReward01Num = 6, mReward02ItemId = -1,
            mReward02LayoutObjectID = -1
        });
        // Event steps lie two levels deep, first by event and then by step, so they are put into
        // the store by hand. Only step 2 exists.
        var steps = new CQuestEventData.CQUEST_EVENT_ID { Key = 80 };
        steps.Records.Add(2, new CQuestEventData.SQuestEventData { mTargetItem = 4, mTargetNum = 12 });
        TableStore.Of(typeof(CQuestEventData.SQuestEventData)).Rows.Add(80, steps);
    }

    public override void Dispose()
    {
        // The event steps and the language are static and would otherwise reach into the next
        // test.
        CQuestEventData.Clear();
        GameMain.LANGUAGE = BinaryDataSetter.LANGUAGE_TYPE.JP;
        base.Dispose();
    }

    [Theory]
    [InlineData("なにもない [ものは] ない]", "なにもない [ものは] ない]")]
    [InlineData("[town]の[player]", "パンのおかの[town]")] // what was put in is not read again
    [InlineData("[[town]] and [town", "[パンのおか] and [town")]
    [InlineData("3 times [item,4]", "3 times bun")]
    [InlineData("[item,4]? Yes: [item,4]! “[item,4]”, no [item,5].", "Bun? Yes: bun! “Bun”, no Tamsy's pot.")]
    [InlineData("[building,7], [building,8]", "shrine, [building,8]")]
    [InlineData("[item], [town,3], [item,99999999999], [item,３]", "[item], [town,3], [item,99999999999], [item,３]")]
    [InlineData("[gift]", "[gift]")]
    [Provokes("lacks its number", "takes no number")]
    public void TagsBecomeNames(string text, string expected) => Assert.Equal(expected, UIManager.ConvertTagText(text));

    /// <summary>
    /// The name has eight letters and the exclamation mark is the ninth. Were the name taken as
    /// markup, only one letter would be left; the &lt;b&gt; around it is markup and isn't counted.
    /// </summary>
    [Fact]
    public void ANameIsNeverReadAsMarkup()
    {
        Player.mPlayerData.mPlayerCharacterName = "<size=2>";
        var text = SceneObject.Create("Message").Add<Text>();
        text.Value = UIManager.ConvertTagText("<b>[player]</b>!")!;
        Assert.Equal("<size=2>!".Length, text.LetterCount);
    }

    [Fact]
    public void ARequestFillsItsTagsWithArticlesAndPlurals()
    {
        // Request 5 wants two of item 3, so [an] before the single form gives "an". Before the
        // plural it stays as it is, and so does the reward, whose item is -1 although its number
        // is 9.
        Player.mPlayerData.mRequestEventParam.mRequestId = 5;
        Assert.Equal("Bring an egg! [wanted_count] or 2 eggs?".Replace("[wanted_count]", "2"),
            UIManager.ConvertTagText("Bring [an] [wanted_item]! [wanted_count] or [wanted_count] [wanted_items]?"));
        Assert.Equal("[an] eggs for 9 [request_reward]",
            UIManager.ConvertTagText("[an] [wanted_items] for [request_count] [request_reward]"));
    }

    [Fact]
    [Provokes("asks for step 3", "指定した報酬番号")]
    public void AQuestFillsItsTagsFromItsPresentEvent()
    {
        // Quest 8 leads to event 80. Twelve targets make the plural "buns", whereas the reward
        // keeps its single form even with a count of 6.
        Player.mPlayerData.mEventParam.mQuestId = 8;
        Assert.Equal("12 × buns → 6 × bun",
            UIManager.ConvertTagText("[target_count,2] × [target_item,2] → [quest_count,1] × [quest_reward,1]"));
        // Each of these fails differently: the event has no step 3, reward 2 has -1 for its item,
        // and a reward 3 isn't known at all.
        Assert.Equal("[target_item,3] [quest_reward,2] [quest_reward,3]",
            UIManager.ConvertTagText("[target_item,3] [quest_reward,2] [quest_reward,3]"));
        Assert.Equal("Error:指定した報酬番号がエクセルにない番号です", Errors[^1]);
    }

    [Fact]
    public void PresentsAndMissionsBringTheirOwnValues()
    {
        const string Talk = "[player], [an] [return_gift] for [an] [gift]: [return_count]";
        Assert.Equal(Talk, UIManager.ConvertReturnGiftText(Talk, -1, -1, -1));
        // The arguments are the gift, the return gift and its count. A count of 2 turns [an] into
        // "some" and egg into its plural, while the single gift gets "a". [player] isn't touched
        // by this conversion.
        Assert.Equal("[player], some eggs for a bun: 2", UIManager.ConvertReturnGiftText(Talk, 4, 3, 2));
        Assert.Equal("[land]", UIManager.ConvertLandText("[land]", -1));

        var mission = new CFieldMissionData.SFieldMissionData
        {
            mNumber = 0, mItemId = 4, mCharacterId = -1, mSpiritId = -1,
            mMonsterId = -1, mElement = -1, mAddStatus = -1
        };
        // A number of 0 leaves [0] standing and the item in its single form; the 2 set below fills
        // it in and gives "Buns".
        Assert.Equal("[0] Bun, Bun, [MONSTER]", UIManager.ConvertMissionText(mission, "[0] [ITEM], [ITEM], [MONSTER]"));
        Rows(new CMonsterData.SMonsterData { mMONSTER_ID = 6, mMonsterNameId = 60 });
        Rows(new CMonsterNameText.SMonsterNameText { mMONSTER_NAME_ID = 60, mMonsterName = "ゆびぬき騎士" });
        (mission.mNumber, mission.mMonsterId) = (2, 6);
        Assert.Equal("Find: Buns ×2, ゆびぬき騎士 ×2", UIManager.ConvertMissionText(mission, "Find: [ITEM] ×[0], [MONSTER] ×[0]"));
    }

    [Fact]
    public void UnknownNamesAreMasked()
    {
        // Without row 1010 there is no mark to mask with, and the name comes back unchanged.
        Assert.Equal("なまえ", UIManager.ConvertTextQuestionMark("なまえ"));
        Rows(new CCommonUiText.SCommonUiText { mCOMMON_UI_TEXT = 1010, mText = "？" });
        Assert.Equal(("？？？", ""), (UIManager.ConvertTextQuestionMark("なまえ"), UIManager.ConvertTextQuestionMark("")));
        GameMain.LANGUAGE = BinaryDataSetter.LANGUAGE_TYPE.EN;
        // In Japanese each letter gives one mark; here three letters give five narrow ones, so the
        // length of the name isn't shown.
        Assert.Equal("?????", UIManager.ConvertTextQuestionMark("egg"));
    }

    [Theory]
    [InlineData("ab", 30, 22, 22)]
    [InlineData("ab", 15, 22, 11)]
    [InlineData("ab", 14.9f, 22, 10)]
    [InlineData("ab", 1, 22, 0)]
    [InlineData("a?", 99, 22, 0)]
    [InlineData("", 99, 22, 0)]
    [InlineData("ab", 29, 1, 0)]
    public void ALongNameGetsTheLargestSizeThatFits(string text, float width, int size, int expected)
    {
        // At full size "ab" needs 10 + 20 = 30 per unit of size 22, so a width of 15 gives 22 * 15
        // / 30 = 11, and 14.9 gives 10.93, cut to 10. The second "a" with 99 must lose to the
        // first, and the row without a letter must do no harm. An unknown letter, an empty text or
        // a size below 1 gives 0 and false.
        Rows(Letter(1, "a", 10), Letter(2, "b", 20), Letter(3, "a", 99), Letter(4, null, 5));
        var checker = new LetterSizeChecker();
        checker.Initialize();
        Assert.Equal(expected > 0, checker.FontSizeDown(text, width, size, out int found));
        Assert.Equal(expected, found);
    }

    private static CLetterSizeData.SLetterSizeData Letter(int id, string? letter, float length) =>
        new() { mLETTER_ID = id, mLetter = letter, mLength = length };
}
