/*
 * Checks which remark the dice game picks, for a place in the ranking and for what happens in
 * play. The tests write their own rows, in which each group or condition has one message at a rate
 * of 100, so chance plays no part. Each message is the name of its enum value, so the text that
 * comes out tells which row was chosen.
 */
using static Quorel.CFieldMinigame01MessageText;
using static Quorel.CFieldMinigame01RankEnum;
using static Quorel.CFieldMinigame01RankMessageText;
using static Quorel.CFieldMinigame01RemarkConditionEnum;
using static Quorel.CFieldMinigame01RemarkConditionEnum.FIELD_MINIGAME01_REMARK_CONDITION;

namespace Quorel.Tests.Game;

/// <summary>What is said during the dice game and about its end.</summary>
public sealed class DiceGameTests : PlayerTest
{
    /// <summary>Places begin as the game's own table has them; each group says its own name.</summary>
    private void TableOfRanks()
    {
        // A group reaches up to the start of the next: place 10 still belongs to the one that
        // begins at 4, and 11 opens another. Likewise 1000 falls to the group from 501 on.
        int[] starts = [0, 1, 2, 3, 4, 11, 51, 101, 501, 1001];
        for (int group = 0; group < starts.Length; group++)
        {
            // Message ids run one ahead of the groups, and -1 leaves the other three choices
            // empty.
            Rows(new SFieldMinigame01RankEnum
            {
                mMINIGAME01_RANK_GROUP = group, mSTART_RANK = starts[group],
                mMinigame01RankMessageId1 = group + 1, mTextRate1 = 100,
                mMinigame01RankMessageId2 = -1, mMinigame01RankMessageId3 = -1, mMinigame01RankMessageId4 = -1,
            });
            Rows(new SFieldMinigame01RankMessageText
            {
                mMINIGAME01_RANK_MESSAGE_ID = group + 1, mMinigame01RankMessage = ((MINIGAME01_RANK_GROUP)group).ToString(),
            });
        }
    }

    [Theory]
    [InlineData(1, "RANK_TOP_1")]
    [InlineData(3, "RANK_TOP_3")]
    [InlineData(10, "RANK_GROUP_01")]
    [InlineData(11, "RANK_GROUP_02")]
    [InlineData(1000, "RANK_GROUP_05")]
    [InlineData(1001, "RANK_GROUP_06")]
    public void EveryPlaceHasItsRemark(int rank, string expected)
    {
        TableOfRanks();

        Assert.Equal((expected, expected), (MinigameRank.GetCommentText(rank), MinigameRank.RemarkOn(rank, isRecord: true)));
        // Without a new record the place doesn't matter, and the same remark comes for each.
        Assert.Equal("HIGH_SCORE_NOT_UPDATE", MinigameRank.RemarkOn(rank, isRecord: false));
    }

    [Fact]
    public void WhoeverHasNoPlaceCountsAsLast()
    {
        TableOfRanks();

        // Place 0 would fit the group that starts at 0, but it must get the remark of those from
        // 1001 on.
        Assert.Equal("RANK_GROUP_06", MinigameRank.GetCommentText(0));
    }

    [Fact]
    public void TheGuideSaysTheMostUrgentFirstAndNothingThatIsOver()
    {
        // The smaller number is the more urgent: TURN_UPDATE comes before all others, although it
        // is added last.
        foreach (var (condition, priority) in new[] { (START, 5), (MONSTER_SIGN, 3), (DICE_APPEARANCE, 3), (TURN_UPDATE, 1) })
        {
            Rows(new SFieldMinigame01RemarkConditionEnum
            {
                mFIELD_MINIGAME01_REMARK_CONDITION = (int)condition, mPRIORITY = priority,
                mMinigame01MessageId1 = (int)condition, mTextRate1 = 100,
            });
            Rows(new SFieldMinigame01MessageText
            {
                mMINIGAME01_MESSAGE_ID = (int)condition, mMinigame01Message = condition.ToString(),
            });
        }
        // The guide is handed no text field, so it has to find this one through the names in the
        // tree. The tree must therefore stand before Initialize.
        var root = SceneObject.Create("Guide");
        var talk = SceneObject.Create("Talk", SceneObject.Create("Controller", root));
        talk.Add<UIAnimator>();
        var text = SceneObject.Create("Text_Talk", SceneObject.Create("Sprite_Base_Talk", talk)).Add<Text>();
        var guide = root.Add<UIFieldSpeachMinigame01Controller>();
        guide.Initialize();

        foreach (var condition in new[] { START, MONSTER_SIGN, DICE_APPEARANCE, MONSTER_SIGN, TURN_UPDATE })
            guide.AddTask(condition);
        // Takes out one of two conditions with the same priority; the two MONSTER_SIGN entries
        // must stay.
        guide.RemoveTask(DICE_APPEARANCE);
        var said = new List<string>();
        // Four tasks are left for five rounds. The last Play finds none, and the text stays at
        // START.
        for (int turn = 0; turn < 5; turn++)
        {
            guide.Play();
            said.Add(text.Value);
        }

        Assert.Equal(["TURN_UPDATE", "MONSTER_SIGN", "MONSTER_SIGN", "START", "START"], said);
    }
}
