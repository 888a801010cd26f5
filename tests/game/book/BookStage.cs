/*
 * Prepares the player for the tests of the picture book, with gaps in each kind of find so that
 * known and unknown entries stand side by side.
 */
namespace Quorel.Tests.Game;

/// <summary>A player who has found much, but not everything, and looked at some of it.</summary>
public sealed class BookStage : SettledStage
{
    protected override void Prepare(PlayerData player)
    {
        // Gaps go by position, not by number: positions 3, 8, 13 and so on stay unknown.
        player.mListDiscoveredItem.AddRange(CItemData.mItemDataStructDic.Keys.Where(static (_, i) => i % 5 != 3));
        player.mListPictureBookCheckedItem.AddRange([1001, 2001]);
        player.mListDiscoveredMonster.AddRange(CMonsterData.mMonsterDataStructDic.Keys.Where(static (_, i) => i % 3 != 2));
        player.mListDiscoveredFurniture.AddRange(CLayoutObjectData.mLayoutObjectDataStructDic.Keys.Where(static (_, i) => i % 4 != 1));
        player.mListDiscoveredHome.AddRange([100001, 100002, 2000011, 2000021]);
        player.mListDiscoveredSpirit.AddRange([1010011, 1010021, 2010151, 3010321, 4010421]);
        Player.AddSpiritStock(1010011);
        Player.AddSpiritStock(4010421);
        // Egg 3 is found but land 3 is not, so that egg's page has a land whose name must stay
        // hidden.
        player.mListDiscoveredEgg.AddRange([1, 2, 3]);
        player.mListDiscoveredLand.AddRange([1, 2]);
    }
}
