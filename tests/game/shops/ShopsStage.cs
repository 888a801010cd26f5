namespace Quorel.Tests.Game;

/// <summary>A player with coins in his purse and furniture at home. A word fills his bag with things that others want.</summary>
public sealed class ShopsStage : SettledStage
{
    protected override void Prepare(PlayerData player)
    {
        Player.IncreaseGold(5000);
        Player.SetItemFavorite(6001, true);
        foreach (int piece in (int[])[2800, 2802, 2804, 2808]) Player.AddLayoutObject(piece, 0, 3);
        Player.AddLayoutObject(2802, 1, 1);
    }

    protected override void Do(string word)
    {
        if (word != "goods") base.Do(word);
        Player.NetworkRequestAddUserItems([.. CItemData.mItemDataStructDic.Keys.Where(static (_, i) => i % 7 != 3)
            .Select(static item => new UserItem { item_id = item, num = 12 })], null);
    }
}
