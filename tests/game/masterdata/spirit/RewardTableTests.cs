using Quorel.Content;

namespace Quorel.Tests;

/// <summary>What spirits, items, recipes, quests and prizes need of each other: rules that no single column can tell.</summary>
public sealed class RewardTableTests : ContentTest
{
    [Fact]
    public void TheCheckFindsWhatWouldSpoilTheCollection()
    {
        // Spirit 2 comes from spirit 1 and yet has level 1, which is for first forms. The link and
        // recipe tables below lean on this, as both use spirit 2 where a first form is wanted.
        Write("tables/Spirit/SpiritData.csv", """
            mSPIRIT_ID,mEvoLevel,mEvoBeforeSpiritId,mEvoAfterSpiritId,mAssaultSkillProb,mSupportSkillProb,mRuneExpItemId,mSpiritSkillId
            1,1,,2,100,60,5,1
            2,1,1,,70,100,6,1
            3,1,,,100,100,6,1
            """);
        Write("tables/Spirit/SpiritSkillData.csv", """
            mSPIRIT_SKILL_ID,mAssaultLv1_01,mAssaultLv1_03
            1,7,8
            """);
        // Link 2 holds spirits 3, 2 and 1, so it contains both spirits of link 1, whatever their
        // order; that is why link 1 comes before it. Its skill 4 also differs from its key 2.
        Write("tables/Spirit/SpiritLinkData.csv", """
            mSPIRIT_LINK_ID,mLinkSpiritId1,mLinkSpiritId2,mLinkSpiritId3,mPassiveSkill
            1,1,3,,1
            2,3,2,1,4
            """);
        Write("tables/Item/ItemData.csv", """
            mITEM_ID,mItemCategory,mItemGrowthId,mSpiritPowerUpExp,mItemRankId
            5,WOOD,,0,1
            6,POTATO,1,0,0
            7,BUD,1,0,0
            """);
        // This row turns item 5 into item 6. Item 7 points to it as well, but is neither its seed
        // nor its outcome.
        Write("tables/Item/ItemGrowthData.csv", """
            mITEM_GROWTH_ID,mGrowthTime,mDestItemId1,mSeedItemId
            1,5,6,5
            """);
        // The rates add up to 70 + 40 = 110. Both faults are expected at the first column of their
        // group, though spirit 2 stands in the second.
        Write("tables/Recipe/RecipeSpiritData.csv", """
            mRECIPE_SPIRIT_ID,mDestSpiritId1,mDestSpiritRate1,mDestSpiritId2,mDestSpiritRate2
            0,1,70,2,40
            """);
        Write("tables/Lottery/LotteryPrizeList.csv", """
            mPrizeID,mRate,mPrizeKind,mNum1,mPrizeLayOutObjID,mPrizeLayOutObjSeriesID
            0,1,COMMON_WOOD,1,,
            1,1,EGG,0,,
            2,1,FURNITURE,1,,3
            """);
        // 2026 is no leap year, so 20260229 looks like a date but names no day. The item rows
        // below give days 1 and 3, and the missing 2 is reported here at the bonus.
        Write("tables/LoginBonus/LoginBonusData.csv", """
            mLOGIN_BONUS_ID,misLoop,mBeginDate,mEndDate
            1,yes,20260101,20260229
            """);
        Write("tables/LoginBonus/LoginBonusItemData.csv", """
            mLoginBounsItemID,mDayNum,mLoginBonusID
            1,1,1
            2,3,1
            """);
        ExpectFaults(
            "SpiritData.csv:2: mSupportSkillProb: some uses would find no skill",
            "SpiritData.csv:2: mRuneExpItemId: spirits eat nothing but what grows from buds",
            "SpiritData.csv:3: mEvoLevel: 1 is for first forms, 2 for the others",
            "SpiritLinkData.csv:3: mPassiveSkill: stages look for the skill by the link's own key",
            "SpiritLinkData.csv:3: mLinkSpiritId1: links are made of first forms",
            "SpiritLinkData.csv:3: mSPIRIT_LINK_ID: link 1 always comes before it",
            "ItemData.csv:3: mSpiritPowerUpExp: no spirit would eat it",
            "ItemData.csv:4: mItemGrowthId: that row is about other items",
            "RecipeSpiritData.csv:2: mDestSpiritRate1: the chances are more than 100",
            "RecipeSpiritData.csv:2: mDestSpiritId1: spirit 2 is no first form",
            "LotteryPrizeList.csv:2: mPrizeKind: there is no ordinary item of this kind",
            "LotteryPrizeList.csv:3: mRate: this kind of prize is nothing",
            "LotteryPrizeList.csv:4: mPrizeLayOutObjSeriesID: there is no furniture in it",
            "LoginBonusData.csv:2: mEndDate: there is no such day",
            "LoginBonusData.csv:2: mLOGIN_BONUS_ID: its days aren't 1, 2, 3 and so on");
    }

    [Fact]
    public void TheCheckFindsWhatWouldStopTheStory()
    {
        // The wait goes round through both lead columns: 1 waits for 2, 2 for 3, and 3 for 1.
        Write("tables/Quest/QuestData.csv", """
            mQUEST_ID,mLeadQuestID,mLeadQuest02ID,mReward01ItemId,mReward01Num,mEventId,mTextId,mOffererID,mLovelity
            1,2,,,1,1,1,,
            2,,3,,0,2,1,,
            3,1,,,0,3,1,6,100
            """);
        Write("tables/Character/CharacterData.csv", """
            mCHARACTER_ID,mIsMainCharacter
            6,
            """);
        // Event 1 has the steps 10 and 20, but the texts below hold EVENT_TITLE_01 alone, so the
        // second step lacks a title. Event 3 begins with a talk to 5, while quest 3 is offered by
        // 6.
        Write("tables/Quest/QuestEventData.csv", """
            mQUEST_EVENT_ID,mProgress,mEventTrigger,mTargetMap,mTargetCharacter,mTargetMonster,mTargetNum,mRequestText
            1,10,TRIG_MAPIN,1,,,,
            1,20,TRIG_TALK,1,,7,,3
            2,15,TRIG_UIOPEN,,,,,
            3,10,TRIG_TALK,,5,,,
            """);
        Write("texts/QuestUiText.csv", """
            mQUEST_UI_TEXT_ID,mQuestUiTextCategory,mQuestUiText.jp,mQuestUiText.en
            1,QUEST_TITLE,旅,A trip
            1,QUEST_THANKS,どうも,Thanks
            1,EVENT_TITLE_01,出発,Off we go
            """);
        Write("tables/Quest/QuestEventDefine.csv", """
            mQUEST_EVENT_ENUM,mQuestId,mProgress
            OPEN_FARM,1,20
            OPEN_MINE,1,30
            """);
        Write("tables/CardCollection/CardCollectionData.csv", """
            mCARD_ID,mAddCardQuestId,mAddCardCompleteCardId
            1,,2
            2,,1
            """);
        ExpectFaults(
            "QuestData.csv:2: mLeadQuestID: the quests wait for each other",
            "QuestData.csv:2: mReward01Num: a reward without a number, or a number without a reward",
            "QuestData.csv:2: mTextId: step 20 has no title",
            "QuestData.csv:3: mLeadQuest02ID: a new player's quests aren't asked for it",
            "QuestData.csv:4: mLovelity: the offerer may have no house yet, and then gains no friendship",
            "QuestData.csv:4: mOffererID: the quest begins with a talk to 5",
            "QuestEventData.csv:3: mTargetCharacter: whom should the player talk to?",
            "QuestEventData.csv:3: mTargetNum: how many?",
            "QuestEventData.csv:3: mRequestText: that row is a template, no text of its own",
            "QuestEventData.csv:4: mTargetMap: without a target the step can't be achieved",
            "QuestEventDefine.csv:3: mProgress: the quest has no such step",
            "CardCollectionData.csv:2: mAddCardCompleteCardId: the cards wait for each other");
    }

    private void ExpectFaults(params string[] expected)
    {
        // Joined to one string, the faults are searched for a part of the text: their order
        // doesn't matter, and further faults don't fail the test.
        string faults = string.Join('\n', Build(new TableKind()).Faults);
        foreach (string fault in expected) Assert.Contains(fault, faults);
    }
}
