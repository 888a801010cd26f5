using static Quorel.CTutorialData;
using static Quorel.DefineUI;

namespace Quorel;

/// <content>
/// The first visit: the keeper gives the player something to plant, they sleep until it is ripe, and the player pulls it out.
/// The server hears only of the harvest, at the end.
/// </content>
internal sealed partial class SanctuaryGardenManager
{
    /// <summary>How many pages are read about a ripe fruit, and when all is done.</summary>
    private const int RipePages = 2, LastPages = 4;

    /// <summary>Seconds in which the eyes close and open.</summary>
    private const float BlinkTime = 1;

    private Func<bool>? mIsDone;
    private Action? mThen;
    private TUTORIAL_TYPE mNextPage;

    private SanctuarySlotController TutorialSlot => mSlots[1];

    private void BeginTutorial()
    {
        mNextPage = Garden.Tutorial;
        Read(1, () =>
        {
            Player.HoldSaving();
            Player.AddItem(CItemDefine.GetData((int)Garden.TutorialSeed).mItemId, 1);
            PointAt(TutorialSlot);
            SetStateWait();
        });
    }

    /// <summary>Opens the next pages.</summary>
    private void Read(int count, Action then)
    {
        Explain(mNextPage, count, then);
        mNextPage += count;
    }

    /// <summary>Waits for something, with the player's hands off.</summary>
    private void When(Func<bool> isDone, Action then)
    {
        mIsDone = isDone;
        mThen = then;
        mStateManager.SetNextState(SANCTUARY_GARDEN_STATE.TUTORIAL);
    }

    private void ProcessTutorial()
    {
        if (mIsDone?.Invoke() != true) return;
        mIsDone = null;
        mThen!();
    }

    /// <summary>Closes the player's eyes until something has grown.</summary>
    private void Sleep()
    {
        mStateManager.SetNextState(SANCTUARY_GARDEN_STATE.OTHER_UI);
        Read(1, () =>
        {
            var eyes = UIManager.Open<UIFullScreenManager>()!.GetUIFullScreenController();
            mUIStatusBarController!.Object.IsActive = false;
            Fade(eyes, Colour.Black, () => Dream(() => Fade(eyes, default, Wake)));
        });
    }

    private void Wake()
    {
        mUIStatusBarController!.Object.IsActive = true;
        UIManager.Close(UI_CALL_DEFINITION.FULLSCREEN_FILTER);
        Read(Garden.PagesAfterSleep, () =>
        {
            TutorialSlot.SetStateComplete();
            When(() => TutorialSlot.IsRipeShown, ShowFruit);
        });
    }

    private void ShowFruit() => Read(RipePages, () =>
    {
        PointAt(TutorialSlot);
        SetStateWait();
    });

    private void Fade(UIFullScreenController eyes, Colour colour, Action then)
    {
        eyes.SetColor(colour);
        eyes.SetTimeFade(BlinkTime);
        eyes.SetStateMove();
        When(() => !eyes.IsMoving(), then);
    }

    /// <summary>Tells over the dark screen what happens meanwhile.</summary>
    private void Dream(Action wake)
    {
        var page = CTutorialData.GetData((int)mNextPage++)!.m_data[0];
        var text = UIManager.Open<UIFullScreenTextManager>()!.GetUIFullScreenTextController();
        text.AddMessage(UIManager.ConvertTagText(CTutorialText.GetData(page.mTutorialPageText).mTutorialText) ?? "", 1);
        text.SetTextColor(Colour.White);
        text.SetTimeFade(BlinkTime);
        text.SetIsAuto(false);
        text.SetTimeNextPaging(0);
        text.SetCloseAction(wake);
        text.SetStateWriting();
    }

    /// <summary>The player has seen the harvest.</summary>
    private void EndTutorial(UserItem harvest) => Read(LastPages, () =>
    {
        for (var page = Garden.Tutorial; page < mNextPage; page++) Player.SetTutorialCompleteFlag(page, true);
        Player.NetworkRequestAddUserItems([harvest], Player.ResumeSaving);
        PointAtWayOut();
    });
}
