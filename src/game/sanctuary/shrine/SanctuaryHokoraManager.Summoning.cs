/*
 * Plays the waking of a spirit, from the touch on an open flower until the shrine waits for
 * touches again. SetStateSummoning settles what the player gets, and LoadSpirit empties the flower
 * and asks for the picture. From there the states LOADING, SUMMONING, SUMMONED and SPIRIT_CONFIRM
 * follow one another frame by frame, with ITEM_GIFT after them when a present is found, and
 * EndSummoning restores the place. The ids and flags in the fields are settled at the start and
 * read by the later states. SetupSummoning has to run first, since it fills the controllers that
 * they use.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CPictureBookData;

namespace Quorel;

/// <content>
/// A spirit wakes: it appears in all its splendour and says something. Of one that the player has already, a present is all that
/// is found.
/// </content>
internal sealed partial class SanctuaryHokoraManager
{
    /// <summary>Seconds of rest before the spirit comes, in which a touch lets it hurry, and until it speaks.</summary>
    private const float SUMMONING_START_WAIT = 0.15f, SUMMONING_SKIP_TIME = 1.2f, SUMMONING_WAIT_TIME = 3.25f;

    /// <summary>How many of a present there are.</summary>
    private const int Gifts = 2;

    private readonly PlayerPhotoWindowManager mPlayerPhotoWindowManager = new();
    private UISpiritCaptureController mUISpiritCaptureController = null!;
    private UIMessageSystemController mUIMessageSystemController = null!;
    private SceneObject mButtonPhoto = null!;
    /// <summary>
    /// The plot's outcome at first. If a present is found instead, CheckEvolutionAfterSpiritHave
    /// supplies the id that is shown from then on.
    /// </summary>
    private int mSummonedSpiritId = -1;

    /// <summary>What is found in place of a spirit that the player has; -1 for a new one.</summary>
    private int mGiftItemId = -1;

    /// <summary>
    /// Shared by SUMMONING and SUMMONED, so it has to be back at zero when each of them begins.
    /// </summary>
    private float mSummonningTimeCount;
    private bool mIsSpiritNew, mIsGiftNew;

    private void SetupSummoning()
    {
        var capture = UIManager.GetSpiritCapture();
        mUISpiritCaptureController = capture.Get<UISpiritCaptureController>()!;
        // Takes in hidden images too, so that one which is shown only later carries the component
        // as well.
        foreach (var image in capture.GetAllBelow<Image>(includeHidden: true)) image.Object.GetOrAdd<PlayerPhotoCapturedObject>();
        capture.IsActive = false;
        var message = UIManager.GetMessageSystem();
        mUIMessageSystemController = message.Get<UIMessageSystemController>()!;
        message.IsActive = false;

        mButtonPhoto = UIManager.GetButtonPhoto(2);
        var photo = mButtonPhoto.Find("Controller/Button")!.GetOrAdd<UIButtonController>();
        photo.Initialize();
        photo.SetSoundSE(COMMON_SE_CAMERA_SHUTTER);
        photo.SetListenerOnClick(() => mPlayerPhotoWindowManager.Open(true, true));
        if (photo.Object.Get<Text>("Text_Button") is { } label)
            label.Value = UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_PHOTO_BUTTON);
        mButtonPhoto.IsActive = false;
    }

    private void SetStateSummoning()
    {
        mSummonningTimeCount = 0;
        mSummonedSpiritId = mSelected.Plot.Outcome;
        // Asked before AddSpiritStock, so that the answer describes the collection as it was
        // without this spirit.
        mIsSpiritNew = !Player.IsDiscovered(PICTURE_BOOK.SPIRIT, mSummonedSpiritId);
        mGiftItemId = Player.AddSpiritStock(mSummonedSpiritId);
        // Has to come before LoadSpirit, which is called directly for a new spirit and sets
        // LOADING. The other way round CONNECTING would replace LOADING, and its empty handler
        // would never move on.
        mStateManager.SetNextState(SANCTUARY_HOKORA_STATE.CONNECTING);
        if (mGiftItemId < 0)
        {
            LoadSpirit();
            if (!mIsTutorial) Player.SavePlayerData();
        }
        else
        {
            mIsGiftNew = !Player.IsDiscovered(PICTURE_BOOK.ITEM, mGiftItemId);
            mSummonedSpiritId = Player.CheckEvolutionAfterSpiritHave(mSummonedSpiritId);
            // LoadSpirit is only the callback here, so the flower keeps its plot until the request
            // for the present calls back.
            Player.NetworkRequestAddUserItems([new() { item_id = mGiftItemId, num = Gifts }], LoadSpirit);
        }
        SetEnableUI(false);
        SetEnableShortcuts(false);
        ShowBars(false);
    }

    /// <summary>Empties the flower and asks for the spirit's picture.</summary>
    private void LoadSpirit()
    {
        mSelected.Plot = mSelected.Plot.Emptied();
        UIManager.LoadSpriteSpiritImage(mSummonedSpiritId);
        mStateManager.SetNextState(SANCTUARY_HOKORA_STATE.LOADING);
    }

    private void ProcessLoading()
    {
        // Holds the sequence until the loader has finished, so that the capture isn't shown before
        // the picture asked for in LoadSpirit.
        if (ResourceLoader.IsEndAll()) mStateManager.SetNextState(SANCTUARY_HOKORA_STATE.SUMMONING);
    }

    private void ProcessSummoning()
    {
        mSummonningTimeCount += Clock.FrameTime;
        if (mSummonningTimeCount < SUMMONING_START_WAIT) return;
        // Lets SUMMONED count from zero. If the 0.15 seconds stayed in, the spirit would speak
        // that much too early.
        mSummonningTimeCount = 0;
        mUISpiritCaptureController.Object.IsActive = true;
        mUISpiritCaptureController.SetSpirit(mSummonedSpiritId);
        mStateManager.SetNextState(SANCTUARY_HOKORA_STATE.SUMMONED);
    }

    /// <summary>
    /// A click at 0.8 seconds cuts the animation short and the spirit speaks at once. A click at 2
    /// seconds is past the 1.2 and does nothing, so the message comes at 3.25.
    /// </summary>
    private void ProcessSummoned()
    {
        mSummonningTimeCount += Clock.FrameTime;
        if (mSummonningTimeCount >= SUMMONING_WAIT_TIME)
        {
            SetStateSpiritConfirm();
        }
        else if (mSummonningTimeCount < SUMMONING_SKIP_TIME && InputManager.IsClick(0))
        {
            mUISpiritCaptureController.SkipAnimation();
            SetStateSpiritConfirm();
        }
    }

    private void SetStateSpiritConfirm()
    {
        var spirit = CSpiritData.GetData(mSummonedSpiritId);
        var message = mUIMessageSystemController;
        message.Object.IsActive = message.Enabled = true;
        message.Object.MoveToFront();
        message.SetMessageSpirit(mSummonedSpiritId);
        message.SetMessage(mGiftItemId > 0
            ? CSpiritDuplicateText.GetData(spirit.mSpiritDuplicateTextId).mSpiritDuplicate
            : CSpiritAppearText.GetData(spirit.mSpiritAppearTextId).mSpiritAppear);
        message.SetWriting();
        message.SetNewIconActive(mIsSpiritNew);
        // A spirit of rank zero gets no effect. EndSummoning stops the effect without asking for
        // the rank.
        if (spirit.mRankId > 0)
            UIManager.PlayEffect(CEffectDefine.EFFECT_ENUM.UI_POWER_UP_NORMAL, mUISpiritCaptureController.Object);
        mButtonPhoto.IsActive = !mIsTutorial;
        mStateManager.SetNextState(SANCTUARY_HOKORA_STATE.SPIRIT_CONFIRM);
    }

    private void ProcessSpiritConfirm()
    {
        // The player may be taking a photo.
        if (!UIManager.IsClosedAll() || !mUIMessageSystemController.IsWait()) return;
        mUIMessageSystemController.AskForTouch();
        // TryButtonDown is asked only after a click, and if it returns true the message stays
        // open.
        if (!InputManager.IsClick(0) || UIManager.TryButtonDown()) return;
        mUIMessageSystemController.SetNewIconActive(false);
        mUIMessageSystemController.Object.IsActive = mUIMessageSystemController.Enabled = false;
        mButtonPhoto.IsActive = false;
        if (mGiftItemId >= 0) SetStateItemGift();
        else EndSummoning();
    }

    private void SetStateItemGift()
    {
        ObtainedItem.Show(mGiftItemId, Gifts, mIsGiftNew, isHarvest: false, EndSummoning);
        // The handler of ITEM_GIFT is empty, so the way on is the EndSummoning callback handed to
        // the item window.
        mStateManager.SetNextState(SANCTUARY_HOKORA_STATE.ITEM_GIFT);
    }

    private void EndSummoning()
    {
        EffectManager.Stop(CEffectDefine.EFFECT_ENUM.UI_POWER_UP_NORMAL);
        mSelected.SetEmpty();
        mUISpiritCaptureController.Object.IsActive = false;
        ShowBars(true);
        SetStateWait();
        if (mIsTutorial) ContinueTutorial();
    }

    /// <summary>Shows or hides what frames the place.</summary>
    private void ShowBars(bool isShown)
    {
        // During the tutorial the menu bar stays hidden even when the rest returns;
        // ContinueTutorial shows it after the third spirit.
        mUIMenuBarController!.SetActive(isShown && !mIsTutorial);
        mUIStatusBarController!.Object.IsActive = isShown;
        UIManager.GetButtonReturn().IsActive = UIManager.GetButtonWorld().IsActive = isShown;
    }
}
