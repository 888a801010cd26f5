/*
 * Lays a shared ground under a result window and hands it to the controller, so that both are
 * shown and hidden together.
 */
namespace Quorel;

/// <summary>A window with results of a stage, before the ground that they share.</summary>
public abstract class FieldResultWindowManager<TController> : UIWindowManager<TController>
    where TController : UIFieldResultController, new()
{
    private UIFieldResultGroundController ground = null!;

    public override void Load()
    {
        UIManager.RequestTemplate(UIFieldResultGroundController.Template, stays: false);
        base.Load();
    }

    public override void Initialize()
    {
        ground = UIManager.Place<UIFieldResultGroundController>(UIFieldResultGroundController.Template, "UI_Field_Result_BG");
        ground.ShowTouch(false);
        base.Initialize();
        Controller.Ground = ground;
    }

    protected override void Show(bool isShown)
    {
        // Without a ground, before it is placed for instance, the window alone is switched.
        if (ground.Exists()) Show(ground, isShown);
        base.Show(isShown);
    }
}
