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

    private Action<long>? mSetNowTimeDelegate;

    /// <summary>The open door whose time is shown.</summary>
    private PlayerEventFieldParameter mNowOpenFieldParam;

    private long mNowTime = -1;

    /// <summary>The part of the next second that has passed.</summary>
    private float mServerUpdate;

    private static int KeyItem => CItemDefine.GetData((int)CItemDefine.ITEM_ENUM.SPECIAL_KEY).mItemId;

    private static int KeyCount => Player.GetItemParamById(KeyItem).mCount;

    protected override void OnPause(bool isPaused)
    {
        if (isPaused || !UIManager.IsClosed(UI_CALL_DEFINITION.DIALOG_WINDOW_ERROR)) return;
        Player.NetworkRequestHello(() =>
        {
            SetClock(ServerInfoManager.Instance.last_server_utime);
            mSetNowTimeDelegate?.Invoke(mNowTime);
        });
    }

    private void SetClock(long now)
    {
        mNowTime = now;
        mServerUpdate = 0;
        ShowTime();
    }

    /// <summary>Closes a door whose time is over, and shows the time of one that is open.</summary>
    private void ShowTimeOf(int field_id)
    {
        if (LimitOf(field_id) < 1) return;
        var door = Player.GetEventFieldParam(field_id);
        if (door.mCloseTime < mNowTime)
        {
            Player.CloseEventFieldParam(field_id);
            mObjectTime.IsActive = false;
        }
        else if (door.mIsOpen)
        {
            mNowOpenFieldParam = door;
            mObjectTime.IsActive = true;
        }
        ShowTime();
    }

    /// <summary>Minutes for which a door stays open; 0 where there is none.</summary>
    private static int LimitOf(int field_id) =>
        CFieldStageEventData.mFieldStageEventDataStructDic.TryGetValue(field_id, out var row) ? row.mLimitTime : 0;

    private void ShowDoor(bool is_minigame)
    {
        var door = Player.GetEventFieldParam(mSelectingAreaId);
        if (LimitOf(mSelectingAreaId) < 1 || door.mIsOpen) SetOpen();
        else if (door.mIsClosed) SetClose();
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
        Player.OpenEventFieldParam(mSelectingAreaId, LimitOf(mSelectingAreaId), mNowTime);
        mNowOpenFieldParam = Player.GetEventFieldParam(mSelectingAreaId);
        mObjectTime.IsActive = true;
        ShowTime();
        SetOpen();
        Player.SavePlayerData();
    }

    /// <summary>Whoever uses a key shortly before midnight is told that it won't last.</summary>
    private void CheckReOpenItemConsume()
    {
        if (KeyCount < 1) return;
        if (TimeSupervision.GetDateTime(mNowTime) is { Hour: 23, Minute: >= 30 }) Ask(ID_UI_TEXT_0601016, OpenItemConsumeDialog);
        else OpenItemConsumeDialog();
    }

    private void OpenItemConsumeDialog()
    {
        var dialog = UIManager.Open<UIWindowDialog01Manager>()!.GetWindowDialog01Controller();
        dialog.AskToConsume(ID_UI_TEXT_0601010, KeyItem, OpenFieldByUseItem);
        dialog.SetTextButtonLeftOK(UIManager.GetCommonUIText(ID_UI_TEXT_0000001));
        dialog.SetTextButtonRightCancel(UIManager.GetCommonUIText(ID_UI_TEXT_0000002));
    }

    private void OpenFieldByUseItem() =>
        Player.NetworkRequestConsumeUserItems([new() { item_id = KeyItem, num = 1 }], OpenField);

    private static void Ask(CCommonUiText.COMMON_UI_TEXT question, Action action) =>
        UIManager.Open<UIWindowDialog02Manager>()!.GetWindowDialog02Controller().Ask(UIManager.GetCommonUIText(question), action);

    private void TextLimitTimeUpdate()
    {
        mServerUpdate += Clock.FrameTime;
        if (mServerUpdate < 1) return;
        mServerUpdate = 0;
        mNowTime++;
        ShowTime();
    }

    private void ShowTime()
    {
        if (!mObjectTime.IsActive) return;
        long left = Math.Max(0, mNowOpenFieldParam.mCloseTime - mNowTime);
        string time = $"{left % 3600 / 60:00}{UIManager.GetCommonUIText(ID_UI_TEXT_0001002)}{left % 60:00}";
        mTextLimitTime.Value =
            GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.JP ? UIManager.GetCommonUIText(ID_UI_TEXT_0000008) + time : time;
    }
}
