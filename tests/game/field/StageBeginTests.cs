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
        Change<CFieldStageLayoutData.SFieldStageLayoutData>(layout, static row => row with { mNextStageLayoutId = -1 });
        Change<CFieldMissionData.SFieldMissionData>(
            CFieldStageData.GetData(Stage).mMissionId1, row => row with { mFieldMission = (int)task, mCharacterId = Tamsy });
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
    }

    [Fact]
    public void SpiritsLendTheirStrengthAndLinkedOnesHelpOnce()
    {
        int[] deck = [2010151, 2010161, -1];
        Player.AddSpiritStock(deck[0]);
        Player.AddSpiritStock(deck[1]);
        Player.SetArraySpiritDeck(0, deck);

        Begin("@ > .");
        var hero = Hero.mFieldPlayerParameter;
        Assert.Equal((Player.GetTotalAttackPower(), Player.GetTotalElementPower(CElementData.ELEMENT.WATER)),
            (hero.mAttackPower, hero.mArrayElementPower[1]));
        Assert.True(Hero.IsAddStatus(ADD_STATUS.HUMMING));
        GoOn();

        Assert.Equal(CAddStatusLinkData.ADD_STATUS_LINK.LINK_DEFENCE_UP, Assert.Single(Hero.ActiveLinks).mAddStatusLink);
    }

    /// <summary>He is a duck, for one stage only.</summary>
    [Fact]
    public void WhatTheHeroHasAndIsGoesWithHimToTheNextBoard()
    {
        Player.SetFieldSecretFlag(true);
        Begin("@ > .");
        ref var hero = ref Hero.mFieldPlayerParameter;
        (hero.mHp, hero.mMana, hero.mGoldGained) = (5, 7, 50);
        hero.mListItemId.Add(7001);

        GoOn();

        hero = ref Hero.mFieldPlayerParameter;
        Assert.Equal((2, 5, 8, 50, 1), (hero.mFloorCount, hero.mHp, hero.mMana, hero.mGoldGained, hero.mListItemId.Count));
        Assert.Equal((true, false), (Hero.IsAddStatus(ADD_STATUS.KUACKA), Player.GetFieldSecretFlag()));
    }

    private void GoOn()
    {
        Hero.SetStateStageAdvance();
        RunUntil(static () => Scene.Find("PlayerManager") is null);
        RunUntil(static () => Scene.Find("PlayerManager") is not null && State == PLAYER_STATE.DICE_IDLE);
    }
}
