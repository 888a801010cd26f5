using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineUI;

namespace Quorel;

/// <content>Fields behind doors: how the player opens one, and how long it stays open.</content>
public sealed partial class UIWorldEventSelectionController
{
    [Child(Map + "/Time")] private readonly SceneObject mObjectTime = null!;
    [Child(Map + "/Time/Text_Time")] private readonly Text mTextLimitTime = null!;
    [Child("State")] private readonly SceneObject mObjectState = null!;
    [Child("State/Title/Sprite_Base/Text_Title")] private readonly Text mTextState = null!;

    /// <summary>What the main button does with the chosen field.</summary>
    private Action? mNextDelegate;

    private Action? mTimeDelegate;

    /// <summary>The field behind the open door whose time is shown.</summary>
    private int mNowOpenField = -1;

    /// <summary>The door of the chosen field as it is shown.</summary>
    private PlayerEventFieldParameter shownDoor;

    /// <summary>The time for which the doors are shown.</summary>
    private long shownTime = -1;

    private static long Now => ServerInfoManager.Instance.present_utime;

    private static int KeyItem => CItemDefine.GetData((int)CItemDefine.ITEM_ENUM.SPECIAL_KEY).mItemId;

    private static int KeyCount => Player.GetItemParamById(KeyItem).mCount;

    /// <summary>Whether a field can be entered at a time: no door shuts it off.</summary>
    public static bool IsOpen(int field_id, long now) => LimitOf(field_id) < 1 || DoorAt(field_id, now).mIsOpen;

    protected override void OnPause(bool isPaused)
    {
        if (!isPaused && UIManager.IsClosed(UI_CALL_DEFINITION.DIALOG_WINDOW_ERROR)) Player.NetworkRequestHello(mTimeDelegate);
    }

    /// <summary>A door at a time. When its time is over it falls shut, and with a new day it can be opened for nothing again.</summary>
    private static PlayerEventFieldParameter DoorAt(int field_id, long now)
    {
        Player.ResetEventFieldParam(now);
        if (Player.GetEventFieldParam(field_id).mCloseTime < now) Player.CloseEventFieldParam(field_id);
        return Player.GetEventFieldParam(field_id);
    }

    /// <summary>Shows how long a door stays open.</summary>
    private void ShowTimeOf(int field_id)
    {
        if (LimitOf(field_id) < 1) return;
        mNowOpenField = field_id;
        mObjectTime.IsActive = true;
        ShowTime();
    }

    /// <summary>Minutes for which a door stays open; 0 where there is none.</summary>
    private static int LimitOf(int field_id) =>
        CFieldStageEventData.mFieldStageEventDataStructDic.TryGetValue(field_id, out var row) ? row.mLimitTime : 0;

    private void ShowDoor(bool is_minigame)
    {
        shownDoor = DoorAt(mSelectingAreaId, Now);
        if (LimitOf(mSelectingAreaId) < 1 || shownDoor.mIsOpen) SetOpen();
        else if (shownDoor.mIsClosed) SetClose();
        else SetNotOpen();
        if (is_minigame) mTextOK.Value = UIManager.GetCommonUIText(ID_UI_TEXT_0000009);
    }

    private void SetOpen()
    {
        mObjectState.IsActive = false;
        SetNext(Player.HasFieldVillager() ? ID_UI_TEXT_0601005 : ID_UI_TEXT_0000009, true,
            () => mDecideDelegate?.Invoke(mSelectingAreaId, mSelectingDifficultyId));
    }

    private void SetNotOpen()
    {
        ShowState(ID_UI_TEXT_0601012);
        SetNext(ID_UI_TEXT_0601007, true, CheckOpenEventField);
    }

    private void SetClose()
    {
        ShowState(ID_UI_TEXT_0601013);
        mObjectTime.IsActive = false;
        SetNext(ID_UI_TEXT_0601008, KeyCount > 0, CheckReOpenItemConsume);
    }

    private void ShowState(CCommonUiText.COMMON_UI_TEXT text)
    {
        mObjectState.IsActive = true;
        mTextState.Value = UIManager.GetCommonUIText(text);
    }

    private void SetNext(CCommonUiText.COMMON_UI_TEXT label, bool is_possible, Action action)
    {
        mTextOK.Value = UIManager.GetCommonUIText(label);
        mUIButtonOKController.SetInteractable(is_possible);
        mNextDelegate = action;
    }

    private void CheckOpenEventField() => Ask(ID_UI_TEXT_0601009, OpenField);

    private void OpenField()
    {
        Player.OpenEventFieldParam(mSelectingAreaId, LimitOf(mSelectingAreaId), Now);
        ShowTimeOf(mSelectingAreaId);
        ShowDoor(false);
        Player.SavePlayerData();
    }

    /// <summary>Whoever uses a key shortly before midnight is told that it won't last.</summary>
    private void CheckReOpenItemConsume()
    {
        if (KeyCount < 1) return;
        if (TimeSupervision.GetDateTime(Now) is { Hour: 23, Minute: >= 30 }) Ask(ID_UI_TEXT_0601016, OpenItemConsumeDialog);
        else OpenItemConsumeDialog();
    }

    private void OpenItemConsumeDialog()
    {
        var dialog = UIManager.Open<UIWindowDialog01Manager>()!.GetWindowDialog01Controller();
        dialog.AskToConsume(ID_UI_TEXT_0601010, KeyItem, OpenFieldByUseItem);
        dialog.SetTextButtonLeftOK(UIManager.GetCommonUIText(ID_UI_TEXT_0000001));
        dialog.SetTextButtonRightCancel(UIManager.GetCommonUIText(ID_UI_TEXT_0000002));
    }

    /// <summary>Opens the door again, with a key unless a new day has begun while the player was thinking.</summary>
    private void OpenFieldByUseItem()
    {
        if (!DoorAt(mSelectingAreaId, Now).mIsClosed)
        {
            OpenField();
            return;
        }
        Player.NetworkRequestConsumeUserItems([new() { item_id = KeyItem, num = 1 }], () =>
        {
            mTimeDelegate?.Invoke();
            OpenField();
        });
    }

    private static void Ask(CCommonUiText.COMMON_UI_TEXT question, Action action) =>
        UIManager.Open<UIWindowDialog02Manager>()!.GetWindowDialog02Controller().Ask(UIManager.GetCommonUIText(question), action);

    /// <summary>Lets a door fall shut before the player's eyes.</summary>
    private void StepDoors()
    {
        if (Now == shownTime) return;
        shownTime = Now;
        ShowTime();
        if (LimitOf(mSelectingAreaId) < 1) return;
        var door = DoorAt(mSelectingAreaId, Now);
        if ((door.mIsOpen, door.mIsClosed) != (shownDoor.mIsOpen, shownDoor.mIsClosed)) ShowDoor(false);
    }

    private void ShowTime()
    {
        if (!mObjectTime.IsActive) return;
        var door = DoorAt(mNowOpenField, Now);
        mObjectTime.IsActive = door.mIsOpen;
        long left = Math.Max(0, door.mCloseTime - Now);
        string time = $"{left % 3600 / 60:00}{UIManager.GetCommonUIText(ID_UI_TEXT_0001002)}{left % 60:00}";
        mTextLimitTime.Value =
            GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.JP ? UIManager.GetCommonUIText(ID_UI_TEXT_0000008) + time : time;
    }
}
