/*
 * Carries out a villager's request in a chain: SetRequestInfo takes the wanted thing,
 * AddRequestReward hands over the item or furniture, and Reveal books the rest through Give and
 * plays the count. An item goes through a network request, and the next step is its callback;
 * furniture changes the player's data directly and the chain goes on at once. All gains are booked
 * before the first gauge moves, so the counting only displays them. The experience gauge here has
 * no motion of its own but copies the status bar's in each frame.
 */
using System.Collections;
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// Fulfils a villager's wish: takes what was wanted, gives what it is worth, and counts it up together with the status bar.
/// </summary>
[Child("Title/Text_QuestResult", Text = ID_UI_TEXT_0306002)]
public sealed class UIRequestResultController : UIResultController
{
    [Child("Love")] private readonly UIResultLoveController mLove = null!;
    [Child("EXP")] private readonly SceneObject mObjectExp = null!;
    [Child("EXP/Text_EXP")] private readonly Text mTextRewardExp = null!;
    [Child("EXP/Gauge/Gauge_EXP")] private readonly Image mGaugeExp = null!;
    [Child("EXP/Gauge/Text_ExperiencePoint")] private readonly Text mTextExpNext = null!;
    [Child("Money/Text_Money")] private readonly Text mTextRewardMoney = null!;
    [Child("Item_01")] private readonly UIRewardItemController mRewardItem01 = null!;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <inheritdoc cref="UIResultController.SetEnableUI"/>
    public void AcviveUI(bool is_active) => SetEnableUI(is_active);

    /// <summary>Takes what the villager wanted; the rest follows when the server knows of it.</summary>
    public void SetRequestInfo(int request_id)
    {
        var request = CRequestData.GetData(request_id);
        // An id of 0 is a real item; only a negative one means none. With -1 here the furniture id
        // is tested next, and if that is negative too, nothing is taken and the reward follows at
        // once. An item hides a furniture id in the same row.
        if (request.mNeedItemId >= 0)
        {
            Player.NetworkRequestConsumeUserItems(
                [new() { item_id = request.mNeedItemId, num = request.mNeedNum }], () => AddRequestReward(request));
            return;
        }
        if (request.mNeedLayoutOBJId >= 0)
        {
            int colour = UIManager.GetFurnitureColorNumber(request.mNeedLayoutOBJId, request.mLayoutOBJColorCategory);
            Player.RemoveLayoutObject(request.mNeedLayoutOBJId, colour, request.mNeedNum);
        }
        AddRequestReward(request);
    }

    private void AddRequestReward(CRequestData.SRequestData request)
    {
        if (request.mRewardItemId >= 0)
        {
            Player.NetworkRequestAddUserItems(
                [new() { item_id = request.mRewardItemId, num = request.mRewardNum }], () => StartRoutine(Reveal(request)));
            return;
        }
        if (request.mRewardLayoutObjId >= 0)
        {
            int colour = UIManager.GetFurnitureColorNumber(request.mRewardLayoutObjId, request.mRewardLayoutObjColor);
            Player.AddLayoutObject(request.mRewardLayoutObjId, colour, request.mRewardNum);
        }
        StartRoutine(Reveal(request));
    }

    private IEnumerator Reveal(CRequestData.SRequestData request)
    {
        var bar = UIManager.GetStatusBar().Get<UIStatusBarController>()!;
        // The bar needs the standing before and after the reward to count between them, so this
        // has to come before Give and SetStatusAfter behind it.
        bar.SetStatus(Player.GetPlayerData());
        // Tested before Give raises the experience: a player who reaches MaxLevel through this
        // very reward still sees the gauge run, while one already there doesn't.
        bool hasExp = request.mExp > 0 && Player.GetLevel() < CPlayerLevelData.MaxLevel;
        bool hasLove = Give(request);
        bar.SetStatusAfter(Player.GetPlayerData());
        bar.SetStateWait();
        mGaugeExp.Fill = bar.GetExpGaugeRate();
        mTextExpNext.Value = bar.GetExpGaugeText();
        SoundManager.PlaySE(COMMON_SE_ENTER_03);
        HideButton();
        AcviveUI(true);

        if (hasLove) yield return StartRoutine(Count(mLove.Gauge));
        if (hasExp)
        {
            int sound = SoundManager.PlaySE(COMMON_SE_GAUGE_UP, true);
            bar.SetStateExpMove();
            do
            {
                yield return null;
                mGaugeExp.Fill = bar.GetExpGaugeRate();
                mTextExpNext.Value = bar.GetExpGaugeText();
                // While the level-up window is open the sound rests. Silence sets the handle to
                // -1, which lets the next branch start it again, once, after the window has
                // closed.
                if (!UIManager.IsClosed(UI_CALL_DEFINITION.LEVEL_UP)) Silence(ref sound);
                else if (sound < 0) sound = SoundManager.PlaySE(COMMON_SE_GAUGE_UP, true);
            }
            while (!bar.IsWait());
            Silence(ref sound);
        }
        if (request.mMoney > 0)
        {
            int sound = SoundManager.PlaySE(COMMON_SE_COUNTER_ROLL, true);
            bar.SetStateMoneyMove();
            do yield return null;
            while (!bar.IsWait());
            Silence(ref sound);
        }
        yield return StartRoutine(Ask(ID_UI_TEXT_0000004));
        UIManager.Close(UI_CALL_DEFINITION.REQUEST_RESULT);
    }

    /// <returns>Whether a friendship has grown.</returns>
    private bool Give(in CRequestData.SRequestData request)
    {
        ShowPerson(request.mCharacterId);
        var love = Player.GetLoveParam(request.mCharacterId);
        // A negative level means that no friendship is counted for this character: with mLevel -1
        // and a reward of 5, the section is hidden and nothing is added.
        bool hasLove = love.mLevel >= 0 && request.mRewardLovelity > 0;
        mLove.Object.IsActive = hasLove;
        if (hasLove)
        {
            mLove.Show(request.mRewardLovelity);
            mLove.Gauge.SetCharacterId(request.mCharacterId);
            // The gauge gets the old standing here, before IncreaseLoveExp, and the new one is
            // read afresh afterwards.
            mLove.Gauge.SetStatus(love);
            Player.IncreaseLoveExp(request.mCharacterId, request.mRewardLovelity);
            mLove.Gauge.SetStatusAfter(Player.GetLoveParam(request.mCharacterId));
        }
        // Depends on the reward alone, so at MaxLevel the amount is still shown though its count
        // is skipped.
        mObjectExp.IsActive = request.mExp > 0;
        mTextRewardExp.Value = request.mExp.ToString();
        mTextRewardMoney.Value = request.mMoney.ToString();
        Player.IncreaseExp(request.mExp);
        Player.IncreaseGold(request.mMoney);
        // Without furniture the colour is 0, which spares a lookup with a negative id.
        mRewardItem01.Show(request.mRewardItemId, request.mRewardLayoutObjId, request.mRewardNum,
            colour: request.mRewardLayoutObjId < 0
                ? 0 : UIManager.GetFurnitureColorNumber(request.mRewardLayoutObjId, request.mRewardLayoutObjColor));
        Player.SetRequestStatus(request.mREQUEST_ID, CQuestEnum.QUEST_STATUS.QUEST_COMPLETE);
        return hasLove;
    }
}
