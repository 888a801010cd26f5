namespace Quorel;

/// <content>What passes between the player and the friend: a chat with the villager, its gift, and a heart.</content>
public sealed partial class VisitManager
{
    /// <summary>How far before the middle of the picture a heart rises, and how far to its side and above it.</summary>
    private const float LOVE_MUL_FORWARD = 3, LOVE_MUL_RIGHT = 3.5f, LOVE_MUL_UP = -1;

    /// <summary>The view at which these hold.</summary>
    private const float DEFAULT_EFFECT_CAMERA_SIZE = 2.2f;

    /// <summary>In so many homes a day the player gets something.</summary>
    private const int TALK_PRESENT_MAX = 25;

    private UserInformation Friend => mPlayerDataManager.GetVisitUserInfo()!;

    /// <summary>Leaves the friend a heart.</summary>
    public void OnClickLove() => mPlayerDataManager.NetworkRequestSendLovePoint(sent_today =>
    {
        SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_LOVERITY_UP_01);
        if (EffectManager.Play(CEffectDefine.EFFECT_ENUM.CHARACTER_HEART) is { } heart) heart.Position = PlaceOfHeart();
        mButtonControllerLove.SetInteractable(sent_today == 0);
    }, Friend.pseudo_user_id, 1);

    /// <summary>Announces a gift, and then gives the home back to the player.</summary>
    public void PopupObtain(int item_id, int item_num)
    {
        var window = UIManager.Open<UIObtainingManager>()!.GetObtainingController();
        window.SetItem(item_id, item_num, false);
        window.SetFuncButtonOK(EndTalk);
    }

    private static Vector3 PlaceOfHeart()
    {
        var eye = EffectManager.mEffectCamera!;
        var camera = eye.Get<Camera>()!;
        float scale = (camera.OrthographicSize - DEFAULT_EFFECT_CAMERA_SIZE) * 0.5f + 1;
        return camera.ScreenToWorld(new(Screen.Width / 2, Screen.Height / 2, 0))
            + (eye.Forward * LOVE_MUL_FORWARD + eye.Right * LOVE_MUL_RIGHT + eye.Up * LOVE_MUL_UP) * scale;
    }

    protected override CommonTalkEventManager.EVENT_TYPE? PrepareTalk(TownCharacterController villager)
    {
        mEventCameraController.SetInitializeGroungPos();
        mCameraController.SetCameraMoveMode(false);
        return CommonTalkEventManager.EVENT_TYPE.FRIEND_TALK;
    }

    /// <summary>After the first talk of a day the villager has something for the player.</summary>
    protected override void AfterTalk()
    {
        var visited = mPlayerDataManager.GetListVisitPresent();
        string friend = Friend.pseudo_user_id;
        if (visited.Contains(friend) || visited.Count >= TALK_PRESENT_MAX || FriendGift.Draw((int)Friend.icon_id) is not { } gift)
        {
            EndTalk();
            return;
        }
        mStateManager.SetNextState(INTERIOR_STATE.WAITING_UI);
        mPlayerDataManager.NetworkRequestAddUserItems([gift], () =>
        {
            mPlayerDataManager.SetVisitPresentUserId(friend);
            mPlayerDataManager.SavePlayerData();
            PopupObtain(gift.item_id, gift.num);
        });
    }
}
