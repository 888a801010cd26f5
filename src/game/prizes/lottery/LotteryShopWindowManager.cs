/*
 * Runs the lottery stall's counter as a small state machine: mStep holds the one thing that is
 * waited for, and Update calls it after the base class's own work. SetShopFront(true) starts
 * loading what the stall shows and then enters. OpenCounter waits for the welcome to be done
 * before new cards are announced. A spin, or a window opened from a button, replaces mStep with a
 * wait of its own, which ends in SetShopFront(false) and so in a newly opened counter.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineUI;
using static Quorel.DefineUI.UI_CALL_DEFINITION;

namespace Quorel;

/// <summary>Ends' lottery stall: spins for one ticket or ten, the collected cards, and what there is to win.</summary>
public sealed class LotteryShopWindowManager : ShopWindowManager
{
    private const CTutorialData.TUTORIAL_TYPE Welcome = CTutorialData.TUTORIAL_TYPE.TUTORIAL_LOTTERY_01;

    private readonly LotMachineDrawingManager mLotMachineDrawingManager = new();

    /// <summary>What is waited for in each frame until the counter opens again.</summary>
    private Action? mStep;

    protected override UI_CALL_DEFINITION[] Windows =>
    [
        SHOP_FRONT, LOTTERY_DRAWING_LOTMACHINE, LOTTERY_CARD_COLLECTION, WATCH_2D, LOTTERY_PRIZE_CONFIRM, LOTTERY_CARD_COMPLETE,
    ];

    protected override CCharacterDefine.CHARACTER_ENUM Keeper => CCharacterDefine.CHARACTER_ENUM.LOTTERY_SHOP;

    protected override COMMON_UI_TEXT Greeting => ID_UI_TEXT_0502005;

    protected override UIShopFrontController.BUTTON_LAYOUT Layout => UIShopFrontController.BUTTON_LAYOUT.LOT;

    public override void Update()
    {
        base.Update();
        // The delegate is fetched once for the call, so a step may clear or replace mStep while it
        // runs; the new one is first called in the next frame.
        mStep?.Invoke();
    }

    /// <param name="is_open">The player comes in from the street; else he comes back to the counter.</param>
    public void SetShopFront(bool is_open)
    {
        mStep = null;
        if (!is_open)
        {
            OpenCounter();
            return;
        }
        Player.CheckNewCard();
        // This only starts the load; OpenCounter calls Setup on the same atlas, so it has to come
        // first.
        UIManager.AtlasManager.LoadStart(UI_ATLAS.CARD_PARTS);
        foreach (var card in CCardCollectionData.mCardCollectionDataStructDic.Values)
            ResourceLoader.Load(CCardCollectionResourceData.GetData(card.mResourceId).mResourcePath);
        foreach (var ball in CLotteryBallData.mLotteryBallDataStructDic.Values)
        {
            // LotteryPrize.PaintOf only looks materials up, so they are loaded here beforehand. A
            // null or empty path is skipped.
            if (ball.mUseMaterialPath is { Length: > 0 } colour) ResourceLoader.Load(colour);
        }
        Enter();
    }

    protected override void OpenCounter()
    {
        UIManager.AtlasManager.Setup(UI_ATLAS.CARD_PARTS);
        // Spin hides the bar, and the way back from the machine leads through here.
        UIManager.GetStatusBar().IsActive = true;
        base.OpenCounter();
        TutorialManager.ExplainOnce(Welcome);
        // The notice needs the dialog in which the welcome may stand.
        mStep = () =>
        {
            if (!Player.IsTutorialComplete(Welcome)) return;
            // Cleared before the call, so that the cards are announced once for each opening of
            // the counter.
            mStep = null;
            NewCards.Announce();
        };
    }

    protected override void SetButtons(UIShopFrontController front)
    {
        int tickets = Player.GetLotteryTicket();
        front.SetTicketText(UIManager.GetCommonUIText(ID_UI_TEXT_0001004) + tickets);
        front.SetButtonA(LeadTo(() => Spin(1)), UIManager.GetCommonUIText(ID_UI_TEXT_0506001));
        front.SetButtonB(LeadTo(() => Spin(10)), UIManager.GetCommonUIText(ID_UI_TEXT_0506002));
        front.SetButtonC(LeadTo(() => Show(LOTTERY_CARD_COLLECTION)), UIManager.GetCommonUIText(ID_UI_TEXT_0506003));
        front.SetButtonD(() =>
        {
            SoundManager.PlaySE(COMMON_SE_ENTER_01);
            Show(LOTTERY_PRIZE_CONFIRM);
        }, UIManager.GetCommonUIText(ID_UI_TEXT_0506004));
        // Tickets alone aren't enough: CanDraw must also agree to that number of draws. With 9
        // tickets the single spin can be open while the ten stay shut.
        front.SetInteractableButtonA(tickets >= 1 && LotteryDrawing.CanDraw(Player.GetListCardCollectionParam(), 1));
        front.SetInteractableButtonB(tickets >= 10 && LotteryDrawing.CanDraw(Player.GetListCardCollectionParam(), 10));
    }

    private void Spin(int drawing_num)
    {
        UIManager.GetStatusBar().IsActive = false;
        mLotMachineDrawingManager.Open(drawing_num);
        mStep = () =>
        {
            mLotMachineDrawingManager.UpdateGame();
            if (mLotMachineDrawingManager.IsClosed()) SetShopFront(false);
        };
    }

    /// <summary>Opens a window, after which the counter opens again.</summary>
    private void Show(UI_CALL_DEFINITION window)
    {
        UIManager.Open(window);
        // This also replaces a wait for the welcome that is still pending; OpenCounter sets that
        // one up again on the way back.
        mStep = () =>
        {
            if (UIManager.IsClosed(window)) SetShopFront(false);
        };
    }
}
