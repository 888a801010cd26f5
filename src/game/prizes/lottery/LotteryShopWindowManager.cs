using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineUI;
using static Quorel.DefineUI.UI_CALL_DEFINITION;

namespace Quorel;

/// <summary>Ends' lottery stall: spins for one ticket or ten, the collected cards, and what there is to win.</summary>
public sealed class LotteryShopWindowManager
{
    private static readonly UI_CALL_DEFINITION[] windows =
    [
        SHOP_FRONT, LOTTERY_DRAWING_LOTMACHINE, LOTTERY_CARD_COLLECTION, WATCH_2D, LOTTERY_PRIZE_CONFIRM, LOTTERY_CARD_COMPLETE,
    ];

    private readonly LotMachineDrawingManager mLotMachineDrawingManager = new();
    private Action mClosedDelegate = static () => { };

    /// <summary>What is waited for in each frame while the counter is closed.</summary>
    private Action? mStep;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public void LoadResource()
    {
        foreach (var window in windows) UIManager.Load(window);
        EffectResourceManager.Load(CEffectDefine.EFFECT_ENUM.UI_LOTTERY, DefineResource.RESOURCE_CATEGORY.TEMP);
    }

    /// <param name="close_func">Runs when the player goes back to the street.</param>
    public void Initialize(Action close_func) => mClosedDelegate = close_func;

    public void Update() => mStep?.Invoke();

    /// <param name="is_open">The player comes in from the street.</param>
    public void SetShopFront(bool is_open)
    {
        if (is_open)
        {
            Player.CheckNewCard();
            UIManager.LoadSpriteCharacterBodyImage(
                CCharacterDefine.GetData((int)CCharacterDefine.CHARACTER_ENUM.LOTTERY_SHOP).mCharacterId);
            UIManager.AtlasManager.LoadStart(UI_ATLAS.CARD_PARTS);
            foreach (var card in CCardCollectionData.mCardCollectionDataStructDic.Values)
                ResourceLoader.Load(CCardCollectionResourceData.GetData(card.mResourceId).mResourcePath);
            foreach (var ball in CLotteryBallData.mLotteryBallDataStructDic.Values)
            {
                if (ball.mUseMaterialPath is { Length: > 0 } colour) ResourceLoader.Load(colour);
            }
        }
        mStep = () =>
        {
            if (ResourceLoader.IsEndAll()) OpenFront();
        };
    }

    private void OpenFront()
    {
        mStep = null;
        UIManager.AtlasManager.Setup(UI_ATLAS.CARD_PARTS);
        UIManager.GetStatusBar().IsActive = true;
        var window = UIManager.Open<UIShopFrontManager>()!;
        var front = window.GetShopFrontController();
        int tickets = Player.GetLotteryTicket();
        front.SetButtonLayout(UIShopFrontController.BUTTON_LAYOUT.LOT);
        front.SetTicketText(UIManager.GetCommonUIText(ID_UI_TEXT_0001004) + tickets);
        Set(front.SetButtonA, ID_UI_TEXT_0506001, () => Spin(1));
        Set(front.SetButtonB, ID_UI_TEXT_0506002, () => Spin(10));
        Set(front.SetButtonC, ID_UI_TEXT_0506003, OpenCards);
        Set(front.SetButtonD, ID_UI_TEXT_0506004, () => Show(LOTTERY_PRIZE_CONFIRM));
        front.SetInteractableButtonA(tickets >= 1);
        front.SetInteractableButtonB(tickets >= 10);
        front.SetInteractableButtonC(true);
        front.SetInteractableButtonD(true);
        front.SetInteractableButtonReturn(true);
        front.SetButtonReturn(() =>
        {
            UIManager.Close(SHOP_FRONT);
            SoundManager.PlaySE(COMMON_SE_CANCEL);
            mClosedDelegate();
        }, UIManager.GetCommonUIText(ID_UI_TEXT_0000013));

        var message = window.GetMessageSystemController();
        message.SetMessageType(UI_MESSAGE_TYPE.MESSAGE_CHARACTER_LEFT);
        message.SetCharacter(CCharacterDefine.CHARACTER_ENUM.LOTTERY_SHOP);
        message.SetMessage(UIManager.GetCommonUIText(ID_UI_TEXT_0502005));
        message.SetWriting();

        const CTutorialData.TUTORIAL_TYPE welcome = CTutorialData.TUTORIAL_TYPE.TUTORIAL_LOTTERY_01;
        if (!Player.IsTutorialComplete(welcome))
            new TutorialManager().Open(welcome, () => Player.SetTutorialCompleteFlag(welcome, true), is_able_to_close: false);
        else if (NewCards.Take() is { Count: > 0 } cards) NewCards.Tell(cards, null);

        static void Set(Action<UIShopFrontController.ButtonDelegate, string> set, COMMON_UI_TEXT text, Action next) => set(() =>
        {
            SoundManager.PlaySE(COMMON_SE_ENTER_01);
            next();
        }, UIManager.GetCommonUIText(text));
    }

    private void Spin(int drawing_num)
    {
        UIManager.Close(SHOP_FRONT);
        UIManager.GetStatusBar().IsActive = false;
        mLotMachineDrawingManager.Open(drawing_num);
        mStep = () =>
        {
            mLotMachineDrawingManager.UpdateGame();
            if (mLotMachineDrawingManager.IsClosed()) SetShopFront(false);
        };
    }

    private void OpenCards()
    {
        UIManager.Close(SHOP_FRONT);
        Show(LOTTERY_CARD_COLLECTION);
    }

    /// <summary>Opens a window, after which the counter opens again.</summary>
    private void Show(UI_CALL_DEFINITION window)
    {
        UIManager.Open(window);
        mStep = () =>
        {
            if (UIManager.IsClosed(window)) SetShopFront(false);
        };
    }
}
