using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CTutorialData.TUTORIAL_TYPE;
using static Quorel.DefineUI;

namespace Quorel;

/// <content>A new house for a villager, from the catalogue to the hammers; and the player's own home.</content>
public sealed partial class CarpenterWindowManager
{
    /// <summary>Homes to which the carpenters add a room: it comes with a wallpaper and a floor.</summary>
    private static readonly int[] homesWithNewRoom = [4, 7];

    /// <summary>That wallpaper and floor.</summary>
    private static readonly int[] papersOfNewRoom = [101, 102];

    /// <summary>Lets the player choose what is to be built.</summary>
    /// <param name="is_open">Whether the catalogue begins anew; else it comes back as it was.</param>
    public void SetCarpenterShoppingBuild(bool is_open)
    {
        var window = UIManager.Open<UICarpenterShoppingManager>()!;
        var catalogue = window.GetCarpenterShoppingController();
        catalogue.SetupBuildAnimation();
        window.GetWindowMenuController().SetReturn(UI_CALL_DEFINITION.CARPENTER_SHOPPING, () => SetShopFrontOthers(true));
        if (!is_open) return;
        catalogue.SetupBuild();
        catalogue.SetDecideFunc(building_id =>
        {
            // The catalogue can be touched while it is told that the town is full.
            if (Carpentry.CountHouses() >= Carpentry.MostHouses) return;
            mSelectingBuildingId = building_id;
            UIManager.Close(UI_CALL_DEFINITION.CARPENTER_SHOPPING);
            SetCarpenterConfirmationBuild();
            SoundManager.PlaySE(COMMON_SE_ENTER_01);
        });
        Comment(window.GetMessageSystemController(), CARPENTER_BUILD_COMMENT);
        if (Carpentry.CountHouses() < Carpentry.MostHouses) return;
        Refuse(window.GetWindowMenuController(), UI_CALL_DEFINITION.CARPENTER_SHOPPING, UI_TEXT_INFORMATION_BUILD_LIMIT,
            () => SetShopFrontOthers(true));
    }

    /// <summary>Shows what the chosen house costs.</summary>
    public void SetCarpenterConfirmationBuild()
    {
        var window = UIManager.Open<UICarpenterHomeConfirmationManager>()!;
        window.GetWindowMenuController().SetReturn(UI_CALL_DEFINITION.CARPENTER_HOME_CONFIRMATION,
            () => SetCarpenterShoppingBuild(false));
        window.GetCarpenterHomeConfirmationController().SetupVillager(mSelectingBuildingId, _ =>
        {
            UIManager.Close(UI_CALL_DEFINITION.CARPENTER_HOME_CONFIRMATION);
            SetCarpenterMapBuild();
            SoundManager.PlaySE(COMMON_SE_ENTER_01);
        }, UIItemHintManager.Tell);
    }

    /// <summary>Lets the player choose a free site.</summary>
    public void SetCarpenterMapBuild()
    {
        var window = UIManager.Open<UICarpenterMapManager>()!;
        window.GetWindowMenuController().SetReturn(UI_CALL_DEFINITION.CARPENTER_MAP, SetCarpenterConfirmationBuild);
        bool isPossible = window.GetCarpenterMapController().SetupMap(popup_func: site =>
        {
            if (!HasSite(site)) return;
            mSelectingAnchorId = site;
            SetDialogBuild();
        }, popup_text: UIManager.GetCommonUIText(CARPENTER_BUILD_TEXT_01));
        if (isPossible) return;
        Refuse(window.GetWindowMenuController(), UI_CALL_DEFINITION.CARPENTER_MAP, UI_TEXT_INFORMATION_BUILD_FAILED,
            () => SetShopFrontOthers(true));
    }

    /// <summary>Asks once more; then the work begins.</summary>
    public void SetDialogBuild() => OpenDialog().Ask(UIManager.GetCommonUIText(UI_TEXT_DIALOG_02_BUILD_01),
        () => Player.SetBuilding(mSelectingAnchorId, mSelectingBuildingId, _ => Begin(mBuildDelegate, SetWorkingDialogBuild,
            UI_CALL_DEFINITION.CARPENTER_MAP, UI_CALL_DEFINITION.DIALOG_WINDOW_02), -1));

    /// <summary>Tells how long the work will take.</summary>
    public void SetWorkingDialogBuild() => TellWork(CARPENTER_BUILD_TEXT_02, () => SetCarpenterShoppingBuild(true));

    /// <summary>Shows the player's home beside what it could become.</summary>
    /// <param name="is_open">Whether the window begins anew; else it comes back as it was.</param>
    public void SetCarpenterHome(bool is_open)
    {
        var window = UIManager.Open<UICarpenterHomeManager>()!;
        var home = window.GetCarpenterHomeController();
        window.GetWindowMenuController().SetReturn(UI_CALL_DEFINITION.CARPENTER_HOME, () => SetShopFrontTop(false, true));
        if (!is_open)
        {
            home.PlayAnimation();
            return;
        }
        Comment(window.GetMessageSystemController(), home.SetupHome(() =>
        {
            if (!HasSite(Carpentry.HomeSite)) return;
            UIManager.Close(UI_CALL_DEFINITION.CARPENTER_HOME);
            SetCarpenterHomeConfirmation();
            SoundManager.PlaySE(COMMON_SE_ENTER_01);
        }, () => mGoHomeDelegate?.Invoke(), () => SetCarpenterHome(true)));
        TutorialManager.ExplainOnce(TUTORIAL_MYHOME_EXTEND_01);
    }

    /// <summary>Shows what the next home costs.</summary>
    public void SetCarpenterHomeConfirmation()
    {
        var window = UIManager.Open<UICarpenterHomeConfirmationManager>()!;
        window.GetWindowMenuController().SetReturn(UI_CALL_DEFINITION.CARPENTER_HOME_CONFIRMATION, () => SetCarpenterHome(false));
        window.GetCarpenterHomeConfirmationController().SetupHome(ExtendHome, UIItemHintManager.Tell);
    }

    private void ExtendHome(int next_home_id) => Player.SetMyHome(next_home_id, _ =>
    {
        if (homesWithNewRoom.Contains(next_home_id))
        {
            foreach (int paper in papersOfNewRoom)
            {
                Player.AddLayoutObject(paper, 0, 1);
                Player.PlaceLayoutObject(paper, 0, 1);
            }
        }
        mSelectingAnchorId = Carpentry.HomeSite;
        Begin(mBuildDelegate, () => SetCarpenterHome(true), UI_CALL_DEFINITION.CARPENTER_HOME_CONFIRMATION);
    });

    /// <summary>Shows the work on the chosen site until the player goes on or it is done.</summary>
    private void TellWork(CCommonUiText.COMMON_UI_TEXT title, Action next) =>
        UIManager.Open<UIWorkingManager>()!.GetWorkingController().Setup(() =>
        {
            UIManager.Close(UI_CALL_DEFINITION.WORKING);
            next();
        }, mSelectingAnchorId, UIManager.GetCommonUIText(title));
}
