using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CFieldMinigameEnum;
using static Quorel.DefineUI.UI_CALL_DEFINITION;

namespace Quorel;

/// <content>From the chosen stage to its start: who comes along, and with which spirits.</content>
public sealed partial class WorldLandWindowManager
{
    /// <summary>There while the player puts spirits together on the way.</summary>
    private SpiritMenuManager? mSpiritManager;

    /// <summary>Lets the player choose companions for the chosen stage, or sets out at once where nobody can come.</summary>
    public void SetWorldSelectionParty()
    {
        bool isAlone = !Player.HasFieldVillager();
        Player.RecoverFieldVillagers(ServerInfoManager.Instance.present_utime);
        if (isAlone || CFieldStageData.GetData(mSelectingStageId).mMinigameEnum != (int)FIELD_MINIGAME_ENUM.NORMAL)
        {
            SoundManager.PlaySE(isAlone ? COMMON_SE_ENTER_01 : COMMON_SE_ENTER_03);
            DecideChangeSceneField();
            return;
        }
        SoundManager.PlaySE(COMMON_SE_ENTER_01);
        var window = UIManager.Open<UIWorldSelectionPartyManager>()!;
        var frame = window.GetWindowMenuController();
        var party = window.GetWorldSelectionPartyController();
        party.SetDecideInteractable(true);
        party.SetButtonInteractable(true);
        party.SetDecideFunction(() =>
        {
            frame.SetReturnButtonInteractable(false);
            DecideChangeSceneField();
        });
        party.SetConsumeVitality(mSelectingStageId);
        party.SetOrganizeFunction(OrganizeSpirits);
        party.SetOrganizeInteractable(Player.GetSpiritStockNum() > 0);
        party.SetItemFunction(SetItemGet);
        party.SetPlayerFieldVillagerInfo();
        party.SetIsTutorial(mIsTutorial);
        frame.SetReturn(LeaveParty);
        frame.SetReturnButtonInteractable(!mIsTutorial);
        mSetTutorialSelectionPartyDelegate?.Invoke();
    }

    /// <summary>
    /// Sets out. A stage of the land of events can only be entered on the day on which it was offered, and through an open door.
    /// </summary>
    public void DecideChangeSceneField()
    {
        if (mStatePrev == LAND_WINDOW_STATE.LOADING_SELECTION)
        {
            Start();
            return;
        }
        Player.NetworkRequestHello(() =>
        {
            if (EventClock.Now.Date == openEventDay
                && UIWorldEventSelectionController.IsOpen(mSelectingAreaId, ServerInfoManager.Instance.last_server_utime))
            {
                Start();
                return;
            }
            AttentionField(() =>
            {
                UIManager.Close(WORLD_SELECTION_PARTY);
                SetEventWorldSelection(mSelectingLandId, false);
            });
        });

        void Start() => mStageDelegate?.Invoke(mSelectingLandId, mSelectingAreaId, mSelectingStageId);
    }

    private void LeaveParty()
    {
        UIManager.Close(WORLD_SELECTION_PARTY);
        if (mStatePrev == LAND_WINDOW_STATE.LOADING_EVENT_SELECTION) SetEventWorldSelection(mSelectingLandId, false);
        else SetWorldSelection(mSelectingLandId, false);
    }

    private void OrganizeSpirits()
    {
        UIManager.Close(WORLD_SELECTION_PARTY);
        if (mSpiritManager is null)
        {
            mSpiritManager = new();
            mSpiritManager.Initialize();
        }
        mSpiritManager.SetFuncToPartySelect(() =>
        {
            mSpiritManager = null;
            UIManager.Open(WORLD_SELECTION_PARTY);
        });
        mSpiritManager.SetStateOrganizeFromPartySelect();
    }
}
