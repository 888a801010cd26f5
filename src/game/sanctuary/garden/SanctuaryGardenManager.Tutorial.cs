using static Quorel.CTutorialData;
using static Quorel.DefineUI;

namespace Quorel;

/// <content>
/// The first visit: the keeper gives the player something to plant, they sleep until it is ripe, and the player pulls it out.
/// The server hears only of the harvest, at the end.
/// </content>
internal sealed partial class SanctuaryGardenManager
{
    /// <summary>How many pages are read when all is done.</summary>
    private const int LastPages = 4;

    /// <summary>Seconds in which the eyes close and open.</summary>
    private const float BlinkTime = 1;

    private Func<bool>? mIsDone;
    private Action? mThen;

    private SanctuarySlotController TutorialSlot => mSlots[1];

    /// <summary>The pages in which the keeper says what to do with a ripe fruit.</summary>
    private TUTORIAL_TYPE RipePages => Garden.Tutorial + 3 + Garden.PagesAfterSleep;

    private void BeginTutorial() => Explain(Garden.Tutorial, 1, () =>
    {
        Player.HoldSaving();
        Player.AddItem(CItemDefine.GetData((int)Garden.TutorialSeed).mItemId, 1);
        PointAt(TutorialSlot);
        SetStateWait();
    });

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
        Explain(Garden.Tutorial + 1, 1, () =>
        {
            var eyes = UIManager.Open<UIFullScreenManager>()!.GetUIFullScreenController();
            mUIStatusBarController!.Object.IsActive = false;
            Fade(eyes, Colour.Black, () => Dream(() => Fade(eyes, default, () =>
            {
                mUIStatusBarController.Object.IsActive = true;
                UIManager.Close(UI_CALL_DEFINITION.FULLSCREEN_FILTER);
                Explain(Garden.Tutorial + 3, Garden.PagesAfterSleep, () =>
                {
                    TutorialSlot.SetStateComplete();
                    When(() => TutorialSlot.IsRipeShown, () => Explain(RipePages, 2, () =>
                    {
                        PointAt(TutorialSlot);
                        SetStateWait();
                    }));
                });
            })));
        });
    }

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
        var page = CTutorialData.GetData((int)Garden.Tutorial + 2)!.m_data[0];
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
    private void EndTutorial(UserItem harvest) => Explain(RipePages + 2, LastPages, () =>
    {
        for (int page = 0; page < 5 + Garden.PagesAfterSleep + LastPages; page++)
            Player.SetTutorialCompleteFlag(Garden.Tutorial + page, true);
        Player.NetworkRequestAddUserItems([harvest], Player.ResumeSaving);
        PointAtWayOut();
    });
}
