/*
 * Builds the list from which SetupCharacter places people, and asks for their models and actions.
 * For a new population LoadCharacter first collects candidates in mListPlansCharacter, then draws
 * from them priority by priority; otherwise LoadPastMerchantCharacter only adds newcomers to those
 * already remembered. Both ways end in Choose, which fills mListAddCharacterLocateParam.
 * LoadResource has to set the villagers' maximum and the open trees and clear the houses
 * beforehand, because the choice reads them.
 */
using static Quorel.CCharacterLocateMoveTypeEnum;
using static Quorel.CCharacterLocatePlacementTypeEnum;
using static Quorel.CCharacterSpeciesEnum;

namespace Quorel;

/// <summary>Choosing who is in the town: some surely, others by luck, as long as there is room.</summary>
public sealed partial class TownCharacterManager
{
    /// <summary>As many may look for a house at a time.</summary>
    private const int SETTLE_MAX = 2;

    private readonly List<AddPlansCharacter> mListPlansCharacter = [], mListAddCharacterLocateParam = [];
    /// <summary>
    /// LoadResource derives the maximum from the town's progress; SetPriorityCharacter raises the
    /// two counters as it draws.
    /// </summary>
    private int mVillagerMax, mVillagerCount, mSetteleCount;

    /// <summary>Whose turn it is first: who has a quest, who has nobody else here, who looks for a house.</summary>
    private enum PRIORITY { NEIGHBOUR = 0, SETTLER = 2, QUEST_OF_NEIGHBOUR = 3, MAIN = 4, QUEST = 5 }

    private void LoadCharacter()
    {
        var houses = mPlayerData.GetListBuildingParam();
        // The order matters: a character already listed under an earlier type is passed over in
        // the later ones.
        foreach (var type in (ReadOnlySpan<LOCATE_PLACEMENT_TYPE>)
            [LOCATE_PLACEMENT_TYPE.FIX, LOCATE_PLACEMENT_TYPE.SETTLE, LOCATE_PLACEMENT_TYPE.WANDER, LOCATE_PLACEMENT_TYPE.ETC])
        {
            LoadTownCharacters(type, houses);
        }
        LoadTonttu(GetLayoutColorDeflection(), houses);
        // Counts down from 5 to 0. The value 1 has no name and no plans, so that round draws
        // nobody.
        for (var priority = PRIORITY.QUEST; priority >= PRIORITY.NEIGHBOUR; priority--) SetPriorityCharacter(priority);
    }

    /// <summary>Looks at all who may stand in the town in one way.</summary>
    private void LoadTownCharacters(LOCATE_PLACEMENT_TYPE type, List<PlayerTownBuildingParameter> houses)
    {
        foreach (var place in mPlayerData.GetListLocateParam())
        {
            var character = CCharacterData.GetData(place.mCharacterId);
            var row = LocateOf(place.mCharacterId, place.mLocateNo);
            if (row.mPlacementType != (int)type || !Chapter.IsOpen(character.mChapterId, character.mChapterIdEn)) continue;
            if (IsListed(mListAddCharacterLocateParam) || IsListed(mListPlansCharacter)) continue;

            // A house belongs to a species, so one house counts for all characters of that
            // species.
            bool hasHouse = houses.Exists(h => h.mCharacterSpeciesId == character.mCharacterSpecies);
            var plan = new AddPlansCharacter(place.mCharacterId, row, AnchorOf(row));
            // A main character with a house and a fixed place is chosen at once, outside the
            // villagers' count. Without a house it becomes a candidate without a throw of the
            // dice, unless it wanders. In the remaining cases it depends on luck like the others.
            if (character.mIsMainCharacter)
            {
                if (hasHouse && type == LOCATE_PLACEMENT_TYPE.FIX)
                {
                    Choose(plan);
                    continue;
                }
                if (!hasHouse && type != LOCATE_PLACEMENT_TYPE.WANDER)
                {
                    AddListPlansCharacter(plan, character, hasHouse);
                    continue;
                }
            }
            else if (row.mBuilding_Level >= 1 && !hasHouse && type == LOCATE_PLACEMENT_TYPE.SETTLE)
            {
                continue;
            }
            // The throw gives 1 to 100, so a probability of 30 succeeds in 30 cases of 100, 0 in
            // none and 100 in all.
            if (Dice.Range(1, 101) <= row.mProbability) AddListPlansCharacter(plan, character, hasHouse);

            bool IsListed(List<AddPlansCharacter> list) => list.Exists(p => p.mCharacterId == place.mCharacterId);
        }
    }

    private void AddListPlansCharacter(AddPlansCharacter plan, in CCharacterData.SCharacterData character, bool hasHouse)
    {
        var species = (CHARACTER_SPECIES)character.mCharacterSpecies;
        // Wanderers, merchants, the three species named here and main characters without a house
        // don't use up the villagers' maximum.
        plan.mIsAddVillagerNum = (hasHouse || !character.mIsMainCharacter)
            && plan.mLocateData.mPlacementType != (int)LOCATE_PLACEMENT_TYPE.WANDER
            && plan.mLocateData.mMoveType != (int)CHARACTER_MOVE_TYPE.MERCHANT
            && species is not (CHARACTER_SPECIES.DWARF or CHARACTER_SPECIES.GNOME or CHARACTER_SPECIES.TONTTU);

        // The first match decides, so a quest outweighs the rest. With a house it gives 3, which
        // is drawn after MAIN at 4; without one it gives 5, drawn first. Who matches nothing keeps
        // the default 0 and is drawn together with the neighbours.
        if (HasQuest(plan.mCharacterId)) plan.mPriority = hasHouse ? PRIORITY.QUEST_OF_NEIGHBOUR : PRIORITY.QUEST;
        else if (hasHouse) plan.mPriority = PRIORITY.NEIGHBOUR;
        else if (plan.mLocateData.mPlacementType == (int)LOCATE_PLACEMENT_TYPE.SETTLE) plan.mPriority = PRIORITY.SETTLER;
        else if (character.mIsMainCharacter || species == CHARACTER_SPECIES.TONTTU) plan.mPriority = PRIORITY.MAIN;
        mListPlansCharacter.Add(plan);
    }

    /// <summary>Takes those of one priority in any order until the town is full.</summary>
    private void SetPriorityCharacter(PRIORITY priority)
    {
        var band = mListPlansCharacter.FindAll(p => p.mPriority == priority);
        for (int left = band.Count; left > 0; left--)
        {
            // Draws without repetition: the last plan still open fills the gap and the range
            // shrinks. If index 0 is drawn of three, the plan at 2 moves to 0 and the next draw is
            // between 0 and 1.
            int any = Dice.Range(0, left);
            var plan = band[any];
            band[any] = band[left - 1];
            // With a maximum of 3, the fourth who counts ends this priority. The lower ones still
            // run, and there plans that don't count are chosen until one that counts is drawn.
            if (plan.mIsAddVillagerNum && mVillagerCount++ >= mVillagerMax) return;
            if (priority == PRIORITY.SETTLER && mSetteleCount++ >= SETTLE_MAX) continue;
            Choose(plan);
        }
    }

    private void Choose(AddPlansCharacter plan)
    {
        plan.mIsSettle = Villagers.IsVisitor(plan.mCharacterId);
        // Loading is requested here, before Initialize, because Create makes no figure for a
        // character without a model.
        LoadCharacterAction(plan.mCharacterId);
        mListAddCharacterLocateParam.Add(plan);
    }

    /// <summary>Lists those who have a place of their own and have come since the town's people were chosen.</summary>
    private void LoadPastMerchantCharacter()
    {
        foreach (var place in mPlayerData.GetListLocateParam())
        {
            var row = LocateOf(place.mCharacterId, place.mLocateNo);
            if (row.mBuilding_TownArea == -1 || string.IsNullOrEmpty(row.mSetCharacterAnchor)) continue;
            // SetPastCharacter places these again from memory.
            if (mCharacterSetAnchor.ContainsKey(place.mCharacterId)) continue;
            Choose(new(place.mCharacterId, row, row.mSetCharacterAnchor));
        }
    }

    private bool HasQuest(int character_id) => CheckQuestAchieved(character_id) || CheckQuestEnable(character_id);

    /// <summary>
    /// Without a group of its own the row gets a random one, which depends on the trees that are
    /// open.
    /// </summary>
    private string AnchorOf(in CCharacterLocate.SCharacterLocate row) => string.IsNullOrEmpty(row.mSetCharacterAnchor)
        ? AnchorGroup.SetAnchorRandomValue(mIsOpenLeftTree, mIsOpenRightTree) : row.mSetCharacterAnchor;

    /// <summary>Takes people of chapters that aren't released from their houses.</summary>
    private void RemoveDisableCharacterHouse()
    {
        // Runs before the choice, so that a house emptied here no longer makes its species a
        // neighbour. The species -1 marks a house without an occupant.
        bool isChanged = false;
        foreach (var site in CTownBuildingAnchorData.mTownBuildingAnchorDataStructDic.Values)
        {
            if (site.mBuildingCategory != (int)CTownBuildingCategoryData.BUILDING_CATEGORY.VILLAGER) continue;
            var house = mPlayerData.GetBuildingParam(site.mBUILDING_ANCHOR_ID);
            if (house.mCharacterSpeciesId == -1 || AreReleased(house.mCharacterSpeciesId)) continue;
            house.mCharacterSpeciesId = -1;
            mPlayerData.SetBuildingParam(site.mBUILDING_ANCHOR_ID, house);
            isChanged = true;
        }
        if (isChanged) mPlayerData.SavePlayerData();

        static bool AreReleased(int species)
        {
            foreach (var character in CCharacterData.mCharacterDataStructDic.Values)
            {
                if (character.mCharacterSpecies != species) continue;
                // One character of an unopened chapter is enough to empty the house of the whole
                // species.
                if (!Chapter.IsOpen(character.mChapterId, character.mChapterIdEn)) return false;
            }
            return true;
        }
    }

    /// <summary>Somebody who is, or may be, chosen.</summary>
    private sealed class AddPlansCharacter(int character_id, CCharacterLocate.SCharacterLocate locate_data, string anchor)
    {
        public readonly int mCharacterId = character_id;
        public readonly CCharacterLocate.SCharacterLocate mLocateData = locate_data;

        /// <summary>Name of the group of places.</summary>
        public readonly string mSetAnchor = anchor;

        public PRIORITY mPriority;

        /// <summary>Whether it takes one of the villagers' places.</summary>
        public bool mIsAddVillagerNum;

        public bool mIsSettle;
    }
}
