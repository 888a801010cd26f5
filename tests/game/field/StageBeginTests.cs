/*
 * Prepares the player and the tables, then begins a drawn stage and compares the hero's parameters
 * with what he should have brought. Each test calls Begin itself, because its preparations have to
 * be in place when the board is built. GoOn leads to the next board, where the hero is a new
 * object and has to be fetched again.
 */
using static Quorel.CAddStatusData;
using static Quorel.CFieldMissionEnum;
using static Quorel.FieldPlayerManager;

namespace Quorel.Tests.Game;

/// <summary>What the hero takes along to a stage, and from board to board.</summary>
public sealed class StageBeginTests : DrawnBoardTest
{
    private const int Tamsy = 101;

    [Theory]
    [InlineData(FIELD_MISSION.NO_SPIRIT, false)]
    [InlineData(FIELD_MISSION.NEED_CHARACTER, false)]
    [InlineData(FIELD_MISSION.TOTAL_CLEAR, true)]
    public void SomeTasksAreDoneFromTheFirstTurnOn(FIELD_MISSION task, bool wasDoneBefore)
    {
        int layout = CFieldStageData.GetData(Stage).mStageLayoutId;
        // With -1 no other layout follows, and the totals checked below are the one tree and the
        // one chest of the drawing.
        Change<CFieldStageLayoutData.SFieldStageLayoutData>(layout, static row => row with { mNextStageLayoutId = -1 });
        Change<CFieldMissionData.SFieldMissionData>(
            CFieldStageData.GetData(Stage).mMissionId1, row => row with { mFieldMission = (int)task, mCharacterId = Tamsy });
        // The empty deck fulfils the first task and Tamsy's company the second; the third counts
        // as done because it was attained earlier. Level 2 of her affection is what gives her
        // skill 12.
        Player.AddLoveParam(Tamsy, true);
        Player.GetDictionaryLoveParam()[Tamsy] = Player.GetLoveParam(Tamsy) with { mLevel = 2 };
        Player.SetFieldVillagerId(0, Tamsy);
        Player.SetChallengeStage(Stage, true);
        Player.SetAttainStageMission(Stage, 0, wasDoneBefore, 0);

        Begin("@ x ? . *");

        var hero = Hero.mFieldPlayerParameter;
        // Good friends can do more.
        Assert.Equal((true, Tamsy, 12),
            (hero.mArrayAttainMissionFlag[0], hero.mArrayFieldVillagerId[0], hero.mArrayFieldVillagerSkillId[0]));
        Assert.Equal((1, 1), (hero.mStageTotalTreeNum, hero.mStageTotalTreasureBoxNum));
        var words = CCharacterFieldMessageText.GetData(CCharacterData.GetData(Tamsy).mCharacterFieldMessageId);
        // Either of her two greetings may be shown, so one of them is enough.
        Assert.Contains(Hero.mUIFieldVillagerManager.Object.GetAllBelow<Text>(includeHidden: true),
            t => t.Value == UIManager.ConvertTagText(words.mStartMessage1) || t.Value == UIManager.ConvertTagText(words.mStartMessage2));
    }

    /// <summary>
    /// The fourth value is the status found on the first board, null where the link still waits;
    /// the last is the dice bonus after moving on, with -1 for none.
    /// </summary>
    [Theory]
    [InlineData(2010151, 2010161, ADD_STATUS.HUMMING, "LINK_DEFENCE_UP", -1)]
    [InlineData(3010321, 3010331, ADD_STATUS.ANGEL_WIND, "LINK_DICE_PLUS", 1)]
    [InlineData(5010511, 5010521, null, "LINK_HUMMING LINK_ATTACK_UP", -1)] // these wait until little life is left
    public void SpiritsLendTheirStrengthAndLinkedOnesHelpOnce(int first, int second, ADD_STATUS? status, string links, int plus)
    {
        // The -1 leaves the third place empty, so two spirits are enough for a link.
        int[] deck = [first, second, -1];
        Player.AddSpiritStock(deck[0]);
        Player.AddSpiritStock(deck[1]);
        Player.SetArraySpiritDeck(0, deck);

        Begin("@ > .");
        var hero = Hero.mFieldPlayerParameter;
        Assert.Equal((Player.GetTotalAttackPower(), Player.GetTotalElementPower(CElementData.ELEMENT.WATER)),
            (hero.mAttackPower, hero.mArrayElementPower[1]));
        Assert.Equal(status is { } given ? [given] : [], Hero.GetListAddStatusParam().Select(static s => s.mAddStatus));
        GoOn();
        Throw();

        // The links themselves come along to the second board, but only those that do not wait for
        // danger are active there.
        Assert.Equal((links, status is not null, plus),
            (string.Join(' ', Hero.mFieldPlayerParameter.mListAddStatusLink.Select(static l => l.mAddStatusLink)),
            Hero.ActiveLinks.Count > 0, Hero.mDiceController.mDiceValueSub));
    }

    /// <summary>He is a duck, for one stage only.</summary>
    [Fact]
    public void WhatTheHeroHasAndIsGoesWithHimToTheNextBoard()
    {
        // The flag makes him a duck on this stage and is used up by it: he is still one on the
        // second board, while the flag is already down.
        Player.SetFieldSecretFlag(true);
        Begin("@ > .");
        ref var hero = ref Hero.mFieldPlayerParameter;
        (hero.mHp, hero.mMana, hero.mGoldGained) = (5, 7, 50);
        hero.mListItemId.Add(7001);

        GoOn();

        // The ref must be bound anew, since the old one belongs to the hero of the board he left.
        // Of the values only mana has grown, from 7 to 8, by the new turn.
        hero = ref Hero.mFieldPlayerParameter;
        Assert.Equal((2, 5, 8, 50, 1), (hero.mFloorCount, hero.mHp, hero.mMana, hero.mGoldGained, hero.mListItemId.Count));
        Assert.Equal((true, false), (Hero.IsAddStatus(ADD_STATUS.KUACKA), Player.GetFieldSecretFlag()));
    }

    private void GoOn()
    {
        Hero.SetStateStageAdvance();
        // The old manager has to be gone first; otherwise the second wait could be satisfied by
        // the board being left.
        RunUntil(static () => Scene.Find("PlayerManager") is null);
        RunUntil(static () => Scene.Find("PlayerManager") is not null && State == PLAYER_STATE.DICE_IDLE);
    }
}
