/*
 * Lets one companion speak through ProcessVillagerTalk and checks which item lands in the hero's
 * list. The constructor builds a hero without a scene around him: stage 1011 with two kinds of
 * stone, a villager with skill 7 in slot 1, and the managers that the talk uses. Each case adds
 * the row of that skill and the turn before it makes the call.
 */
using static Quorel.CItemCategoryData;

namespace Quorel.Tests.Game;

/// <summary>What the villagers find who come along.</summary>
public sealed class CompanionTests : PlayerTest
{
    private readonly FieldPlayerManager hero = SceneObject.Create("PlayerManager").Add<FieldPlayerManager>();

    public CompanionTests()
    {
        UIManager.Initialize();
        Rows(new CFieldStageData.SFieldStageData { mFIELD_STAGE_ID = 1011, mStageItemId = 1 });
        // Reached from the stage row through mStageItemId. An id of -1 marks an empty place, so
        // there is no third stone and nothing that floats.
        Rows(new CFieldStageItemData.SFieldStageItemData
        {
            mSTAGE_ITEM_ID = 1, mStoneDropItemId1 = 2001, mStoneDropItemId2 = 2002, mStoneDropItemId3 = -1, mFloatDropItemId1 = -1,
        });
        hero.mFieldPlayerParameter.Initialize();
        hero.mFieldPlayerParameter.mArrayFieldVillagerId[1] = 101;
        hero.mFieldPlayerParameter.mArrayFieldVillagerSkillId[1] = 7;
        hero.mHexManager = SceneObject.Create("HexManager").Add<FieldHexManager>();
        hero.mHexManager.mFieldStageId = 1011;
        hero.mUIFieldVillagerManager = SceneObject.Create("Companions").Add<UIFieldVillagerManager>();
        hero.mUIFieldVillagerManager.Initialize();
        hero.mUIFieldItemController = SceneObject.Create("Bag").Add<UIFieldItemController>();
        hero.mUIFieldItemController.Initialize();
        // Forgets what the setup itself logged, so that the test judges the talk alone.
        Errors.Clear();
    }

    /// <summary>The third thing of a kind gets what the chances of the others leave; where it is missing, the second is found.</summary>
    [Theory]
    [InlineData(2, 100, ITEM_CATEGORY.STONE, 100, 2001)]
    [InlineData(2, 100, ITEM_CATEGORY.STONE, 0, 2002)]
    [InlineData(1, 100, ITEM_CATEGORY.STONE, 100, null)] // at first they only greet
    [InlineData(2, 0, ITEM_CATEGORY.STONE, 100, null)]
    [InlineData(2, 100, ITEM_CATEGORY.FLOAT, 100, null)] // the stage has none
    public void SkillChanceAndStageDecideWhatIsFound(int turn, int chance, ITEM_CATEGORY kind, int chanceOfFirst, int? found)
    {
        // The category is certain at 100, which leaves mGetProb and the first item's chance to
        // decide. With a first chance of 0 and the second unset, the third would get 100 - 0 - 0 =
        // 100; its id is -1, so 2002 is found.
        Rows(new CVillagersSkillData.SVillagersSkillData
        {
            mVILLAGERS_SKILL_ID = 7, mGetProb = chance, mItemCategory1 = (int)kind, mItemCategory1Prob = 100,
            mItemCategory1Item1Prob = chanceOfFirst,
        });
        hero.mFieldPlayerParameter.mTurnCount = turn;

        hero.ProcessVillagerTalk(1);

        Assert.Equal(found is { } item ? [item] : [], hero.mFieldPlayerParameter.mListItemId);
        Assert.DoesNotContain(Errors, static e => e.Contains("アイテム"));
    }
}
