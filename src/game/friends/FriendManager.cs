using static Quorel.DefineUI.UI_CALL_DEFINITION;
using static Quorel.UIFriendMenuUpperController;

namespace Quorel;

/// <summary>
/// The friend menu while it is open, with the windows round it: users' cards, and what the player chooses for their own card.
/// That card is published when the menu opens and when it closes.
/// </summary>
public sealed class FriendManager
{
    private Action? mClosedFunction;
    private UIFriendMenuController mMenu = null!;
    private FRIEND_STATE mState = FRIEND_STATE.WAIT;

    public enum FRIEND_STATE
    {
        NONE = -1,
        WAIT,
        LIST,
        CARD,
        ICON_CHANGE,
        SKIN_CHANGE,
    }

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    private UIFriendMenuUpperController Tabs => mMenu.GetUIFriendMenuUpperController();

    public void SetClosedFunc(Action action) => mClosedFunction = action;

    /// <summary>Opens the menu on the followed users, or where the player left it for a visit.</summary>
    public void OpenMenuByMenuBar()
    {
        CheckCMyCardIconCharacterDisble();
        Player.NetworkRequestUpdateUserInfo(() => Player.NetworkRequestGetUserInfo(() =>
        {
            SetStateList();
            if (Player.IsVisitFriendHome()) Replay();
            else Tabs.ChangeToggleValue(ANIMATION_STATE.FOLLOW_LIST);
        }));
    }

    public void SetStateList()
    {
        mState = FRIEND_STATE.LIST;
        mMenu = UIManager.Open<UIFriendMenuManager>()!.GetUIFriendMenuController();
        mMenu.Flow = this;
        TutorialManager.ExplainOnce(CTutorialData.TUTORIAL_TYPE.TUTORIAL_FRIEND_MENU_01);
    }

    /// <summary>Opens the cards of the shown list.</summary>
    public void SetStateCard(IReadOnlyList<ListedUser> users, int start_index) => OpenCard(users, start_index,
        () => Tabs.ReOpenList(0), () => Tabs.ReOpenList(0));

    /// <summary>Opens the card of somebody whom the player searched for.</summary>
    public void SetStateSearchCard(ListedUser user)
    {
        Tabs.ChangeSearch();
        OpenCard([user], 0,
            () => Tabs.ChangeToggleValue(ANIMATION_STATE.FOLLOW_LIST), () => Tabs.ChangeToggleValue(ANIMATION_STATE.SEARCH));
    }

    /// <summary>Lets the player choose whose face their card shows.</summary>
    public void SetStateIconChange()
    {
        mState = FRIEND_STATE.ICON_CHANGE;
        UIManager.Open<UIFriendIconListManager>()!.OnClickReturnLister(ReturnToMyCard);
        UIManager.Close(FRIEND_MENU);
    }

    /// <summary>Lets the player choose what their card is printed on.</summary>
    public void SetStateSkinChange()
    {
        mState = FRIEND_STATE.SKIN_CHANGE;
        UIManager.Open<UIFriendSkinListManager>()!.OnClickReturnLister(ReturnToMyCard);
        UIManager.Close(FRIEND_MENU);
    }

    /// <summary>Looks for a user and opens their card.</summary>
    public void SearchUser(string user_id) => Player.NetworkRequestGetFollowList(() => Player.NetworkRequestGetUserInfo(() =>
    {
        if (Player.GetLastUserInformationOthers() is not [var found, ..]) return;
        if (found.user_name.Length == 0 || found.town_name.Length == 0)
            FriendUIUtility.Tell(UIManager.GetCodeText(DefineText.TEXT_CALL_DEFINITION.TEXT_NETWORK_ERROR_FIND_USER));
        else SetStateSearchCard(new(FriendUIUtility.SetUserInfo(Player, user_id, found, null), found));
    }, [user_id]), 0, FriendUIUtility.MostFollows, (int)ProtocolCommon.UserListSortType.LEVEL_ASC);

    public void Close() => Player.NetworkRequestUpdateUserInfo(() =>
    {
        mState = FRIEND_STATE.WAIT;
        mMenu.GetUIFriendMenuListController().ClearList();
        UIManager.Close(FRIEND_MENU);
        mClosedFunction?.Invoke();
    });

    public int GetReplayFriendMenuState() => (int)mState;

    /// <summary>A face that the game no longer shows gives way to the hero's.</summary>
    private static void CheckCMyCardIconCharacterDisble()
    {
        var card = Player.GetMyCardParamter();
        if (card.mIconCharacterId == -1) return;
        var villager = CCharacterData.GetData(card.mIconCharacterId);
        if (Chapter.IsOpen(villager.mChapterId, villager.mChapterIdEn)) return;
        int hero = CCharacterDefine.GetData((int)CCharacterDefine.CHARACTER_ENUM.HERO).mCharacterId;
        Player.SetMyCardParameter(card with { mIconCharacterId = hero });
    }

    private void Replay()
    {
        var replay = Player.GetReplayFriendInfo();
        mMenu.GetUIFriendMenuListController().SetSort(replay.mSelectedSortIndex, replay.mIsDownSort);
        Tabs.RePlayOpenList(replay);
        // The other lists open the card again when they are filled.
        if (replay.mOpenedList != (int)NOW_LIST.SEARCH_LIST) return;
        if (Player.GetVisitUserInfo() is { } visited) SearchUser(visited.pseudo_user_id);
        Player.SetIsVisitFriendHome(false);
        Player.SavePlayerData();
    }

    private void OpenCard(IReadOnlyList<ListedUser> users, int start_index, Action followed, Action closed)
    {
        mState = FRIEND_STATE.CARD;
        SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_PAGE);
        var card = UIManager.Open<UIFriendCardManager>()!.GetUIFriendCardController();
        card.SetListeners(() => Return(followed), () => Return(closed), Tabs.SetFriendState);
        card.TableViewSetData(users, Tabs.GetOpenList(), start_index);
    }

    private void ReturnToMyCard() => Return(() => Tabs.ChangeToggleValue(ANIMATION_STATE.MYCARD));

    private void Return(Action page)
    {
        SetStateList();
        page();
    }
}
