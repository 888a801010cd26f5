using static Quorel.CItemCategoryData;
using static Quorel.FieldPlayerManager.PLAYER_STATE;

namespace Quorel;

/// <summary>What the companions say and find, and what becomes of everything that is picked up.</summary>
public sealed partial class FieldPlayerManager
{
    /// <summary>A companion greets, chats, or hands over something, as chance and his skill will have it.</summary>
    public void ProcessVillagerTalk(int index)
    {
        var text = CCharacterFieldMessageText.GetData(
            CCharacterData.GetData(mFieldPlayerParameter.mArrayFieldVillagerId[index]).mCharacterFieldMessageId);
        int skillId = mFieldPlayerParameter.mArrayFieldVillagerSkillId[index];
        var skill = skillId < 0 ? default : CVillagersSkillData.GetData(skillId);
        int wording = Dice.Range(0, 100);
        if (mFieldPlayerParameter.mTurnCount < 2)
        {
            Talk(index, wording < 50 ? text.mStartMessage1 : text.mStartMessage2);
            return;
        }
        if (Dice.Range(0, 100) >= skill.mGetProb)
        {
            Talk(index, (wording / 10) switch
            {
                0 => text.mNormalMessage1,
                1 => text.mNormalMessage2,
                2 => text.mNormalMessage3,
                3 => text.mNormalMessage4,
                4 => text.mNormalMessage5,
                5 => text.mNormalMessage6,
                6 => text.mNormalMessage7,
                7 => text.mNormalMessage8,
                8 => text.mNormalMessage9,
                _ => text.mNormalMessage10,
            });
            return;
        }

        var (category, first, second, messages) = Kind(skill, text, Dice.Range(0, 100));
        int roll = Dice.Range(0, 100), rank = roll < first ? 0 : roll < first + second ? 1 : 2;
        if (StageItem((ITEM_CATEGORY)category, rank) is not { } item) return;
        if (item < 0)
        {
            // The stage holds no such thing at all.
            Talk(index, text.mNormalMessage1);
            return;
        }
        AddItemByVillager(item);
        SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_KIRAKIRA_GET);
        mUIFieldVillagerManager.OpenItem(
            index, UIManager.ConvertTagText(messages[wording < 33 ? 0 : wording < 66 ? 1 : 2]) ?? "", item);
    }

    /// <summary>Keeps what came out of a box, a tree or an enemy, to be shown when the player picks it up.</summary>
    public void AddItem(int item_id)
    {
        Keep(item_id);
        mUIFieldItemGetController.AddTaskItem(item_id);
    }

    public void AddItemByVillager(int item_id)
    {
        if (item_id < 0)
        {
            SystemLog.OutputLogError("取得アイテム ID の指定が不正です.");
            return;
        }
        Keep(item_id);
        mUIFieldItemController.PlayItemGet();
    }

    /// <summary>The player holds up the next find, if there is one.</summary>
    public void SetStateItemGet()
    {
        if (mUIFieldItemGetController.GetListTaskItem().Count == 0) return;
        mStateManager!.SetNextState(ITEM_GET);
        mPlayerAvatarController.StartGetAnimation();
    }

    /// <summary>Everything has been picked up.</summary>
    public void ProcessEndItemGet()
    {
        mUIFieldItemController.SetIndicatedNumberToListCount();
        mPlayerAvatarController.EndGetAnimation();
        mUIFieldMenuController.ResetButtonSpiritSelect();
        if (mEnemyManager.IsWaiting()) ProcessFinish();
        else SetStateWait();
    }

    /// <summary>Which of the skill's three kinds of things it is, with the chances of the first two things of that kind.</summary>
    private static (int Category, int First, int Second, string?[] Messages) Kind(
        in CVillagersSkillData.SVillagersSkillData skill, in CCharacterFieldMessageText.SCharacterFieldMessageText text, int roll)
    {
        if (roll < skill.mItemCategory1Prob)
        {
            return (skill.mItemCategory1, skill.mItemCategory1Item1Prob, skill.mItemCategory1Item2Prob,
                [text.mItemCategory1GetMessage1, text.mItemCategory1GetMessage2, text.mItemCategory1GetMessage3]);
        }
        if (roll < skill.mItemCategory1Prob + skill.mItemCategory2Prob)
        {
            return (skill.mItemCategory2, skill.mItemCategory2Item1Prob, skill.mItemCategory2Item2Prob,
                [text.mItemCategory2GetMessage1, text.mItemCategory2GetMessage2, text.mItemCategory2GetMessage3]);
        }
        return (skill.mItemCategory3, skill.mItemCategory3Item1Prob, skill.mItemCategory3Item2Prob,
            [text.mItemCategory3GetMessage1, text.mItemCategory3GetMessage2, text.mItemCategory3GetMessage3]);
    }

    private void Talk(int index, string? message) =>
        mUIFieldVillagerManager.OpenTalk(index, UIManager.ConvertTagText(message) ?? "");

    private void Keep(int item)
    {
        mFieldPlayerParameter.mListItemId.Add(item);
        CheckMissionItem();
    }

    /// <summary>
    /// The thing of that rank which the stage holds, or the best one below it; negative if there is none at all, nothing for a
    /// kind that companions don't look for.
    /// </summary>
    private int? StageItem(ITEM_CATEGORY category, int rank)
    {
        var items = CFieldStageItemData.GetData(Stage.mStageItemId);
        ReadOnlySpan<int> ranks = category switch
        {
            ITEM_CATEGORY.STONE => [items.mStoneDropItemId1, items.mStoneDropItemId2, items.mStoneDropItemId3],
            ITEM_CATEGORY.FLOAT => [items.mFloatDropItemId1, items.mFloatDropItemId2, items.mFloatDropItemId3],
            ITEM_CATEGORY.SEAFOOD => [items.mFishDropItemId1, items.mFishDropItemId2, items.mFishDropItemId3],
            ITEM_CATEGORY.VEGETABLE => [items.mVegetableDropItemId1, items.mVegetableDropItemId2, items.mVegetableDropItemId3],
            ITEM_CATEGORY.TREASURE => [items.mTreasureDropItemId1, items.mTreasureDropItemId2, items.mTreasureDropItemId3],
            _ => [],
        };
        if (ranks.IsEmpty)
        {
            SystemLog.OutputLogError("アイテム種類の指定が不正です.");
            return null;
        }
        while (rank > 0 && ranks[rank] < 0) rank--;
        return ranks[rank];
    }

    private void ProcessItemGet()
    {
        if (mPlayerAvatarController.GetActionController().GetListAttackCollisionData().Count > 0)
            mUIFieldItemGetController.SetStateStart();
    }
}
