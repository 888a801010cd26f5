using static Quorel.CCommonCategoryObjectData;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// A visit to the lottery machine: the tickets are paid, the player turns the drum, balls roll out, and what they meant is shown.
/// </summary>
public sealed class LotMachineDrawingManager
{
    private readonly List<(int Card, int LastPart)> mCompleteCards = [];
    private readonly List<int> mOpenCardId = [];
    private List<LotteryPrize> mPrizes = [];
    private UILotMachineController mMachine = null!;

    /// <summary>What the present part of the visit does in each frame.</summary>
    private Action? mStep;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>Whether the visit is over.</summary>
    public bool IsClosed() => mStep is null;

    /// <param name="drawing_num">1 or 10; the player has as many tickets.</param>
    public void Open(int drawing_num)
    {
        mCompleteCards.Clear();
        mOpenCardId.Clear();
        mPrizes = new LotteryDrawing(Player.GetListCardCollectionParam(), drawing_num).Prizes;
        mMachine = UIManager.Open<UILotMachineManager>()!.Controller;
        mMachine.SetPrizes(mPrizes);
        mMachine.SetFuncPrize(OpenPrizeList);
        mStep = static () => { };
        Player.NetworkRequestConsumeUserItems([new() { item_id = DefineCommon.TICKET_ID, num = drawing_num }], Take);
    }

    public void UpdateGame() => mStep?.Invoke();

    /// <summary>The tickets are paid: hands out what they gave.</summary>
    private void Take()
    {
        Player.SetLotteryTicket(Player.GetLotteryTicket() - mPrizes.Count);
        SetObtainWindow();
        foreach (var prize in mPrizes)
        {
            if (prize.Kind == CATEGORY_OBJECT.FURNITURE)
            {
                Player.AddLayoutObject(prize.Id, 0, prize.Num);
            }
            else if (prize.Kind == CATEGORY_OBJECT.CARD && Player.AddCardCollection(prize.Id, prize.Part))
            {
                mCompleteCards.Add((prize.Id, prize.Part));
                Player.CheckNewCard();
                mOpenCardId.AddRange(NewCards.Take());
            }
        }
        Player.SavePlayerData();
        List<UserItem> items = [.. mPrizes.Where(static p => p.Kind == CATEGORY_OBJECT.ITEM).GroupBy(static p => p.Id)
            .Select(static same => new UserItem { item_id = same.Key, num = same.Sum(static p => p.Num) })];
        if (items.Count == 0) Wait();
        else Player.NetworkRequestAddUserItems(items, Wait);
    }

    /// <summary>Prepares the window at the end, while it is still known what is new to the player.</summary>
    private void SetObtainWindow()
    {
        if (mPrizes is [var only])
        {
            var one = UIManager.Open<UIObtainingManager>()!.Controller;
            if (only.Kind == CATEGORY_OBJECT.ITEM) one.SetItem(only.Id, only.Num, only.IsNew);
            else if (only.Kind == CATEGORY_OBJECT.FURNITURE) one.SetFurniture(only.Id, 0, only.Num, only.IsNew);
            else one.SetCard(only.Id, only.Part, true);
            one.SetLightActive(only.IsCelebrated);
            one.SetFuncButtonOK(null);
            UIManager.Close(UI_CALL_DEFINITION.OBTAIN_WINDOW);
            return;
        }
        var ten = UIManager.Open<UIObtaining10Manager>()!.Controller;
        for (int i = 0; i < mPrizes.Count; i++)
        {
            var prize = mPrizes[i];
            if (prize.Kind == CATEGORY_OBJECT.ITEM) ten.SetItem(i, prize.Id, prize.IsNew);
            else if (prize.Kind == CATEGORY_OBJECT.FURNITURE) ten.SetFurniture(i, prize.Id, prize.IsNew);
            else ten.SetCard(i, prize.Id, prize.Part, true);
            ten.SetLightActive(i, prize.IsCelebrated);
        }
        ten.SetFuncButtonOK(null);
        UIManager.Close(UI_CALL_DEFINITION.OBTAIN_10_WINDOW);
    }

    private void Wait()
    {
        mMachine.SetTurning(true);
        mStep = () =>
        {
            if (mMachine.IsFinished()) OpenObtainWindow();
        };
    }

    private void OpenPrizeList()
    {
        mMachine.SetTurning(false);
        UIManager.Open(UI_CALL_DEFINITION.LOTTERY_PRIZE_CONFIRM);
        mStep = () =>
        {
            if (UIManager.IsClosed(UI_CALL_DEFINITION.LOTTERY_PRIZE_CONFIRM)) Wait();
        };
    }

    private void OpenObtainWindow()
    {
        var window = mPrizes.Count == 1 ? UI_CALL_DEFINITION.OBTAIN_WINDOW : UI_CALL_DEFINITION.OBTAIN_10_WINDOW;
        UIManager.Open(window);
        mStep = () =>
        {
            if (UIManager.IsClosed(window)) ShowCompleteCards();
        };
    }

    private void ShowCompleteCards()
    {
        if (mCompleteCards.Count == 0)
        {
            Close();
            return;
        }
        UIManager.Open<UICardCompleteManager>()!.Controller.SetCard(mCompleteCards);
        mStep = () =>
        {
            if (!UIManager.IsClosed(UI_CALL_DEFINITION.LOTTERY_CARD_COMPLETE)) return;
            mStep = static () => { };
            if (mOpenCardId.Count > 0) NewCards.Tell(mOpenCardId, Close);
            else Close();
        };
    }

    private void Close()
    {
        UIManager.Close(UI_CALL_DEFINITION.LOTTERY_DRAWING_LOTMACHINE);
        mStep = null;
    }
}
