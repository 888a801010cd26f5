using static Quorel.CUiEtcAtlasData.ICON_ETC;

namespace Quorel;

/// <summary>The medals for the places in the month's ranking by love points.</summary>
internal static class FriendMedals
{
    private static readonly CUiEtcAtlasData.ICON_ETC[] medals =
    [
        ICON_MEDAL_LOVERANKING_MEDAL_GOLD, ICON_MEDAL_LOVERANKING_MEDAL_SILVER, ICON_MEDAL_LOVERANKING_MEDAL_COPPER,
        ICON_MEDAL_LOVERANKING_MEDAL_BRONZE,
    ];

    /// <param name="rank">0 for somebody who has no place.</param>
    /// <param name="hasBronze">Whether all places behind the third get a medal too.</param>
    public static void ShowMedal(this Image image, int rank, bool hasBronze = false)
    {
        int medal = Math.Min(rank, medals.Length);
        image.Object.IsActive = medal >= 1 && (hasBronze || medal < medals.Length);
        if (!image.Object.IsActive) return;
        image.Show(UIManager.AtlasManager.GetSpriteFromEtcAtlas(medals[medal - 1]), UIManager.AtlasManager.GetEtcIconMaterial());
    }
}
