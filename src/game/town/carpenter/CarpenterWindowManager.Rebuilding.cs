using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CTutorialData.TUTORIAL_TYPE;
using static Quorel.DefineUI;

namespace Quorel;

/// <content>Works on a house that stands: it grows by a level, or another one takes its place. Who lives there stays.</content>
public sealed partial class CarpenterWindowManager
{
    /// <summary>Lets the player choose the house that is to grow.</summary>
    /// <param name="is_open">Whether the map begins anew; else it comes back as it was.</param>
    public void SetCarpenterMapExtend(bool is_open) => ChooseHouse(is_open, isGrowing: true, site =>
    {
        mSelectingAnchorId = site;
        SetCarpenterInfoExtend();
        SoundManager.PlaySE(COMMON_SE_ENTER_01);
    }, TUTORIAL_BUILDING_EXTEND_01, UI_TEXT_INFORMATION_EXTEND_FAILED, CARPENTER_EXTEND_COMMENT);

    /// <summary>Shows the house before it is decided.</summary>
    public void SetCarpenterInfoExtend() => ShowSite(() =>
    {
        UIManager.Close(UI_CALL_DEFINITION.CARPENTER_MAP);
        SetCarpenterConfirmationExtend();
    });

    /// <summary>Shows what the house's next level costs.</summary>
    public void SetCarpenterConfirmationExtend()
    {
        var house = CTownBuildingData.GetData(Player.GetBuildingParam(mSelectingAnchorId).mBuildingId);
        var window = UIManager.Open<UICarpenterHomeConfirmationManager>()!;
        window.GetWindowMenuController().SetReturn(UI_CALL_DEFINITION.CARPENTER_HOME_CONFIRMATION,
            () => SetCarpenterMapExtend(true));
        window.GetCarpenterHomeConfirmationController().SetupVillager(house.mNextBuildingId,
            building => Rework(
                building, mExtendDelegate, SetWorkingDialogExtend, UI_CALL_DEFINITION.CARPENTER_HOME_CONFIRMATION),
            UIItemHintManager.Tell);
        if (Carpentry.IsKnown(CTownBuildingData.GetData(house.mNextBuildingId))) return;
        Comment(window.GetMessageSystemController(), CARPENTER_HOME_COMMENT_04);
    }

    public void SetWorkingDialogExtend() => TellWork(CARPENTER_EXTEND_TEXT_03, () => SetCarpenterMapExtend(true));

    /// <summary>Lets the player choose the house that another one replaces.</summary>
    /// <inheritdoc cref="SetCarpenterMapExtend"/>
    public void SetCarpenterMapRebuilding(bool is_open) => ChooseHouse(is_open, isGrowing: false, site =>
    {
        mSelectingAnchorId = site;
        UIManager.Close(UI_CALL_DEFINITION.CARPENTER_MAP);
        SetCarpenterShoppingRebuild(true);
        SoundManager.PlaySE(COMMON_SE_ENTER_01);
    }, TUTORIAL_BUILDING_REBUILD_01, UI_TEXT_INFORMATION_REBUILD_FAILED, CARPENTER_REBUILD_COMMENT);

    /// <summary>Lets the player choose the new house.</summary>
    /// <inheritdoc cref="SetCarpenterShoppingBuild"/>
    public void SetCarpenterShoppingRebuild(bool is_open)
    {
        var window = UIManager.Open<UICarpenterShoppingManager>()!;
        var catalogue = window.GetCarpenterShoppingController();
        catalogue.SetupRebuildAnimation();
        window.GetWindowMenuController().SetReturn(UI_CALL_DEFINITION.CARPENTER_SHOPPING, () => SetCarpenterMapRebuilding(true));
        if (!is_open) return;
        catalogue.SetupRebuild(mSelectingAnchorId);
        catalogue.SetDecideFunc(building_id =>
        {
            mSelectingBuildingId = building_id;
            UIManager.Close(UI_CALL_DEFINITION.CARPENTER_SHOPPING);
            SetCarpenterConfirmationRebuild();
            SoundManager.PlaySE(COMMON_SE_ENTER_01);
        });
    }

    /// <summary>Shows what the new house costs.</summary>
    public void SetCarpenterConfirmationRebuild()
    {
        var window = UIManager.Open<UICarpenterHomeConfirmationManager>()!;
        window.GetWindowMenuController().SetReturn(UI_CALL_DEFINITION.CARPENTER_HOME_CONFIRMATION,
            () => SetCarpenterShoppingRebuild(false));
        window.GetCarpenterHomeConfirmationController().SetupVillager(mSelectingBuildingId, _ =>
        {
            if (LevelOfChosenHouse() > 1) SetDialogRebuilding();
            else Rebuild(UI_CALL_DEFINITION.CARPENTER_HOME_CONFIRMATION);
        }, UIItemHintManager.Tell);
    }

    /// <summary>Reminds the player that the house loses its level.</summary>
    public void SetDialogRebuilding() => OpenDialog().Ask(
        UIManager.GetCommonUIText(UI_TEXT_DIALOG_02_REBUILD_01) + LevelOfChosenHouse()
            + UIManager.GetCommonUIText(UI_TEXT_DIALOG_02_REBUILD_02),
        () => Rebuild(UI_CALL_DEFINITION.CARPENTER_HOME_CONFIRMATION, UI_CALL_DEFINITION.DIALOG_WINDOW_02));

    public void SetWorkingDialogRebuilding() => TellWork(POPUP_PROGRESS_TITLE_03, () => SetCarpenterMapRebuilding(true));

    private int LevelOfChosenHouse() =>
        CTownBuildingData.GetData(Player.GetBuildingParam(mSelectingAnchorId).mBuildingId).mBuildingLv;

    private void Rebuild(params UI_CALL_DEFINITION[] covered) =>
        Rework(mSelectingBuildingId, mRebuildingDelegate, SetWorkingDialogRebuilding, covered);

    /// <summary>Opens the map of houses for a work on one of them.</summary>
    /// <param name="isGrowing">Houses that can't grow any more are marked and left alone.</param>
    private void ChooseHouse(bool is_open, bool isGrowing, Action<int> chosen, CTutorialData.TUTORIAL_TYPE tutorial,
        CCommonUiText.COMMON_UI_TEXT refusal, CCommonUiText.COMMON_UI_TEXT comment)
    {
        var window = UIManager.Open<UICarpenterMapManager>()!;
        window.GetWindowMenuController().SetReturn(UI_CALL_DEFINITION.CARPENTER_MAP, () => SetShopFrontOthers(true));
        if (!is_open) return;
        Comment(window.GetMessageSystemController(), comment);
        if (window.GetCarpenterMapController().SetupMap(building_func: Choose, is_max: isGrowing))
        {
            TutorialManager.ExplainOnce(tutorial);
        }
        else
        {
            Refuse(window.GetWindowMenuController(), UI_CALL_DEFINITION.CARPENTER_MAP, refusal, () => SetShopFrontOthers(true));
        }

        void Choose(int site)
        {
            if (HasSite(site)) chosen(site);
        }
    }

    /// <summary>Shows the house on the chosen site, over the map.</summary>
    private void ShowSite(Action decided) =>
        UIManager.Open<UICarpenterInformationManager>()!.GetCarpenterInformationController().SetupInformation(() =>
        {
            UIManager.Close(UI_CALL_DEFINITION.CARPENTER_INFO);
            decided();
            SoundManager.PlaySE(COMMON_SE_ENTER_01);
        }, static () =>
        {
            UIManager.Close(UI_CALL_DEFINITION.CARPENTER_INFO);
            SoundManager.PlaySE(COMMON_SE_CANCEL);
        }, mSelectingAnchorId, UIManager.GetCommonUIText(CARPENTER_BUILD_TEXT_01));

    /// <summary>Begins a work that changes the house on the chosen site, as soon as the server has told the time.</summary>
    private void Rework(int building, Action<int>? tell, Action end, params UI_CALL_DEFINITION[] covered) =>
        Player.NetworkRequestHello(() =>
        {
            var site = Player.GetBuildingParam(mSelectingAnchorId);
            site.mBuildingId = building;
            site.mIsBuild = true;
            site.mTimeStart = ServerInfoManager.Instance.last_server_utime;
            site.mTimeEnd = site.mTimeStart + CTownBuildingData.GetData(building).mDevTime * 60L;
            Player.SetBuildingParam(mSelectingAnchorId, site);
            Begin(tell, end, covered);
        });
}
