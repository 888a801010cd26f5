using static Quorel.CTutorialData;
using static Quorel.SanctuaryPlot;

namespace Quorel;

/// <content>
/// The first visit. The player is given a recipe's materials, plants it, shortens its time, wakes three spirits, puts them into a
/// deck and is shown the way out. Nothing else can be touched on the way. All that is given is also used up, so that the server
/// needn't hear of it.
/// </content>
internal sealed partial class SanctuaryHokoraManager
{
    /// <summary>The recipe that is planted.</summary>
    private const int TutorialRecipe = 0;

    private STEP mTutorialStep;

    /// <summary>What the player is to do next.</summary>
    private enum STEP
    {
        PLANT,
        SHORTEN,

        /// <summary>Wakes the spirit that was planted; then those of the two flowers beside it.</summary>
        WAKE_FIRST,

        WAKE_SECOND,
        WAKE_THIRD,
        OPEN_MENU,
        OPEN_SPIRITS,
        MAKE_DECK,
        LEAVE,
    }

    /// <summary>Lets two flowers bloom from the start, and leads to the third.</summary>
    private void BeginTutorial()
    {
        mUIMenuBarController!.SetActive(false);
        Player.HoldSaving();
        Bloom(mSlots[1], 2, 3010321);
        Bloom(mSlots[2], 1, 2010151);
        mTutorialStep = STEP.PLANT;
        Explain(TUTORIAL_TYPE.TUTORIAL_HOKORA_01, 1, () =>
        {
            foreach (var material in ShrineRecipes.MaterialsOf(TutorialRecipe)) Player.AddItem(material.item_id, material.num);
            Player.AddItem(Hourglass, 1);
            Player.IncreaseGold(ShrineRecipes.GrowthOf(TutorialRecipe).mGrowthCost);
            UIStatusBarController.CountMoney();
            PointAt(mSlots[0]);
        });

        static void Bloom(SanctuarySlotController flower, int recipe, int spirit)
        {
            long now = TimeSupervision.GetUnixTime();
            flower.Plot = new(GROWTH.GROWING, recipe, spirit, now, now + ShrineRecipes.GrowthOf(recipe).mGrowthTime * 60L, false);
            flower.SetStateComplete();
        }
    }

    private bool IsNextInTutorial(SanctuarySlotController flower) => mTutorialStep switch
    {
        STEP.PLANT or STEP.SHORTEN or STEP.WAKE_FIRST => flower.Index == 0,
        STEP.WAKE_SECOND => flower.Index == 2,
        STEP.WAKE_THIRD => flower.Index == 1,
        _ => false,
    };

    private void PlantInTutorial() => Player.NetworkRequestHello(() =>
    {
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.HOKORA_RECIPE_CONFIRM);
        mTutorialManager.PointNoMore();
        foreach (var material in ShrineRecipes.MaterialsOf(TutorialRecipe)) Player.RemoveItem(material.item_id, material.num);
        Plant(mSlots[0], TutorialRecipe, ShrineRecipes.GrowthOf(TutorialRecipe).mDestSpiritId1);
        SetStateWait();
        mTutorialStep = STEP.SHORTEN;
        Explain(TUTORIAL_TYPE.TUTORIAL_HOKORA_02, 1, () => PointAt(() => mSlots[0].ShortcutButton));
    });

    private void ShortenInTutorial()
    {
        mTutorialManager.PointNoMore();
        Player.RemoveItem(Hourglass, 1);
        var plot = mSlots[0].Plot;
        mSlots[0].Plot = plot with { TimeEnd = plot.TimeEnd - ShortenedSeconds };
        mSlots[0].IsUpdate = true;
        SetStateWait();
        mTutorialStep = STEP.WAKE_FIRST;
        Explain(TUTORIAL_TYPE.TUTORIAL_HOKORA_03, 1, () => PointAt(mSlots[0]));
    }

    /// <summary>A spirit has woken.</summary>
    private void ContinueTutorial()
    {
        mTutorialStep++;
        switch (mTutorialStep)
        {
            case STEP.WAKE_SECOND:
                Explain(TUTORIAL_TYPE.TUTORIAL_HOKORA_04, 2, () => PointAt(mSlots[2]));
                break;
            case STEP.WAKE_THIRD:
                PointAt(mSlots[1]);
                break;
            default:
                Explain(TUTORIAL_TYPE.TUTORIAL_HOKORA_06, 1, () =>
                {
                    mUIMenuBarController!.SetActive(true);
                    PointAt(mUIMenuBarController.GetButtonMenu);
                });
                break;
        }
    }

    private void TutorialUpdate()
    {
        if (mTutorialStep != STEP.OPEN_MENU || !mUIMenuBarController!.IsOpened()) return;
        mTutorialStep = STEP.OPEN_SPIRITS;
        mUIMenuBarController.SetSpiritButtonEnable(true);
        mUIMenuBarController.SetSpiritTutorial();
        PointAt(mUIMenuBarController.GetButtonSpirit);
    }

    /// <summary>The player has found the spirits' menu, which explains itself.</summary>
    private void LookAtSpirits()
    {
        if (mTutorialStep != STEP.OPEN_SPIRITS) return;
        mTutorialStep = STEP.MAKE_DECK;
        mTutorialManager.PointNoMore();
    }

    protected override void Resumption()
    {
        base.Resumption();
        if (!mIsTutorial || mTutorialStep != STEP.MAKE_DECK) return;
        mTutorialStep = STEP.LEAVE;
        mUIMenuBarController!.SetActive(false);
        Explain(TUTORIAL_TYPE.TUTORIAL_HOKORA_07, 2, () =>
        {
            for (var page = TUTORIAL_TYPE.TUTORIAL_HOKORA_01; page <= TUTORIAL_TYPE.TUTORIAL_HOKORA_08; page++)
                Player.SetTutorialCompleteFlag(page, true);
            Player.ResumeSaving();
            PointAtWayOut();
        });
    }
}
