/*
 * Answers the wish to choose a symbol with the closed notice under the park's name, and works the
 * button in the park. The manager keeps closed_func and drops the placing action, so nothing is
 * ever placed from here.
 */
namespace Quorel.Borrowed;

/// <summary>Where the player will choose the town's symbol.</summary>
public sealed class SimbolWindowManager
{
    private Action closed = static () => { };

    public void LoadResource() { }

    public void Initialize(Action closed_func, Action<int> place_layout_obj_func) => closed = closed_func;

    public void Update() { }

    public void SetSimbolShopping() => ClosedDoor.Show(CTownNameText.GetData((int)CTownData.TOWN_AREA.PARK).mTownName, closed);
}

/// <summary>The button that leads there; it is seen in the park only.</summary>
public sealed class UIButtonSetSymbolController : UIWindowController
{
    private const string Open = "UI_Button_Set_Furniture_Controller_In", Shut = "UI_Button_Set_Furniture_Controller_Out";

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Button")] private readonly UIButtonController mButtonController = null!;

    /// <summary>
    /// Compares the name of the state and not how far its animation has got.
    /// </summary>
    public bool IsOpenAnimationState() => mAnimator.StateName == Open;

    /// <summary>
    /// With moment the animation starts at 1, its end, so the button is there without sliding in.
    /// </summary>
    public void SetAnimationOpen(bool moment) => mAnimator.Play(Open, 0, moment ? 1 : 0);

    public void SetAnimationClose(bool moment) => mAnimator.Play(Shut, 0, moment ? 1 : 0);

    public void SetButtonInteractable(bool b) => mButtonController.SetInteractable(b);

    public void SetFuncButton(Action action) => mButtonController.SetListenerOnClick(action);
}
