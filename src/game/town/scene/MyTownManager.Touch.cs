/*
 * Turns taps into actions. ProcessNormal finds what lies under the finger, and TouchTownObject
 * picks a handler by the species stored on it. Handlers change the scene, open a window while the
 * town waits for Resumption, or begin a talk that ProcessTalking watches to its end. The shops
 * share OpenShop and are reached from the map as well. OpenShortcutTime stands apart: it asks
 * about spending an hourglass on a work and moves the end of that work.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CTownBuildingCategoryData;

using static Quorel.DefineScene;
using static Quorel.DefineUI;
using static Quorel.TownObjectData;

namespace Quorel;

/// <content>Answers the player's taps on houses, villagers and everything else that stands in the town.</content>
public sealed partial class MyTownManager
{
    /// <summary>Seconds that one use of the player's hourglass takes off a work.</summary>
    private const int ShortenedSeconds = 1800;

    /// <summary>
    /// The first is what lay under the finger when it went down; the second is the villager last
    /// tapped, from whom ChangeStateTouchNPC takes the talk.
    /// </summary>
    private Collider? mPushed, mSelectedNPCCollider;

    public void TouchTownObject(Collider collider)
    {
        // A collider without this data is ignored, and so is a species that has no case below.
        if (collider.Get<TownObjectData>() is not { } touched) return;
        switch (touched.mObjectSpecies)
        {
            case OBJECT_SPECIES.MYHOME: TouchHome(); break;
            case OBJECT_SPECIES.POST: TouchPost(); break;
            case OBJECT_SPECIES.NPC: TouchNPC(collider); break;
            case OBJECT_SPECIES.BUILDING: TouchBuilding(touched); break;
            case OBJECT_SPECIES.CARPENTER: TouchCarpenterShop(); break;
            case OBJECT_SPECIES.FURNITURE: TouchFurnitureShop(); break;
            case OBJECT_SPECIES.SHOP: TouchItemShop(); break;
            case OBJECT_SPECIES.HOKORA: TouchSanctuary(DefineSanctuary.SANCTUARY_DISTRICT.HOKORA, COMMON_SE_SHRINE); break;
            case OBJECT_SPECIES.MINE: TouchSanctuary(DefineSanctuary.SANCTUARY_DISTRICT.MINE, COMMON_SE_HEX_CLEAR_01); break;
            case OBJECT_SPECIES.FARM: TouchSanctuary(DefineSanctuary.SANCTUARY_DISTRICT.FARM, COMMON_SE_HEX_CLEAR_01); break;
            case OBJECT_SPECIES.GATE: TouchGate(); break;
            case OBJECT_SPECIES.LOTTERY: TouchLottery(); break;
            case OBJECT_SPECIES.PAINT: TouchPaint(); break;
            case OBJECT_SPECIES.CONSTRUCTION:
                // TouchHome goes along as a callback; mBuildingManager decides whether it runs.
                mBuildingManager.TouchConstruction(touched.mBuildingAnchorId, touched.Object, TouchHome);
                break;
        }
    }

    private void ProcessNormal()
    {
        if (InputManager.GetTouchInfo(0).mState == InputManager.TOUCH_STATE.PUSH && TouchFunctions.GetTouchedRaycastHit(out var pushed))
            mPushed = pushed.Collider;
        if (InputManager.IsClick(0))
        {
            // A click that hits nothing ends the call here, so the area check waits for the next
            // one.
            if (!TouchFunctions.GetTouchedRaycastHit(out var hit)) return;
            // A site may have become a house under the finger.
            if (mPushed is { IsLive: true, Object.Tag: TOWN_OBJECT_TAG } && hit.Object.Tag == TOWN_OBJECT_TAG)
            {
                // Cleared before the handler runs, so that one press answers one click. The
                // pressed and the clicked collider may differ; both need the town object's tag,
                // and the pressed one must still be live.
                mPushed = null;
                TouchTownObject(hit.Collider);
            }
        }
        // Runs without a click, too, because the present area follows the camera, not the finger.
        CheckChangeTown();
    }

    private void TouchHome()
    {
        // An event behind the door asks for a scene of its own.
        if (EventOccurrenceManager.CheckBuildingOpenEvent(BUILDING_CATEGORY.MYHOME, SceneStateManager.GetSceneLevel())) return;
        SoundManager.PlaySE(COMMON_SE_DOOR_OPEN);
        SceneStateManager.ChangeScene(SCENE.MYHOME);
    }

    private void TouchBuilding(TownObjectData house)
    {
        SoundManager.PlaySE(COMMON_SE_DOOR_OPEN);
        // Stored before the scene changes, since ChangeScene is told only the scene and not which
        // house; TouchSanctuary does the same with its district.
        mPlayerDataManager.SetDestBuildingAnchorId(house.mBuildingAnchorId);
        SceneStateManager.ChangeScene(SCENE.VILLAGER);
    }

    private void TouchSanctuary(DefineSanctuary.SANCTUARY_DISTRICT district, CCommonSoundDefine.COMMON_SOUND_ENUM sound)
    {
        SoundManager.PlaySE(sound);
        mPlayerDataManager.SetMoveSanctuary(district);
        SceneStateManager.ChangeScene(SCENE.SANCTUARY);
    }

    private void TouchGate()
    {
        // While the world is shut a tap does nothing and makes no sound.
        if (Milestone.IsWorldShut()) return;
        SoundManager.PlaySE(COMMON_SE_HEX_CLEAR_01);
        SceneStateManager.ChangeScene(SCENE.WORLD);
    }

    private void TouchCarpenterShop()
    {
        OpenShop(BUILDING_CATEGORY.CARPENTER, () => mCarpenterWindowManager.SetShopFrontTop(true, true));
        // The door is heard here and in the furniture shop, not in OpenShop, because the other
        // shops open without it.
        SoundManager.PlaySE(COMMON_SE_DOOR_OPEN);
    }

    private void TouchFurnitureShop()
    {
        OpenShop(BUILDING_CATEGORY.FURNITURE, () =>
        {
            // The level goes in first, so that it is in place when the shop front is shown.
            mFurnitureShopWindowManager.SetCraftLevel(mBuildingManager.GetGnomeBuildingLevel());
            mFurnitureShopWindowManager.SetShopFrontTop(true);
        });
        SoundManager.PlaySE(COMMON_SE_DOOR_OPEN);
    }

    private void TouchItemShop() => OpenShop(BUILDING_CATEGORY.SHOP, () => mItemShopWindowManager.SetShopFrontTop(true));

    private void TouchLottery() => OpenShop(BUILDING_CATEGORY.LOTTERY, () => mLotteryShopWindowManager.SetShopFront(true));

    private void TouchPaint() => OpenShop(BUILDING_CATEGORY.PAINT, () => mFurnitureColorChangeWindowManager.SetShopFront(true));

    private void OpenShop(BUILDING_CATEGORY shop, Action open)
    {
        // The answer isn't used, unlike in TouchHome: the shop opens whatever the event check
        // returns.
        EventOccurrenceManager.CheckBuildingOpenEvent(shop, SceneStateManager.GetSceneLevel());
        open();
        SetWaittingUI();
        // The painter has the carpenter's record on, too.
        var music = shop == BUILDING_CATEGORY.PAINT ? BUILDING_CATEGORY.CARPENTER : shop;
        SoundManager.PlayBGM_CrossFade(CTownBuildingCategoryData.GetData((int)music).mSoundBgmResourceId, SoundManager.CROSS_FADE_SEC);
    }

    private void TouchPost()
    {
        SoundManager.PlaySE(COMMON_SE_POST_OPEN);
        SetWaittingUI();
        // The close function is the way back: it resumes the town before it closes the window.
        UIManager.Open<UIPresentBoxManager>()?.SetCloseFunc(() =>
        {
            Resumption();
            mBuildingManager.SetActiveBalloonPresent(true);
            UIManager.Close(UI_CALL_DEFINITION.PRESENT_BOX);
        });
    }

    private void TouchNPC(Collider collider)
    {
        if (collider.Get<TownCharacterController>() is not { } villager) return;
        villager.ReleaseEmotion();
        mSelectedNPCCollider = collider;
        mEventCameracontroller.SetInitializeGroungPos();
        // If an event takes the tap, no common talk begins; the steps above have been done by then
        // in either case.
        if (EventOccurrenceManager.CheckTalkEvent(villager.mCharacterId)) return;
        mCharacterManager.StopCharacterEmotion();
        ChangeStateTouchNPC();
    }

    /// <summary>Begins a talk with the villager who was tapped.</summary>
    private void ChangeStateTouchNPC()
    {
        SetEnableAlwaysUI(false);
        // Relies on TouchNPC having stored a collider that carries a TownCharacterController;
        // neither is checked again here.
        mCommonTalkEventManager.SetSelectCollider(mSelectedNPCCollider!);
        bool isNearer = mSelectedNPCCollider!.Get<TownCharacterController>()!.mIsLovelityLevelUp;
        mCommonTalkEventManager.SetStateLoading(
            isNearer ? CommonTalkEventManager.EVENT_TYPE.LOVELITY_LEVELUP : CommonTalkEventManager.EVENT_TYPE.COMMON_TALK);
        mEventCameracontroller.InitializeSize();
        mStateManager.SetNextState(MYTOWN_STATE.TALKING);
    }

    private void ProcessTalking()
    {
        // Asked on each call until the talk is over; then the steps that began it are undone, with
        // the permanent UI shown and the villagers' emotions running again.
        if (mCommonTalkEventManager.IsUpdate()) return;
        Resumption();
        SetEnableAlwaysUI(true);
        mCharacterManager.ReStartCharacterEmotion();
    }

    /// <summary>Asks whether the player uses up an hourglass for a work.</summary>
    /// <param name="decide_func">Runs when that has been done.</param>
    private void OpenShortcutTime(int building_anchor_id, Action? decide_func)
    {
        // The button stays for a while, and a talk may have begun since.
        if (mStateManager.GetStateEnum() != MYTOWN_STATE.NORMAL) return;
        SetWaittingUI();
        if (UIManager.Open<UIWindowDialog01Manager>()?.GetWindowDialog01Controller() is not { } dialog) return;
        // The same item id serves the question and the request that consumes it.
        int item = CItemDefine.GetData((int)CItemDefine.ITEM_ENUM.REDUCTION_MID).mItemId;
        dialog.AskToConsume(UI_TEXT_DIALOG_01_TIME_SHORTCUT, item, Shorten);
        dialog.SetFuncButtonRightCancel(Resumption);

        // Runs once the player agrees. The work is checked again first, so that no hourglass is
        // spent on one that has ended meanwhile; he is only told so.
        void Shorten()
        {
            // The player may have thought about it for long.
            if (mBuildingManager.IsWorkOver(building_anchor_id))
            {
                UIManager.Open<UIWindowDialog02Manager>()?.GetWindowDialog02Controller()
                    .Tell(UIManager.GetCommonUIText(CARPENTER_HOME_FINISH), Resumption);
                return;
            }
            mPlayerDataManager.NetworkRequestConsumeUserItems([new() { item_id = item, num = 1 }], () =>
            {
                var site = mPlayerDataManager.GetBuildingParam(building_anchor_id);
                // The end moves by a fixed 1800 seconds and isn't clamped: an end at 10000 becomes
                // 8200, and with only 600 seconds left it falls 1200 seconds into the past.
                site.mTimeEnd -= ShortenedSeconds;
                // Written back before decide_func runs, so that the callback finds the new end.
                mPlayerDataManager.SetBuildingParam(building_anchor_id, site);
                decide_func?.Invoke();
                Resumption();
            });
        }
    }
}
