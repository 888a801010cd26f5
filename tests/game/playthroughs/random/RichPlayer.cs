/*
 * Fills a player's record with finished quests, lessons, buildings, lands, spirits, furniture and
 * items. RandomGame calls it for seeds that three doesn't divide, then saves and restarts the
 * game. The amounts come from the same Random as the play, so a seed gives the same player.
 */
using static Quorel.CCharacterSpeciesEnum;
using static Quorel.CQuestEnum;

namespace Quorel.Tests.Game;

/// <summary>Gives a new record a past, so that chance reaches what lies behind the first hour.</summary>
internal static class RichPlayer
{
    /// <summary>
    /// The order counts, because Make completes a run from the front.
    /// </summary>
    private static readonly int[] story = [100101, 300401, 300402, 100102, 100103, 100104, 100105, 100106];

    /// <param name="chance">Decides how far the story has come, and what the player owns.</param>
    public static void Make(PlayerDataManager player, Random chance)
    {
        // Completes four to eight quests; four ends with 100102.
        foreach (int quest in story[..chance.Next(4, story.Length + 1)]) player.SetQuestStatusById(quest, QUEST_STATUS.QUEST_COMPLETE);
        player.LearnAllLessons();
        player.SetStartedFlag(true);
        player.SetLevel(chance.Next(5, 40));
        player.IncreaseGold(chance.Next(100_000));
        player.SetBuildingParam(103, new(2000011, (int)CHARACTER_SPECIES.ELF));
        player.SetBuildingParam(102, new(2000033, (int)CHARACTER_SPECIES.FAIRY));
        player.SetAppearLand(1, true, 5051);
        player.SetAppearLand(2, true, 5049);
        player.SetAppearLand(501, true, 4950);
        player.AddLandEgg(3);
        foreach (var spirit in CSpiritData.mSpiritDataStructDic.Values)
        {
            // Leaves out spirits that have a forerunner, and about a third of the others.
            if (spirit.mEvoBeforeSpiritId >= 0 || chance.Next(3) == 0) continue;
            player.AddSpiritStock(spirit.mSPIRIT_ID);
            // Either the lowest level or the highest, so that both ends occur.
            player.SetSpiritLevel(spirit.mSPIRIT_ID, chance.Next(2) == 0 ? 1 : SpiritFunctions.GetSpiritLevelMax(spirit.mSPIRIT_ID));
        }
        foreach (int piece in CLayoutObjectData.mLayoutObjectDataStructDic.Keys) player.AddLayoutObject(piece, 0, 2);
        // One to 59 of each item, never none.
        player.NetworkRequestAddUserItems(
            [.. CItemData.mItemDataStructDic.Keys.Append(DefineCommon.TICKET_ID).Select(item =>
                new UserItem { item_id = item, num = chance.Next(1, 60) })],
            null);
    }
}
