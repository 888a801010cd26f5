using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>A site on the carpenter's map: free, with a house that can be touched, or with one in work.</summary>
[Template(Template)]
public sealed class UIButtonCarpenterMapController : UIWindowController
{
    public const string Template = DefineResource.PATH_PREFAB_UI_MYTOWN + "UI_Carpenter_Object";

    private readonly WorksClock clock = new();
    [Child("Home")] private readonly UIButtonController mButtonControllerBuilding = null!;
    [Child("Home/Icon_Home")] private readonly Image mImageBuilding = null!;
    [Child("Home/Choice")] private readonly SceneObject mObjectChoice = null!;
    [Child("Button_Action")] private readonly UIButtonController mButtonControllerPopup = null!;
    [Child("Button_Action/Text_Action")] private readonly Text mTextPopup = null!;
    [Child("Button_Return")] private readonly UIButtonController mButtonControllerReturn = null!;
    [Child("Max")] private readonly SceneObject mObjectMax = null!;
    [Child("Information")] private readonly SceneObject mObjectInfo = null!;
    [Child("Information/Text_Title")] private readonly Text mTextInfo = null!;
    [Child("Information/Text_Time")] private readonly Text mTextTime = null!;
    private CCommonUiText.COMMON_UI_TEXT mWork;

    public override void Initialize()
    {
        base.Initialize();
        mButtonControllerBuilding.SetEnable(false);
        mObjectChoice.IsActive = mButtonControllerReturn.Object.IsActive = mObjectMax.IsActive = mObjectInfo.IsActive = false;
    }

    public void ShowFree(string text, Action action)
    {
        mButtonControllerBuilding.Object.IsActive = false;
        mTextPopup.Value = text;
        mButtonControllerPopup.SetListenerOnClick(action);
    }

    /// <summary>Shows a house that can't be touched, until it gets an action.</summary>
    public void ShowBuilding(int building_id)
    {
        mButtonControllerPopup.Object.IsActive = false;
        mImageBuilding.ShowBuilding(building_id);
    }

    public void SetButtonBuildingFunc(Action action)
    {
        mObjectChoice.IsActive = true;
        mButtonControllerBuilding.SetEnable(true);
        mButtonControllerBuilding.SetListenerOnClick(action);
    }

    public void SetButtonReturnFunc(Action action)
    {
        mButtonControllerReturn.Object.IsActive = true;
        mButtonControllerReturn.SetListenerOnClick(action);
    }

    /// <summary>Marks a house that can't grow any more.</summary>
    public void SetMax() => mObjectMax.IsActive = true;

    /// <param name="isNew">Whether the house is being built, or made larger.</param>
    public void SetWork(bool isNew, int anchor_id)
    {
        mWork = isNew ? CARPENTER_BUILD_TEXT_02 : CARPENTER_EXTEND_TEXT_03;
        mObjectInfo.IsActive = true;
        clock.Follow(anchor_id);
    }

    protected override void OnStep()
    {
        if (!mObjectInfo.IsActive || !clock.Step()) return;
        // Done, it waits for the player's touch in the town.
        bool isDone = clock.Left == 0;
        mTextInfo.Value = UIManager.GetCommonUIText(isDone ? CARPENTER_BUILD_TEXT_03 : mWork);
        mTextTime.Value = isDone ? "" : Figures.Time(clock.Left);
    }
}
