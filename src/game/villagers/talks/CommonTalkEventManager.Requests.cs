using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CQuestEnum;
using static Quorel.CTownBuildingCategoryData;

namespace Quorel;

/// <content>What villagers ask for: a thing, or a house in the town.</content>
public sealed partial class CommonTalkEventManager
{
    /// <summary>The villager is a visitor who may settle, and there is a free house.</summary>
    private bool mIsSetteleCharacter, mIsRealestate;

    public bool IsSettle() => mIsSetteleCharacter;

    public bool IsRealestate() => mIsRealestate;

    /// <summary>Lets the player choose a house for the villager.</summary>
    public void OpenSettleMapWindow() => mOpenSettleMapDelegate?.Invoke(DecideSetteleAnchor, static () => { });

    private static void ResetRequestEventParam()
    {
        var none = new PlayerRequestParameter();
        none.Initialize();
        Player.SetRequestEvent(none);
    }

    /// <summary>Offers the first of the villager's wishes whose time has come.</summary>
    private void CheckStartRequest()
    {
        foreach (var wish in Wishes.Of(mSelectedCharacterId))
        {
            var request = Player.GetRequestParam(wish.mREQUEST_ID);
            if (!Wishes.IsDue(wish))
            {
                Player.SetRequestStatus(request.mRequestId, QUEST_STATUS.QUEST_DISABLE);
                continue;
            }
            Player.SetRequestEvent(request);
            if (request.mStatus == QUEST_STATUS.QUEST_DISABLE)
                Player.SetRequestStatus(request.mRequestId, QUEST_STATUS.QUEST_ENABLE);
            return;
        }
    }

    private void OpenRequestTalkWindow()
    {
        SoundManager.PlaySE(COMMON_SE_ENTER_01);
        Player.SetRequestStatus(Player.GetRequestEventParam().mRequestId, QUEST_STATUS.QUEST_RUNNING);
        StartScript();
    }

    /// <summary>Whether the player has furniture that is wished for, but in use or in another colour, and too little besides.</summary>
    private static bool IsRefused()
    {
        var wish = CRequestData.GetData(Player.GetRequestEventParam().mRequestId);
        int piece = wish.mNeedLayoutOBJId;
        if (piece < 0 || Player.GetRequestParam(wish.mREQUEST_ID).mStatus == QUEST_STATUS.QUEST_COMPLETE) return false;
        int colour = UIManager.GetFurnitureColorNumber(piece, wish.mLayoutOBJColorCategory);
        int free = Player.GetLayoutObjectNumNotIncludedPlaced(piece, colour);
        return free < wish.mNeedNum && free < Player.GetLayoutObjectNumTotal(piece);
    }

    private void SetStateOpenRefusalUI()
    {
        UIManager.Open<UIWindowDialog02Manager>()!.GetWindowDialog02Controller()
            .Tell(UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0306003));
        mStateManager.SetNextState(TALK_STATE.OPEN_REFUSAL_UI);
    }

    private void ProcessOpenRefusalUI()
    {
        if (UIManager.IsClosed(DefineUI.UI_CALL_DEFINITION.DIALOG_WINDOW_02)) EndEvent();
    }

    private void OpenRealestateTalkWindow()
    {
        SoundManager.PlaySE(COMMON_SE_ENTER_01);
        StartScript();
    }

    /// <summary>Finds out whether the villager would like to live here, and could.</summary>
    private void CheckRealestate()
    {
        mIsSetteleCharacter = !string.IsNullOrEmpty(Scripts.mIntroduceEventFile) && Villagers.IsVisitor(mSelectedCharacterId);
        // A house in work can't be chosen on the map yet.
        mIsRealestate = mIsSetteleCharacter && CTownBuildingAnchorData.mTownBuildingAnchorDataStructDic.Values.Any(static site =>
            site.mBuildingCategory == (int)BUILDING_CATEGORY.VILLAGER && Player.IsBuilding(site.mBUILDING_ANCHOR_ID)
            && Player.GetBuildingParam(site.mBUILDING_ANCHOR_ID) is { mCharacterSpeciesId: -1, mIsBuild: false });
    }

    private void DecideSetteleAnchor(int building_anchor_id)
    {
        var house = Player.GetBuildingParam(building_anchor_id);
        Villager.DecideLiveHome();
        house.mCharacterSpeciesId = VillagerData.mCharacterSpecies;
        Player.SetBuildingParam(building_anchor_id, house);
        TownCharacterManager.BeginFriendship(mSelectedCharacterId);
        Villager.ReCheckRequest();
        Player.CheckAddCharacter(false, -1);
        mSetBuildingDelegate?.Invoke(building_anchor_id, house.mBuildingId, house.mCharacterSpeciesId);
        Player.SavePlayerData();
    }
}
