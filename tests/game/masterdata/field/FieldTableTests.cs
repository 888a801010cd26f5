/*
 * Writes related rows as CSV, builds them and checks rules that span several rows or tables. Two
 * tests read the built bytes back through the game's ReadRules and Setup, one compares only the
 * faults of the build, and the one on missions needs no build at all. CFieldStageLayoutData is
 * static, so Dispose clears it; otherwise the next case of AStageEndsEvenIfItsBoardsDont would
 * have its Setup refused and see the boards of the case before.
 */
using Quorel.Content;
using static Quorel.CFieldMissionEnum;

namespace Quorel.Tests;

/// <summary>What stands between the rows of stages, monsters, lands and buildings: rules that no single column can tell.</summary>
public sealed class FieldTableTests : ContentTest
{
    public override void Dispose()
    {
        base.Dispose();
        CFieldStageLayoutData.Clear();
    }

    /// <summary>
    /// GET_ITEM divides by the wanted number, 3 / 4 = 0.75, and TOTAL_CLEAR shows that 9 of 4 stops
    /// at 1. ALL_TREE divides by what the stage holds, 2 / 8 = 0.25. With nothing wanted or nothing
    /// in the stage, these tree missions count as done instead of dividing by zero.
    /// </summary>
    [Theory]
    [InlineData(FIELD_MISSION.NO_DAMAGE, 0, 0, 0, 0f)]
    [InlineData(FIELD_MISSION.NO_DAMAGE, 3, 0, 0, 1f)]
    [InlineData(FIELD_MISSION.GET_ITEM, 3, 4, 0, 0.75f)]
    [InlineData(FIELD_MISSION.TOTAL_CLEAR, 9, 4, 0, 1f)]
    [InlineData(FIELD_MISSION.TOTAL_TREE, 0, 0, 0, 1f)]
    [InlineData(FIELD_MISSION.ALL_TREE, 2, 0, 8, 0.25f)]
    [InlineData(FIELD_MISSION.ALL_TREE, 9999, 0, 0, 1f)]
    [InlineData(FIELD_MISSION.MAX, 5, 5, 5, 0f)]
    public void AMissionTellsHowFarItHasCome(FIELD_MISSION mission, int counted, int wanted, int inStage, float rate)
    {
        var row = new CFieldMissionData.SFieldMissionData { mFieldMission = (int)mission, mNumber = wanted };
        Assert.Equal(rate, FieldMissionFunctions.GetAchievementRate(row, counted, inStage));
    }

    [Fact]
    [Provokes("has no rules", "\"torn\" is damaged")]
    public void AMonsterReadsTheRulesThatWereWrittenForIt()
    {
        // The rows are written with key 1 before 0 and come back as 0, 1. An empty mCutFlag reads
        // as false and "yes" as true.
        Write("monsters/purse-leaf.csv", """
            mID_MONSTER_AI,mMonsterAICondition1,mMonsterAIConditionTarget,mMonsterAITarget,mProbability,mCutFlag,mMonsterAiAction
            1,NONE,PLAYER,PLAYER,100,,ATTACK_01
            0,HP_50_PERCENT,USER,PLAYER,60,yes,ABILITY_04
            """);
        var rules = Build(new TableKind()).Assets.Single(a => a.Path == "monsters/purse-leaf");

        var read = CMonsterAIData.ReadRules(new TextAsset("purse-leaf", rules.Data));
        Assert.Equal([(0, 4, 60, true, 4), (1, 0, 100, false, 0)], read.Select(static r =>
            (r.mID_MONSTER_AI, r.mMonsterAICondition1, r.mProbability, r.mCutFlag, r.mMonsterAiAction)));
        // Neither a missing nor a damaged file keeps the table from the next monster.
        Assert.Empty(CMonsterAIData.ReadRules(null));
        // The added bytes announce a number of two bytes where four are due. The two good rows
        // before them are given up too, unlike in a table, which keeps them.
        Assert.Empty(CMonsterAIData.ReadRules(new TextAsset("torn", [.. rules.Data, 2, 0, 7, 7])));
        Assert.Equal(2, CMonsterAIData.ReadRules(new TextAsset("purse-leaf", rules.Data)).Length);
    }

    /// <summary>
    /// -1 ends the stage. In the second case board 5 leads back to 3, which isn't visited again. In
    /// the third, board 5 has no row, so the stage ends at 3.
    /// </summary>
    [Theory]
    [InlineData("3,5\n5,-1\n", "3 5")]
    [InlineData("3,5\n5,3\n", "3 5")]
    [InlineData("3,5\n", "3")]
    [Provokes("can't come next")]
    public void AStageEndsEvenIfItsBoardsDont(string boards, string floors)
    {
        Write("tables/Field/FieldStageLayoutData.csv", "mSTAGE_LAYOUT_ID,mNextStageLayoutId\n" + boards);
        CFieldStageLayoutData.Setup(
            new TextAsset("", Build(new TableKind()).Assets.Single(static a => a.Path.EndsWith("StageLayoutData")).Data));
        Assert.Equal(floors, string.Join(' ', CFieldStageLayoutData.FloorsFrom(3).Select(static b => b.mSTAGE_LAYOUT_ID)));
    }

    [Fact]
    public void TheCheckFindsWhatWouldStopAStage()
    {
        Write("tables/Common/CommonModelResourceData.csv", """
            mCOMMON_MODEL_RESOURCE_ID,mResourcePath,mMonsterActionIndex
            1,models/purse,10
            """);
        // The model's actions begin at 10, and the ids leave a gap at 13. DEATH_01 has to be told
        // as missing while ATTACK_01 must not be, which the last assertion checks. Skill 2 wants
        // 99, which has a row here but isn't among the model's actions.
        Write("tables/Monster/MonsterActionTimeData.csv", """
            mMONSTER_ACTION_TIME_ID,mResourcePath
            10,run
            11,idle
            12,hit
            14,attack
            99,elsewhere
            """);
        Write("tables/Skill/MonsterSkillData.csv", """
            mMONSTER_SKILL_ID,mSkillActionId
            1,14
            2,99
            """);
        // Monster 1 calls 2 and 2 calls 1, so the calling never ends. A chance of 100 passes and
        // 120 doesn't.
        Write("tables/Monster/MonsterData.csv", """
            mMONSTER_ID,mModelResourceId,mAttackSkillId,mSpecialSkillId1,mMov,mDivisionMonsterId1,mDivisionMonsterProb1,mDivisionLimitCount
            1,1,1,2,2,2,100,1
            2,1,1,,0,1,120,1
            """);
        Write("tables/Field/FieldStageLayoutData.csv", """
            mSTAGE_LAYOUT_ID,mPath,mNextStageLayoutId
            1,Stage/1,2
            2,Stage/2,1
            """);
        // The row leaves out the monster that its mission needs and fills in an element that it
        // can't use, so both directions are checked.
        Write("tables/Field/FieldMissionData.csv", """
            mID_FIELD_MISSION,mFieldMission,mNumber,mMonsterId,mElement
            1,SUBJUGATION_MONSTER,0,,FIRE
            """);
        // Land 1 names 2 as its neighbour, but 2 doesn't name 1; links must stand on both sides.
        Write("tables/World/WorldLandData.csv", """
            mLAND_ID,mLandCategory,mConnectLandId1
            1,FIELD,2
            2,FIELD,
            """);
        // The step from 200001 to 200002 does go up one level, but no quest is written that takes
        // it. The step back goes from level 2 to 1, so it is refused for its level.
        Write("tables/Town/TownBuildingData.csv", """
            mBUILDING_ID,mBuildingCategory,mBuildingLv,mNextBuildingId
            200001,CARPENTER,1,200002
            200002,CARPENTER,2,200001
            """);

        string faults = string.Join('\n', Build(new TableKind()).Faults);
        foreach (string expected in (string[])
        [
            "MonsterData.csv:2: mModelResourceId: the model has no action DEATH_01",
            "MonsterData.csv:2: mModelResourceId: the model can't do what skill 2 wants",
            "MonsterData.csv:2: mDivisionMonsterId1: those that it calls call it again, without end",
            "MonsterData.csv:3: mMov: only monsters of type 3 never move",
            "MonsterData.csv:3: mDivisionMonsterProb1: the chances are more than 100",
            "FieldStageLayoutData.csv:2: mNextStageLayoutId: the stage never ends",
            "FieldMissionData.csv:2: mMonsterId: SUBJUGATION_MONSTER needs it",
            "FieldMissionData.csv:2: mElement: SUBJUGATION_MONSTER has no use for it",
            "FieldMissionData.csv:2: mNumber: SUBJUGATION_MONSTER needs a number",
            "WorldLandData.csv:2: mConnectLandId1: land 2 doesn't know of the link",
            "TownBuildingData.csv:2: mNextBuildingId: no quest ever raises the building to it",
            "TownBuildingData.csv:3: mNextBuildingId: that isn't this building one level higher",
        ]) Assert.Contains(expected, faults);
        Assert.DoesNotContain("no action ATTACK_01", faults);
    }
}
