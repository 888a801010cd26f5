/*
 * Takes a ripe plant from the first touch to an emptied plot. ProcessWait sets mSelected and calls
 * SetStatePullHarvest; ProcessPullHarvest then follows the finger, and ProcessGoodHarvestEffect
 * waits for the banner if there is one. SetStateHarvestConfirm finally books the items and shows
 * them, after which the game waits again or the tutorial ends.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Quorel;

/// <content>Pulling out what has grown.</content>
internal sealed partial class SanctuaryGardenManager
{
    private const string GoodHarvestTemplate = DefineResource.PATH_PREFAB_UI_MYTOWN + "UI_Farm_GoodHarvest";

    /// <summary>The part of the screen's height over which the finger must go.</summary>
    private const float PullLength = 0.2f;

    /// <summary>Above the words of the banner.</summary>
    private static readonly Vector3 showerPlace = new(0, 150, 0);

    /// <summary>The banner that tells of a good harvest.</summary>
    private SceneObject? mGoodHarvest;

    private void SetStatePullHarvest()
    {
        SetEnableUI(false);
        SetEnableShortcuts(false);
        mUIMenuBarController!.SetActive(false);
        if (IsFarm)
        {
            foreach (var slot in mSlots) slot.SetTimeObjectActive(false);
        }
        EffectManager.Play(Garden.Touch).Under(mSelected.Object);
        SoundManager.PlaySE(Garden.SoundPull);
        mStateManager.SetNextState(SANCTUARY_GARDEN_STATE.PULL_HARVEST);
    }

    /// <summary>It comes out when the finger has gone far enough, or lets go.</summary>
    private void ProcessPullHarvest()
    {
        if (InputManager.GetTouchCount() > 0)
        {
            mSelected.UpdatePositionTouch();
            // On a screen 1000 high the finger must move more than 200; exactly 200 still waits.
            // Once no finger is down this test is skipped and the plant comes out anyway.
            if (InputManager.GetMoveDiff(0).Y <= ScreenManager.GetHeight() * PullLength) return;
        }
        if (mSelected.Plot.IsGoodHarvest)
        {
            mGoodHarvest = UIManager.Make(GoodHarvestTemplate, "GoodHarvest", UIManager.GetMaskPanel());
            if (mGoodHarvest.Get<Text>("Controller/Text_GoodHarvest") is { } text)
                text.Value = UIManager.GetCommonUIText(Garden.GoodHarvest);
            var shower = UIManager.PlayEffect(CEffectDefine.EFFECT_ENUM.UI_GOOD_HARVEST, mGoodHarvest);
            if (shower is not null) shower.LocalPosition = showerPlace;
            SoundManager.PlaySE(COMMON_SE_FUKUBIKI_BALL_03);
        }
        mStateManager.SetNextState(SANCTUARY_GARDEN_STATE.GOOD_HARVEST_EFFECT);
    }

    private void ProcessGoodHarvestEffect()
    {
        // A plain harvest makes no banner, and the field isn't cleared after Destroy, so existence
        // is tested here rather than null.
        if (mGoodHarvest.Exists())
        {
            // The banner stays until a click or until its animation reaches 1; if it has no
            // animator it goes at once.
            if (!InputManager.IsClick(0) && mGoodHarvest.Get<UIAnimator>("Controller") is { NormalisedTime: < 1 }) return;
            mGoodHarvest.Destroy();
        }
        SetStateHarvestConfirm();
    }

    /// <summary>Gives the player the harvest, once the server has written it down.</summary>
    private void SetStateHarvestConfirm()
    {
        // Slot and plot are held in locals because Show may run much later, and it still needs the
        // outcome after the slot has been emptied.
        var slot = mSelected;
        var plot = slot.Plot;
        int num = plot.IsGoodHarvest ? 2 : 1;
        // Has to be asked before the item is added, or a first find could already count as
        // discovered.
        bool isNew = !Player.IsDiscovered(CPictureBookData.PICTURE_BOOK.ITEM, plot.Outcome);
        // ResumeTime looks for this state to tell that a pulled plant is still waiting for its
        // answer.
        mStateManager.SetNextState(SANCTUARY_GARDEN_STATE.HARVEST_CONFIRM);
        // In the tutorial the item is shown at once, and EndTutorial sends the request after the
        // last pages.
        if (mIsTutorial) Show();
        else Player.NetworkRequestAddUserItems([new() { item_id = plot.Outcome, num = num }], Show);

        void Show()
        {
            slot.Plot = plot.Emptied();
            slot.SetEmpty();
            ObtainedItem.Show(plot.Outcome, num, isNew, isHarvest: true,
                mIsTutorial ? () => EndTutorial(new() { item_id = plot.Outcome, num = num }) : SetStateWait);
        }
    }
}
