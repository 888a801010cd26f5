/*
 * Runs a visit to the home that VisitUtility holds. LoadRoomAll reads which home it is and asks
 * for its rooms; HasFloor and SetupRoom look up their resources in the mHomeData set there.
 * SetupRoom builds the current floor, LoadLayout picks the getter that supplies its furniture, and
 * SetupButtons places the heart button and ties the way out to GoHome.
 */
using static Quorel.MyhomeGenerate;

namespace Quorel;

/// <summary>
/// A friend's home as the friend has furnished it, with the villager who stands for the friend. The player looks round, has a chat
/// and can leave a heart.
/// </summary>
public sealed partial class VisitManager : HostedInteriorManager
{
    private CHomeData.SHomeData mHomeData;
    private UIButtonLoveController mButtonControllerLove = null!;
    private DefineScene.SCENE mPrevScene;

    public override void SetEnableAlwaysUI(bool value)
    {
        base.SetEnableAlwaysUI(value);
        // Needs the button that SetupButtons places; until then the field is null.
        mButtonControllerLove.Object.IsActive = value;
    }

    /// <summary>Ends the visit, unless somebody is speaking.</summary>
    public void GoHome()
    {
        if (IsSpeaking) return;
        mPlayerDataManager.SetDestTownId(0);
        SceneStateManager.ChangeScene(mPrevScene);
    }

    /// <summary>
    /// A negative resource id marks a floor that the home lacks; 0 is still a valid one.
    /// </summary>
    protected override bool HasFloor(ROOM room) => ResourceOf(mHomeData, room) >= 0;

    /// <summary>No photos are taken in another's home.</summary>
    protected override void SetStatusButtonsInteractable(bool value) => mUIStatusBarController.SetButtonConfigurationInteractable(value);

    protected override void LoadRoomAll()
    {
        mHomeData = CHomeData.GetData(VisitUtility.GetHomeId());
        // Noted while loading, because GoHome later returns the player to this scene.
        mPrevScene = SceneStateManager.GetSceneLevelPrev();
        ResourceLoader.Load(UIButtonLoveController.Path);
        LoadRooms(mHomeData);
        mTownCharacterManager.LoadResourceVisit();
    }

    protected override void LoadLayout() => mLayoutObjectPlacement.SetFuncAndLoadLayoutResource(Room switch
    {
        ROOM.F1 => VisitUtility.GetVisitData1F,
        ROOM.F2 => VisitUtility.GetVisitData2F,
        _ => VisitUtility.GetVisitDataB1,
    }, null);

    protected override void SetupRoom()
    {
        // At the first build there is no ground yet; later builds replace the one shown before.
        mGround?.Destroy();
        var data = CHomeRoomResourceData.GetData(ResourceOf(mHomeData, Room));
        mGround = RoomBuilder.Build(Object, mLayoutObjectPlacement, data.mResourcePath, data.mCustomFloorResourcePath,
            data.mFloorMaterialName, data.mWallMaterialName, out var floor_root);
        mCameraController.Initialize(data.mRoomCameraRangeId);
        // The villager is found on the ground floor alone: elsewhere he is switched off, and on F1
        // he is set up when the build yields a floor root.
        if (Room != ROOM.F1) mTownCharacterManager.SetActiveCharacterVisitFriendHome(false);
        else if (floor_root is not null)
            mTownCharacterManager.InitializeVillagerVisitFriendHome(floor_root, VisitUtility.GetVisitData1F, mHomeData.mResourceId1F);
    }

    protected override void Furnish() => mLayoutObjectPlacement.InstantiateLayoutAll(false, null);

    protected override void SetupButtons()
    {
        SetupBars(null);
        mUIStatusBarController.SetButtonPhotoInteractable(false);
        InteriorSceneManager.SetupWayOut(GoHome, CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_VISIT_RETURN);
        SetupSteps();
        mButtonControllerLove = UIManager.Place<UIButtonLoveController>(UIButtonLoveController.Path, "UI_Button_Love");
        mButtonControllerLove.SetListenerOnClick(OnClickLove);
        // Starts out disabled when the friend is already among the users who were sent a heart.
        mButtonControllerLove.SetInteractable(!mPlayerDataManager.GetListSendLoveUserId().Contains(Friend.pseudo_user_id));
    }
}
