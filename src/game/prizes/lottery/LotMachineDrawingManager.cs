/*
 * Runs a visit to the lottery machine as a chain of steps: mStep holds what UpdateGame does in a
 * frame. Open draws the prizes, shows the machine and requests the payment; Take then hands the
 * prizes out, and Wait lets the drum be turned. From there the way leads through ProcessDrawing,
 * and ProcessSkip after a skip, to the prize window, the completed cards and Close. The steps
 * share mPrizes, whose indexes also serve as ball numbers for the cheers.
 */
using static Quorel.CCommonCategoryObjectData;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// A visit to the lottery machine: the tickets are paid, the player turns the drum, balls roll out, and what they meant is shown.
/// </summary>
public sealed class LotMachineDrawingManager
{
    /// <summary>Seconds for which the balls are looked at after a skip.</summary>
    private const float SKIP_WAIT_TIME = 1;

    /// <summary>
    /// Cards completed in this visit, in the order of the draws, each with the part that came last.
    /// </summary>
    private readonly List<(int Card, int LastPart)> mCompleteCards = [];
    /// <summary>
    /// Cards that became new when others were completed; they are named after the completed ones
    /// have been shown.
    /// </summary>
    private readonly List<int> mOpenCardId = [];
    private List<LotteryPrize> mPrizes = [];
    private UILotMachineCameraController mMachine = null!;
    private UILotMachineUpperController mUpper = null!;

    /// <summary>What the present part of the visit does in each frame.</summary>
    private Action? mStep;

    /// <summary>
    /// Runs only while no cheer is on screen.
    /// </summary>
    private float mSkipWaitTime;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>Whether the visit is over.</summary>
    public bool IsClosed() => mStep is null;

    /// <param name="drawing_num">1 or 10; the player has as many tickets.</param>
    public void Open(int drawing_num)
    {
        mCompleteCards.Clear();
        mOpenCardId.Clear();
        // Drawn before the payment, because the machine is given its prizes as it opens; the
        // player's record stays as it is until Take.
        mPrizes = new LotteryDrawing(Player.GetListCardCollectionParam(), drawing_num).Prizes;
        OpenMachine();
        // An empty step instead of null, since null would make IsClosed true while the payment is
        // under way.
        mStep = static () => { };
        Player.NetworkRequestConsumeUserItems([new() { item_id = DefineCommon.TICKET_ID, num = drawing_num }], Take);
    }

    public void UpdateGame() => mStep?.Invoke();

    /// <summary>The tickets are paid: hands out what they gave.</summary>
    private void Take()
    {
        // There is one prize for each ticket, so ten draws take ten off.
        Player.SetLotteryTicket(Player.GetLotteryTicket() - mPrizes.Count);
        foreach (var prize in mPrizes)
        {
            if (prize.Kind == CATEGORY_OBJECT.FURNITURE)
            {
                Player.AddLayoutObject(prize.Id, 0, prize.Num);
            }
            else if (prize.Kind == CATEGORY_OBJECT.CARD && Player.AddCardCollection(prize.Id, prize.Part))
            {
                // A true result from AddCardCollection is taken to mean that this part completed
                // the card. CheckNewCard has to come before NewCards.Take, which collects the
                // cards marked as new and clears the mark.
                mCompleteCards.Add((prize.Id, prize.Part));
                Player.CheckNewCard();
                mOpenCardId.AddRange(NewCards.Take());
            }
        }
        Player.SavePlayerData();
        // Prizes of the same item are added up: 3 and 5 of one id are sent as a single entry of 8.
        List<UserItem> items = [.. mPrizes.Where(static p => p.Kind == CATEGORY_OBJECT.ITEM).GroupBy(static p => p.Id)
            .Select(static same => new UserItem { item_id = same.Key, num = same.Sum(static p => p.Num) })];
        // Both ways end in Wait; with no items there is no request to call it back.
        if (items.Count == 0) Wait();
        else Player.NetworkRequestAddUserItems(items, Wait);
    }

    private void OpenMachine()
    {
        var window = UIManager.Open<UILotMachineDrawingManager>()!;
        (mMachine, mUpper) = (window.GetUILotMachineCameraController(), window.GetUILotMachineUpperController());
        mMachine.SetPrizes(mPrizes);
        mUpper.ButtonAddListener(OpenPrizeList);
        mUpper.OpenUpper();
    }

    private void Wait() => mStep = ProcessWait;

    private void ProcessWait()
    {
        if (!mMachine.CheckDrawing()) return;
        mMachine.StartAnimation();
        mUpper.CloseUpper();
        mStep = ProcessDrawing;
    }

    /// <summary>
    /// Delegates to the same method of the same object are equal, so the comparison holds only
    /// while the drum waits; in other steps the button does nothing.
    /// </summary>
    private void OpenPrizeList()
    {
        // The list's end would set the machine free before it is paid for.
        if (mStep != ProcessWait) return;
        mMachine.StopRollSe();
        UIManager.Open(UI_CALL_DEFINITION.LOTTERY_PRIZE_CONFIRM);
        mStep = () =>
        {
            if (UIManager.IsClosed(UI_CALL_DEFINITION.LOTTERY_PRIZE_CONFIRM)) Wait();
        };
    }

    /// <summary>
    /// A skip goes first. Without one, both the balls and the last cheer must be over before the
    /// prizes are shown.
    /// </summary>
    private void ProcessDrawing()
    {
        mUpper.CongratulationsUpdate();
        if (mMachine.CheckAnimationCongratulations()) mUpper.StartCongratulations(mMachine.GetCongratulationBallNo());
        if (mMachine.CheckSkip()) SetStateDrawingSkip();
        else if (mMachine.CheckAnimationFinished() && !mUpper.IsRenderCongratulations()) SetStateConfirmPrize();
    }

    /// <summary>Of all that is left out, one cheer remains, with the sound of the best ball.</summary>
    private void SetStateDrawingSkip()
    {
        // Takes the first celebrated prize that the upper part doesn't list yet. With 2, 5 and 7
        // celebrated and 2 listed, 5 is cheered and 7 is left out; with none left, no cheer
        // starts. The lowest Grade counts as the best.
        for (int i = 0; i < mPrizes.Count; i++)
        {
            if (!mPrizes[i].IsCelebrated || mUpper.CheckContantsListCongratulation(i)) continue;
            mUpper.ReleaseCongratulation();
            UILotMachineCameraController.PlayBallSe(mPrizes.Min(static p => p.Grade));
            mUpper.StartCongratulations(i);
            break;
        }
        mSkipWaitTime = 0;
        mStep = ProcessSkip;
    }

    /// <summary>
    /// The second of waiting begins when the cheer has ended, or at once if there was none.
    /// </summary>
    private void ProcessSkip()
    {
        mUpper.CongratulationsUpdate();
        if (mUpper.IsRenderCongratulations()) return;
        mSkipWaitTime += Clock.FrameTime;
        if (mSkipWaitTime > SKIP_WAIT_TIME) SetStateConfirmPrize();
    }

    private void SetStateConfirmPrize()
    {
        var window = mPrizes is [var only] ? ShowOne(only) : ShowTen(mPrizes);
        mStep = () =>
        {
            if (window.IsClosed()) ShowCompleteCards();
        };
    }

    /// <summary>
    /// The last branch can take what is left as a card, since LotteryDrawing makes prizes only of
    /// the kinds item, furniture and card.
    /// </summary>
    private static UIClassBase ShowOne(LotteryPrize prize)
    {
        var window = UIManager.Open<UIObtainingManager>()!;
        var one = window.GetObtainingController();
        if (prize.Kind == CATEGORY_OBJECT.ITEM) one.SetItem(prize.Id, prize.Num, prize.IsNew);
        else if (prize.Kind == CATEGORY_OBJECT.FURNITURE) one.SetFurniture(prize.Id, 0, prize.Num, prize.IsNew);
        else one.SetCard(prize.Id, prize.Part, prize.IsNew);
        one.SetLightActive(prize.IsCelebrated);
        one.SetFuncButtonOK(null);
        return window;
    }

    private static UIClassBase ShowTen(List<LotteryPrize> prizes)
    {
        var window = UIManager.Open<UIObtaining10Manager>()!;
        var ten = window.GetObtainingController();
        // The index is the slot too, so the window keeps the order of the draws.
        for (int i = 0; i < prizes.Count; i++)
        {
            var prize = prizes[i];
            if (prize.Kind == CATEGORY_OBJECT.ITEM) ten.SetItem(i, prize.Id, prize.IsNew);
            else if (prize.Kind == CATEGORY_OBJECT.FURNITURE) ten.SetFurniture(i, prize.Id, prize.IsNew);
            else ten.SetCard(i, prize.Id, prize.Part, prize.IsNew);
            ten.SetLightActive(i, prize.IsCelebrated);
        }
        ten.SetFuncButtonOK(null);
        return window;
    }

    /// <summary>
    /// With no completed card the visit can end here: mOpenCardId is filled only along with
    /// mCompleteCards.
    /// </summary>
    private void ShowCompleteCards()
    {
        if (mCompleteCards.Count == 0)
        {
            Close();
            return;
        }
        UIManager.Open<UICardCompleteManager>()!.GetUICardCompleteController().SetCard(mCompleteCards);
        mStep = () =>
        {
            if (!UIManager.IsClosed(UI_CALL_DEFINITION.LOTTERY_CARD_COMPLETE)) return;
            // Put in place first, because the card window stays closed and this step would open
            // the dialog again in each frame. The visit then waits for the dialog's button to call
            // Close.
            mStep = static () => { };
            if (mOpenCardId.Count > 0) NewCards.Tell(mOpenCardId.ConvertAll(Names.Card), Close);
            else Close();
        };
    }

    private void Close()
    {
        UIManager.Close(UI_CALL_DEFINITION.LOTTERY_DRAWING_LOTMACHINE);
        mStep = null;
    }
}
