using static Quorel.CTownBuildingCategoryData;

namespace Quorel.Content;

/// <summary>Finds pages of the picture book that nothing gives, and which would keep it from ever being complete.</summary>
internal sealed class PageCheck(IReadOnlyList<AuthoredTable> tables)
{
    private const string Page = "mCatalogNumber";

    public void Run()
    {
        var given = Given();
        foreach (var table in tables)
        {
            if (table.Store.Fields.FirstOrDefault(static f => f.Name == Page) is not { } page) continue;
            foreach (var (line, records) in table.Rows)
            {
                object row = records[0];
                if ((int)page.Get(row)! < 1 || IsOfLaterChapter(table, row) || ComesByItself(row)) continue;
                if (!given.Contains((table.Store.Table, (int)table.Store.Fields[0].Get(row)!)))
                    table.Lack(line, Page, "nothing gives this page of the picture book");
            }
        }
    }

    private HashSet<(Type Table, int Key)> Given() =>
    [
        .. from table in tables
           from column in table.Store.Fields
           from gift in column.Rules<GivesAttribute>()
           from row in table.Rows
           select (gift.Table, (int)column.Get(row.Records[0])!),
    ];

    /// <summary>The book doesn't count what isn't out yet.</summary>
    private static bool IsOfLaterChapter(AuthoredTable table, object row) =>
        table.Store.Fields.Any(f => f.Name == "mChapterId" && f.Get(row) is > 1);

    /// <summary>Whether its own row says how it is bought, made, met or built.</summary>
    private bool ComesByItself(object row) => row switch
    {
        CItemData.SItemData item => item.mShopPrice > 0,
        CLayoutObjectData.SLayoutObjectData piece => piece.mForcedCaralogOpen
            || (piece.mDevMoney > 0 && piece.mDevCraftLevel <= TopLevelOf(BUILDING_CATEGORY.FURNITURE)),
        CMonsterData.SMonsterData monster => monster.mStageId1 >= 0,
        CRecipeData.SRecipeData => true,
        // Only what the carpenters finish is noted, and the first home stands from the beginning.
        CTownBuildingData.STownBuildingData building => building.mDevCraftLevel <= TopLevelOf(BUILDING_CATEGORY.CARPENTER)
            && (building.mBuildingLv > 1 || building.mBuildingCategory == (int)BUILDING_CATEGORY.VILLAGER),
        _ => false,
    };

    private int TopLevelOf(BUILDING_CATEGORY workshop) => tables.SelectMany(static t => t.Rows).Select(static r => r.Records[0])
        .OfType<CTownBuildingData.STownBuildingData>().Where(b => b.mBuildingCategory == (int)workshop)
        .Select(static b => b.mBuildingLv).DefaultIfEmpty().Max();
}
