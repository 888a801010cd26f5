using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CTutorialData.TUTORIAL_TYPE;
using static Quorel.DefineUI;

namespace Quorel;

/// <content>Houses that move, and the maps that events and conversations open.</content>
public sealed partial class CarpenterWindowManager
{
    /// <summary>Where the house on the chosen site is to go.</summary>
    private int mSelectingAnchorDestId;

    /// <summary>Lets the player choose the house that moves.</summary>
    /// <inheritdoc cref="SetCarpenterMapExtend"/>
    public void SetCarpenterMapSrcRelocate(bool is_open) => ChooseHouse(is_open, isGrowing: false, site =>
    {
        mSelectingAnchorId = site;
        SetCarpenterInfoRelocate();
        SoundManager.PlaySE(COMMON_SE_ENTER_01);
    }, TUTORIAL_BUILDING_RELOCATE_01, UI_TEXT_INFORMATION_RELOCATE_FAILED_01, CARPENTER_RELOCATE_COMMENT_01);

    /// <summary>Shows the house before it is decided.</summary>
    public void SetCarpenterInfoRelocate() => ShowSite(() => SetCarpenterMapDestRelocate(true));

    /// <summary>Lets the player choose where it goes: to a free site, or in exchange for another house.</summary>
    /// <inheritdoc cref="SetCarpenterMapExtend"/>
    public void SetCarpenterMapDestRelocate(bool is_open)
    {
        var window = UIManager.Open<UICarpenterMapManager>()!;
        window.GetWindowMenuController().SetReturn(UI_CALL_DEFINITION.CARPENTER_MAP, () => SetCarpenterMapSrcRelocate(true));
        if (!is_open) return;
        Comment(window.GetMessageSystemController(), CARPENTER_RELOCATE_COMMENT_02);
        bool isPossible = window.GetCarpenterMapController().SetupMap(
            Choose, Choose, _ =>
            {
                SetCarpenterMapSrcRelocate(true);
                SoundManager.PlaySE(COMMON_SE_CANCEL);
            }, popup_text: UIManager.GetCommonUIText(CARPENTER_RELOCATE), selecting_anchor_id: mSelectingAnchorId);
        if (isPossible) return;
        Refuse(window.GetWindowMenuController(), UI_CALL_DEFINITION.CARPENTER_MAP, UI_TEXT_INFORMATION_RELOCATE_FAILED_02,
            () => SetCarpenterMapSrcRelocate(true));

        void Choose(int site)
        {
            mSelectingAnchorDestId = site;
            SetCarpenterMoveRelocate();
            SoundManager.PlaySE(COMMON_SE_ENTER_01);
        }
    }

    /// <summary>Shows both sites side by side.</summary>
    public void SetCarpenterMoveRelocate() => UIManager.Open<UICarpenterMoveManager>()!.GetCarpenterMoveController().SetupMove(
        Relocate, static () => UIManager.Close(UI_CALL_DEFINITION.CARPENTER_MOVE), mSelectingAnchorId, mSelectingAnchorDestId);

    public void SetDialogRelocate() => OpenDialog().Tell(UIManager.GetCommonUIText(UI_TEXT_DIALOG_02_RELOCATE_01), () =>
    {
        UIManager.Close(UI_CALL_DEFINITION.CARPENTER_MOVE);
        SetCarpenterMapSrcRelocate(true);
    });

    /// <summary>Lets the player choose a free site for a house that an event puts up.</summary>
    /// <param name="close_func">Runs when there is none.</param>
    public void SetCarpenterMapBuildInEvent(Action<int>? build_func, Action? close_func)
    {
        var window = OpenMapInEvent(close_func, CARPENTER_EVENT_TEXT_01);
        // The event needs an answer.
        window.GetWindowMenuController().SetReturnButton(false);
        bool isPossible = window.GetCarpenterMapController().SetupMap(
            popup_func: site => Settle(site, UI_TEXT_DIALOG_02_BUILD_01, build_func),
            popup_text: UIManager.GetCommonUIText(CARPENTER_BUILD_TEXT_01));
        if (!isPossible) RefuseInEvent(window, close_func);
    }

    /// <summary>Lets the player choose an empty house for a villager who moves in.</summary>
    /// <param name="close_func">Runs when there is none, or the player chooses none.</param>
    public void SetCarpenterMapSettleInEvent(SettleDelegate? settle_func, Action? close_func)
    {
        var window = OpenMapInEvent(close_func, CARPENTER_EVENT_TEXT_02);
        bool isPossible = window.GetCarpenterMapController().SetupMapSettle(
            site => Settle(site, UI_TEXT_DIALOG_02_VILLAGER_01, chosen => settle_func?.Invoke(chosen)));
        if (!isPossible) RefuseInEvent(window, close_func);
    }

    private static UICarpenterMapManager OpenMapInEvent(Action? close_func, CCommonUiText.COMMON_UI_TEXT comment)
    {
        var window = UIManager.Open<UICarpenterMapManager>()!;
        window.GetWindowMenuController().SetReturn(UI_CALL_DEFINITION.CARPENTER_MAP, () => close_func?.Invoke());
        Comment(window.GetMessageSystemController(), comment);
        return window;
    }

    private static void Settle(int site, CCommonUiText.COMMON_UI_TEXT question, Action<int>? decided) =>
        OpenDialog().Ask(UIManager.GetCommonUIText(question), () =>
        {
            UIManager.Close(UI_CALL_DEFINITION.CARPENTER_MAP);
            decided?.Invoke(site);
        });

    private void RefuseInEvent(UICarpenterMapManager window, Action? close_func) =>
        Refuse(window.GetWindowMenuController(), UI_CALL_DEFINITION.CARPENTER_MAP, UI_TEXT_INFORMATION_BUILD_FAILED,
            () => close_func?.Invoke());

    /// <summary>The two sites exchange what stands on them, with everybody inside.</summary>
    private void Relocate()
    {
        var source = Player.GetBuildingParam(mSelectingAnchorId);
        var destination = Player.GetBuildingParam(mSelectingAnchorDestId);
        destination.mIsReclaim = true;
        Player.SetBuildingParam(mSelectingAnchorId, destination);
        Player.SetBuildingParam(mSelectingAnchorDestId, source);
        mRelocateDelegate?.Invoke(mSelectingAnchorId, mSelectingAnchorDestId);
        Player.SavePlayerData();
        SetDialogRelocate();
    }
}
