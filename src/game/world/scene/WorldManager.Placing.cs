/*
 * Runs the map as a state machine: RegisterStates binds each state to a step that is repeated
 * until something sets the next state. Placing an egg goes from StartPlacing through a tapped
 * point, a server request and the camera's glide to the land's appearance. Moving a land goes from
 * StartRelocation through source, destination and a dialog to two timed steps that exchange the
 * lands while they are faded out. The chosen land and points are kept in fields between the steps.
 * A guided tour reuses the placing steps, which is why they ask mIsTutorial where to go on.
 */
using System.Diagnostics.CodeAnalysis;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CWorldLandCategoryData;
using static Quorel.DefineUI;

namespace Quorel;

/// <content>What the player does on the map: opens lands, finds places for eggs, and moves lands.</content>
public sealed partial class WorldManager
{
    /// <summary>Seconds for which a land that moves stays away at least.</summary>
    private const float MoveTime = 2;

    private int mSelectingLandId;
    /// <summary>
    /// -1 until a point is first tapped. The values outlast a placement or move, but each choosing
    /// step writes its own before a later step reads it.
    /// </summary>
    private int mPlaceLandPointId = -1, mReplaceLandPointId = -1, mDestinationPointId = -1;
    /// <summary>
    /// When the lands began to fade out; ProcessMove01 measures MoveTime from here.
    /// </summary>
    private float mStartTime;
    /// <summary>
    /// Set once the shells have been asked for, so that ProcessMove01, which keeps running until
    /// the answer comes, doesn't pay twice.
    /// </summary>
    private bool mIsNetworkRequest;

    /// <summary>Lets the player go back a step while something is placed.</summary>
    public void OnClickReturn()
    {
        switch (mStateManager.GetStateEnum())
        {
            // Nothing has to be undone at the server or in the list of eggs, because the egg is
            // given up only after a point has been tapped.
            case WORLD_STATE.SELECT_PLACE_EGG:
                mLandManager.RemoveTargets();
                ShowCommonUI();
                mObjectReturn.IsActive = false;
                mEggWindowManager.SetWorldEgg();
                SetWaittingUI();
                break;
            case WORLD_STATE.SELECT_REPLACE_LAND:
                mLandManager.RemoveTargets();
                ShowCommonUI();
                mObjectReturn.IsActive = false;
                Resumption();
                break;
            // Goes back one step only: the source is chosen anew, and the return button stays for
            // leaving altogether.
            case WORLD_STATE.SELECT_DESTINATION:
                ChooseSource();
                break;
        }
    }

    /// <summary>Places the land of events without an egg.</summary>
    public void SetSpecialLand()
    {
        StartPlacing(WorldLandManager.SPECIAL_LAND_ID);
        mStateManager.SetNextState(WORLD_STATE.SELECT_PLACE_EGG);
    }

    private void RegisterStates()
    {
        mStateManager.Initialize();
        mStateManager.RegistState(WORLD_STATE.NORMAL, ProcessNormal);
        mStateManager.RegistState(WORLD_STATE.SELECT_PLACE_EGG, ProcessSelectPlaceEgg);
        mStateManager.RegistState(WORLD_STATE.SELECT_REPLACE_LAND, ProcessSelectReplaceLand);
        mStateManager.RegistState(WORLD_STATE.SELECT_DESTINATION, ProcessSelectDestination);
        mStateManager.RegistState(WORLD_STATE.WAITING_CAMERA_REACHES, ProcessWaitingCameraReaches);
        mStateManager.RegistState(WORLD_STATE.WAITING_APPEAR, ProcessWaitingAppear);
        mStateManager.RegistState(WORLD_STATE.WAITING_MOVE_01, ProcessMove01);
        mStateManager.RegistState(WORLD_STATE.WAITING_MOVE_02, ProcessMove02);
        // No step runs here, so a tap on the map has no effect, and only a callback from outside
        // can lead out of this state.
        mStateManager.RegistState(WORLD_STATE.WAITING_UI, static () => { });
        mStateManager.SetInitState(WORLD_STATE.NORMAL);
    }

    /// <summary>Whether the finger has just tapped something of a kind: pressed it and let go of it.</summary>
    private bool TryTouch(string tag, [NotNullWhen(true)] out SceneObject? touched)
    {
        touched = null;
        // Only the tag is compared with the press, so the object under the finger at the release
        // is the one that counts.
        if (mPushObjectTag != tag || !InputManager.IsClick(0)) return false;
        if (!TouchFunctions.GetTouchedRaycastHit(out var hit) || hit.Object.Tag != tag) return false;
        // Uses up the tap, so that a second check for the same tag can't take it again.
        mPushObjectTag = "";
        touched = hit.Object;
        return true;
    }

    /// <summary>
    /// Gives -1 when no land was tapped; land ids count from 0.
    /// </summary>
    private bool TryTouchLand(out int land_id)
    {
        land_id = TryTouch(WorldLandController.LandTag, out var touched) ? touched.Get<WorldTouchedObjectData>()!.mLandId : -1;
        return land_id >= 0;
    }

    /// <param name="point_id">Takes over the marked point that was tapped, and else stays as it is.</param>
    private bool TryTouchTarget(ref int point_id)
    {
        if (!TryTouch(WorldLandManager.TargetTag, out var touched)) return false;
        // The tapped object is a child of the target, and it is the target's name that carries the
        // id of the point.
        point_id = WorldLandManager.ToPointId(touched.Parent!.Name);
        return true;
    }

    private void ProcessNormal()
    {
        if (!TryTouchLand(out int land)) return;
        var category = (LAND_CATEGORY)CWorldLandData.GetData(land).mLandCategory;
        // This has to come before SetWaittingUI: no case below opens a window for such a land, so
        // nothing would give the map back.
        if (category == LAND_CATEGORY.EVENT) return;
        SetWaittingUI();
        switch (category)
        {
            case LAND_CATEGORY.FIELD or LAND_CATEGORY.FIELD_EX: mLandWindowManager.SetWorldSelection(land, true); break;
            case LAND_CATEGORY.EVENT_FIELD: mLandWindowManager.SetEventWorldSelection(land, true); break;
            case LAND_CATEGORY.MYTOWN: AskForTown(Resumption); break;
        }
    }

    private void AskForTown(Action stay) => UIManager.Open<UIWindowDialog02Manager>()!.GetWindowDialog02Controller().Ask(
        UIManager.GetCommonUIText(UI_TEXT_DIALOG_02_WORLD_TO_TOWN),
        () =>
        {
            mPlayerDataManager.SetDestTownId((int)CTownData.TOWN_AREA.HOME);
            SceneStateManager.ChangeScene(DefineScene.SCENE.MYTOWN);
        }, stay);

    private void ShowCommonUI()
    {
        SetCommonUIActive(true);
        mUIWorldRightSideController.SetAnimationClose(true);
    }

    /// <summary>
    /// A press counts only in the normal state, so it can't break into a placement or a move that
    /// is under way.
    /// </summary>
    private void ChooseEgg()
    {
        if (mStateManager.GetStateEnum() != WORLD_STATE.NORMAL) return;
        mEggWindowManager.SetWorldEgg();
        mUIWorldRightSideController.SetAnimationClose(true);
        SetWaittingUI();
    }

    private void StartPlacing(int land_id)
    {
        mSelectingLandId = land_id;
        SetCommonUIActive(false);
        mObjectReturn.IsActive = true;
        mLandManager.SetEggTargets();
        mCameraController.SetCameraMoveMode(true);
        // This comes last because the tour's SELECT_PLACE hides the return button that was shown
        // just above.
        if (mIsTutorial) SetStateTutorial(WORLD_TUTORIAL_STATE.SELECT_PLACE);
        else mStateManager.SetNextState(WORLD_STATE.SELECT_PLACE_EGG);
    }

    private void ProcessSelectPlaceEgg()
    {
        if (!TryTouchTarget(ref mPlaceLandPointId)) return;
        mCameraController.MoveToPointOfGaze(mLandManager.GetPointPos(mPlaceLandPointId) + lookBefore, false);
        // The step keeps running until the server answers. Without targets no second tap is found
        // meanwhile, so the request isn't sent twice.
        mLandManager.RemoveTargets();
        mObjectReturn.IsActive = false;
        mPlayerDataManager.NetworkRequestAddLandProgress(mSelectingLandId, () =>
        {
            if (mIsTutorial) SetStateTutorial(WORLD_TUTORIAL_STATE.WAITING_CAMERA_REACHES);
            else mStateManager.SetNextState(WORLD_STATE.WAITING_CAMERA_REACHES);
        });
    }

    private void ProcessWaitingCameraReaches()
    {
        // Two things started together in the step before, the request and the glide, and the land
        // shall appear only when both are over.
        if (UIManager.GetConnecting(0).IsActive || mCameraController.IsMovingToPointOfGaze()) return;
        mLandManager.AppearLand(mSelectingLandId, mPlaceLandPointId);
        mPlayerDataManager.RemoveLandEgg(mSelectingLandId);
        // A placed egg leaves one shell, which is what moving lands costs later.
        mPlayerDataManager.NetworkRequestAddUserItems([new() { item_id = WorldLandManager.EggShell, num = 1 }], null);
        if (mIsTutorial)
        {
            // The tour saves by itself in WAITING_APPEAR, after it has set its flags, so one save
            // holds both.
            SetStateTutorial(WORLD_TUTORIAL_STATE.WAITING_APPEAR);
            return;
        }
        mPlayerDataManager.SavePlayerData();
        mStateManager.SetNextState(WORLD_STATE.WAITING_APPEAR);
    }

    private void ProcessWaitingAppear()
    {
        if (!mLandManager.IsWaitingAppear()) ResumeUnlessTold();
    }

    /// <summary>Gives the map back, unless news of the lands have just opened a window.</summary>
    private void ResumeUnlessTold()
    {
        // A next state that is already registered comes from the window with the news; resuming
        // now would replace it.
        if (mStateManager.IsRegistNextState()) return;
        ShowCommonUI();
        Resumption();
    }

    private void StartRelocation()
    {
        if (mStateManager.GetStateEnum() != WORLD_STATE.NORMAL) return;
        SetCommonUIActive(false);
        SetStatusButtonsInteractable(false);
        mObjectReturn.IsActive = true;
        ChooseSource();
    }

    /// <summary>
    /// Serves the start of a move as well as both ways back from the destination, where targets
    /// still stand and must go first.
    /// </summary>
    private void ChooseSource()
    {
        mLandManager.RemoveTargets();
        mLandManager.SetLandSourceTargets();
        mStateManager.SetNextState(WORLD_STATE.SELECT_REPLACE_LAND);
    }

    private void ProcessSelectReplaceLand()
    {
        if (!TryTouchTarget(ref mReplaceLandPointId)) return;
        mLandManager.RemoveTargets();
        mLandManager.SetLandDestinationTargets(mReplaceLandPointId);
        mStateManager.SetNextState(WORLD_STATE.SELECT_DESTINATION);
    }

    private void ProcessSelectDestination()
    {
        if (!TryTouchTarget(ref mDestinationPointId)) return;
        // Tapping the source again takes the choice back.
        if (mDestinationPointId == mReplaceLandPointId)
        {
            ChooseSource();
            return;
        }
        mCameraController.SetCameraMoveMode(false);
        int shells = mPlayerDataManager.GetItemParamById(WorldLandManager.EggShell).mCount;
        var dialog = UIManager.Open<UIWindowDialog01Manager>()!.GetWindowDialog01Controller();
        dialog.Open(UI_DIALOG_01_TYPE.ITEM_CONSUME);
        dialog.SetTextDialog(UIManager.GetCommonUIText(UI_TEXT_DIALOG_01_WORLD_LAND_MOVE));
        dialog.SetItem(WorldLandManager.EggShell);
        dialog.SetTextItemNumConsumePre(shells);
        dialog.SetTextItemNumConsumePost(shells - RelocationCost());
        dialog.SetFuncButtonLeftOK(Relocate);
        // The state is still SELECT_DESTINATION and the targets still stand, so after a refusal
        // the player can tap another point at once.
        dialog.SetFuncButtonRightCancel(() => mCameraController.SetCameraMoveMode(true));
    }

    /// <summary>
    /// Two shells if a land stands at the destination, since then both change places, else one: of
    /// 5 shells, 3 or 4 are left. Ask before ReplaceLand, because afterwards the moved land itself
    /// stands there.
    /// </summary>
    private int RelocationCost() => mLandManager.IsLand(mDestinationPointId) ? 2 : 1;

    private void Relocate()
    {
        mObjectReturn.IsActive = false;
        mLandManager.RemoveTargets();
        mLandManager.FadeOutLand(mReplaceLandPointId);
        mLandManager.FadeOutLand(mDestinationPointId);
        mStartTime = Clock.Time;
        // Without this reset, a second move would wait in ProcessMove01 forever.
        mIsNetworkRequest = false;
        mStateManager.SetNextState(WORLD_STATE.WAITING_MOVE_01);
    }

    private void ProcessMove01()
    {
        // With a start at 10 seconds, the request goes out at 12 at the earliest; the lands stay
        // away longer if the answer is slow.
        if (mIsNetworkRequest || Clock.Time - mStartTime < MoveTime) return;
        mIsNetworkRequest = true;
        var cost = new UserItem { item_id = WorldLandManager.EggShell, num = RelocationCost() };
        mPlayerDataManager.NetworkRequestConsumeUserItems([cost], () =>
        {
            // The exchange waits for the answer, so that no land moves before the shells are paid,
            // and it happens before the fade-in, so that the player doesn't see the jump.
            mLandManager.ReplaceLand(mReplaceLandPointId, mDestinationPointId);
            mLandManager.CheckDisconnectLand();
            mPlayerDataManager.SavePlayerData();
            mLandManager.FadeInLand(mDestinationPointId);
            mLandManager.FadeInLand(mReplaceLandPointId);
            mStateManager.SetNextState(WORLD_STATE.WAITING_MOVE_02);
        });
    }

    private void ProcessMove02()
    {
        if (mLandManager.IsFadeLand(mDestinationPointId)) return;
        // New connections may open a window with news, so they are checked when the land is
        // visible again and before the map is given back.
        mLandManager.CheckConnectLand();
        ResumeUnlessTold();
    }
}
