namespace Quorel;

/// <summary>The balloon over the post box that says that presents wait; a tap on it opens the box.</summary>
public sealed class UIBalloonPresentController : Component
{
    internal const string Template = DefineResource.PATH_PREFAB_UI_MYTOWN + "UI_Button_Bonus";

    private SceneObject mButtonBonus = null!;
    private UIBalloonController mUIBalloonController = null!;
    private UIButtonController mButtonController = null!;

    /// <summary>Makes the balloon for the post box that carries this.</summary>
    public void Initialize()
    {
        mButtonBonus = UIManager.Make(Template, "UI_Button_Bonus", UIManager.GetMaskPanel());
        mUIBalloonController = mButtonBonus.Add<UIBalloonController>();
        mUIBalloonController.SetObject(Object.Find("Balloon") ?? Object);
        mButtonController = (mButtonBonus.Find("Controller") ?? mButtonBonus).GetOrAdd<UIButtonController>();
        mButtonController.Initialize();
    }

    public void ButtonAddLister(Action action) => mButtonController.SetListenerOnClick(action);

    public void SetButtonActive(bool b) => mButtonBonus.IsActive = b;
}
