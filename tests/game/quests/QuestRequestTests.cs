/*
 * Builds the few table rows that a quest sentence is made of and checks the sentences for
 * different steps. The constructor fills the templates, the names and the player's bag; each test
 * then makes a step and reads the sentence, and where it applies the count, from a QuestRequest.
 * The templates are short made-up ones, so the expected texts show which template was chosen and
 * what went into each place.
 */
using static Quorel.CQuestEnum;

namespace Quorel.Tests.Game;

/// <summary>The sentences in which quest cards say what is to be done.</summary>
public sealed class QuestRequestTests : PlayerTest
{
    private const int Friend = 101, Item = 1001, Monster = 1, Shop = (int)CTownBuildingCategoryData.BUILDING_CATEGORY.SHOP;

    public QuestRequestTests()
    {
        // The position in the array becomes the order id, so the empty entries are needed to keep
        // "leave [0]" at 8 and "own words" at 10. The numbers in brackets needn't stand in order:
        // "beat [1] [0], tell [2]" takes the monster first, then the number, then the friend.
        string[] templates =
            ["talk [0]", "[0] wants [2] [1]", "go [0]", "clear [0]", "beat [1] [0], tell [2]", "", "", "", "leave [0]", "", "own words"];
        Rows([.. templates.Select(static (text, i) =>
            new CQuestOrderUIText.SQuestOrderUIText { mQUEST_ORDER_ID = i, mQuestOrderUIText = text })]);
        Rows(new CCharacterData.SCharacterData { mCHARACTER_ID = Friend, mCharacterNameId = Friend });
        Rows(new CCharacterNameText.SCharacterNameText { mCHARACTER_NAME_ID = Friend, mCharacterName = "Tamsy" });
        Rows(new CItemData.SItemData { mITEM_ID = Item, mItemNameId = Item });
        // The names begin with capitals but are expected small within a sentence, as in "3
        // sticks". The monster has no plural here, and "snails" must be formed from "snail".
        Rows(new CItemNameText.SItemNameText { mITEM_NAME_ID = Item, mArticle = "a", mItemName = "Stick", mPlural = "Sticks" });
        Rows(new CMonsterData.SMonsterData { mMONSTER_ID = Monster, mMonsterNameId = Monster });
        Rows(new CMonsterNameText.SMonsterNameText { mMONSTER_NAME_ID = Monster, mMonsterName = "snail" });
        Rows(new CTownData.STownData { mTOWN_AREA = (int)CTownData.TOWN_AREA.ITEM, mTownNameId = 9 });
        Rows(new CTownNameText.STownNameText { mTOWN_NAME_ID = 9, mTownName = "Shop" });
        GameMain.LANGUAGE = BinaryDataSetter.LANGUAGE_TYPE.EN;
        // Two sticks against the three that a step wants, so the count differs from the target.
        Player.AddItem(Item, 2);
    }

    [Fact]
    public void AStageIsCalledByItsLandItsFieldAndItsDifficulty()
    {
        // The map leads to stage 1011, the stage to field 101 and the field to land 1. Land, field
        // and difficulty can share the name id 5, because each has its own table of names.
        const int Stage = 1011, Field = 101, Land = 1, Name = 5;
        Rows(new CMapData.SMapData { mMAP_ID = Stage, mCategory = (int)CMapCategoryData.MAP_CATEGORY.MAP_FIELD, mFieldStageId = Stage });
        Rows(new CFieldStageData.SFieldStageData { mFIELD_STAGE_ID = Stage, mParentFieldId = Field, mDifficulty = 2 });
        Rows(new CFieldData.SFieldData { mFIELD_ID = Field, mParentLandId = Land, mFieldNameId = Name });
        Rows(new CWorldLandData.SWorldLandData { mLAND_ID = Land, mLandNameId = Name });
        Rows(new CFieldStageDifficultyData.SFieldStageDifficultyData { mDIFFICULTY = 2, mNameId = Name });
        Rows(new CWorldLandNameText.SWorldLandNameText { mLAND_NAME_ID = Name, mLandName = "Meadow" });
        Rows(new CFieldNameText.SFieldNameText { mFIELD_NAME_ID = Name, mFieldName = "Pin Wood" });
        Rows(new CFieldStageDifficultyNameText.SFieldStageDifficultyNameText { mDIFFICULTY_NAME_ID = Name, mDifficultyName = "Tough" });
        // A target of -1 is one that the step doesn't have, so the map alone decides the sentence.
        var step = new CQuestEventData.SQuestEventData
        {
            mEventTrigger = (int)EVENT_TRIGGER.TRIG_MAPIN, mTargetMap = Stage, mTargetCharacter = -1, mTargetBuildingCategory = -1,
            mTargetItem = -1, mTargetMonster = -1, mTargetNum = -1, mRequestText = -1,
        };
        Assert.Equal("go Meadow Pin Wood Tough", new QuestRequest(step, 0).Sentence);
    }

    /// <summary>
    /// With both an item and a monster, the monster decides the sentence. Going in without a map or
    /// building gives no sentence, even though a character is set, and neither does opening a
    /// window.
    /// </summary>
    [Theory]
    [InlineData(EVENT_TRIGGER.TRIG_TALK, -1, -1, -1, "talk Tamsy", false)]
    [InlineData(EVENT_TRIGGER.TRIG_TALK, Item, -1, -1, "Tamsy wants 3 sticks", true)]
    [InlineData(EVENT_TRIGGER.TRIG_TALK, Item, Monster, -1, "beat 3 snails, tell Tamsy", true)]
    [InlineData(EVENT_TRIGGER.TRIG_MAPIN, -1, -1, Shop, "go shop", false)]
    [InlineData(EVENT_TRIGGER.TRIG_MAPOUT, -1, -1, Shop, "leave shop", false)]
    [InlineData(EVENT_TRIGGER.TRIG_MAPIN, -1, -1, -1, "", false)]
    [InlineData(EVENT_TRIGGER.TRIG_UIOPEN, -1, -1, Shop, "", false)]
    public void AStepIsToldByItsTriggerAndTarget(
        EVENT_TRIGGER trigger, int item, int monster, int building, string sentence, bool isCounted)
    {
        var step = new CQuestEventData.SQuestEventData
        {
            mEventTrigger = (int)trigger,
            mTargetMap = -1,
            mTargetCharacter = Friend,
            mTargetBuildingCategory = building,
            mTargetItem = item,
            mTargetMonster = monster,
            mTargetNum = 3,
            mRequestText = -1,
        };

        var request = new QuestRequest(step, monsterCount: 1);

        Assert.Equal((sentence, isCounted), (request.Sentence, request.IsCounted));
        // A monster is counted by the number passed in, here 1, and an item by what the player
        // holds, here 2. The wanted 3 appears in the sentence only.
        if (isCounted) Assert.Equal(monster >= 0 ? 1 : 2, request.Count);
        // A text of the step's own goes before everything that trigger and targets would give,
        // also where they give nothing.
        step.mRequestText = 10;
        Assert.Equal("own words", new QuestRequest(step, 0).Sentence);
    }
}
