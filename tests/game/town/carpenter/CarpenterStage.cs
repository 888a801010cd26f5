/*
 * Prepares a settled player for the carpenter. Prepare runs through quests, gold, houses and
 * layout objects, while Do answers single words later, in the running game, and leaves unknown
 * ones to the base class.
 */
using static Quorel.CQuestEnum;

namespace Quorel.Tests.Game;

/// <summary>
/// Lets the player be rich, and two friends have houses already. A word brings what buildings need, or calls somebody who has
/// none.
/// </summary>
public sealed class CarpenterStage : SettledStage
{
    protected override void Prepare(PlayerData player)
    {
        foreach (int quest in (int[])[100103, 100104, 102]) Player.SetQuestStatusById(quest, QUEST_STATUS.QUEST_COMPLETE);
        Player.IncreaseGold(5000);
        // An elf house on site 103 and a fairy house on 102.
        Player.SetBuildingParam(103, new(2000011, (int)CCharacterSpeciesEnum.CHARACTER_SPECIES.ELF));
        Player.SetBuildingParam(102, new(2000033, (int)CCharacterSpeciesEnum.CHARACTER_SPECIES.FAIRY));
        Player.AddLayoutObject(2890, 0, 1);
        Player.AddLayoutObject(2891, 0, 1);
    }

    protected override void Do(string word)
    {
        switch (word)
        {
            case "materials":
                // Fifty of each go in by one request, with no callback to tell when it is done.
                int[] materials = [1001, 2001, 13001];
                Player.NetworkRequestAddUserItems(
                    [.. materials.Select(static item => new UserItem { item_id = item, num = 50 })], null);
                break;
            case "dumpling":
                var town = Scene.Find("MyTownManager")!.Get<MyTownManager>()!;
                // Touches the villager through his collider, as a tap would. He must be out in the
                // town, or the lookup fails.
                town.TouchTownObject(town.GetTownCharacterManager().GetAnchorSceneObject(102)!.Get<Collider>()!);
                break;
            default:
                base.Do(word);
                break;
        }
    }
}
