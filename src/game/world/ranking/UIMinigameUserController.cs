/*
 * Fills the parts that a ranking row and a ranking card share: the portrait, the level and the
 * medal. The derived classes hand in their own images and texts, and nothing is kept here between
 * calls.
 */
using static Quorel.CUiEtcAtlasData.ICON_ETC;

namespace Quorel;

/// <summary>A user in the ranking, with a medal for the first three.</summary>
public abstract class UIMinigameUserController : UIWindowController
{
    private static readonly CUiEtcAtlasData.ICON_ETC[] medals =
    [
        ICON_MEDAL_MINIGAME_01_RANKING_MEDAL_GOLD, ICON_MEDAL_MINIGAME_01_RANKING_MEDAL_SILVER,
        ICON_MEDAL_MINIGAME_01_RANKING_MEDAL_COPPER,
    ];

    protected static void ShowPerson(Image icon, Text level, UserInformation user)
    {
        var atlases = UIManager.AtlasManager;
        // A user with no icon chosen, which is an icon_id of 0, gets the hero's portrait.
        int character = user.icon_id > 0 ? (int)user.icon_id
            : CCharacterDefine.GetData((int)CCharacterDefine.CHARACTER_ENUM.HERO).mCharacterId;
        icon.Show(atlases.GetCharacterIcon(character), atlases.GetCharacterIconMaterial());
        level.Value = UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_LEVEL) + user.level;
    }

    protected static void ShowMedal(Image image, uint rank)
    {
        // Ranks count from 1, so rank 1 takes medals[0]. The lower bound matters because rank is
        // unsigned and 0 - 1 would wrap round.
        bool hasMedal = rank >= 1 && rank <= medals.Length;
        image.Object.IsActive = hasMedal;
        if (!hasMedal) return;
        var atlases = UIManager.AtlasManager;
        image.Show(atlases.GetSpriteFromEtcAtlas(medals[rank - 1]), atlases.GetEtcIconMaterial());
    }
}
