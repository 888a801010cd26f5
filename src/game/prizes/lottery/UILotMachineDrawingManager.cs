/*
 * Puts the lottery machine together: the window itself is the upper panel, while the backdrop and
 * the 3D model are made in other places of the scene and kept here. Initialize makes each of the
 * two only if it doesn't exist yet, and Show switches them along with the window, because they
 * aren't inside it.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The lottery machine: a model with a camera of its own, between a backdrop and the panel that explains it.</summary>
[Window(UI_CALL_DEFINITION.LOTTERY_DRAWING_LOTMACHINE, PATH_PREFAB_UI_MYTOWN + "UI_Lot_MachineUpper", Panel = 1,
    Needs = [Backdrop, Machine, UILotMachineUpperController.Congratulations])]
public sealed class UILotMachineDrawingManager : UIWindowManager<UILotMachineUpperController>
{
    public UILotMachineUpperController GetUILotMachineUpperController() => Controller;

    private const string Backdrop = PATH_PREFAB_UI_MYTOWN + "UI_Lot_MachineBG",
        Machine = PATH_PREFAB_UI_MYTOWN + "LotMachine/LotMachine_Camera";

    private SceneObject? mLotteryMachineBG;
    private UILotMachineCameraController? mUILotMachineCameraController;

    /// <summary>There is one from the first opening on.</summary>
    public UILotMachineCameraController GetUILotMachineCameraController() => mUILotMachineCameraController!;

    public override void Load()
    {
        base.Load();
        // StartCongratulations plays this effect, so it is loaded together with the window.
        EffectResourceManager.Load(CEffectDefine.EFFECT_ENUM.UI_LOTTERY, RESOURCE_CATEGORY.TEMP);
    }

    public override void Initialize()
    {
        base.Initialize();
        // The panel is reused, so the cheers of the drawing before are cleared at each opening.
        Controller.SetUp();
        if (!mLotteryMachineBG.Exists()) mLotteryMachineBG = UIManager.Make(Backdrop, "UI_Lot_MachineBG", UIManager.GetMaskPanel());
        // A model that is kept still stands as it was left; its SetPrizes resets it.
        if (mUILotMachineCameraController.Exists()) return;
        var machine = UIManager.Make(Machine, "LotMachine_Camera", UIManager.GetUI3dModel());
        machine.SetLayerOfAll(Layers.Number("UI_3D"));
        mUILotMachineCameraController = machine.Add<UILotMachineCameraController>();
        mUILotMachineCameraController.Initialize();
    }

    protected override void Show(bool isShown)
    {
        base.Show(isShown);
        // The checks let Show run before the first Initialize has made either object.
        if (mUILotMachineCameraController.Exists()) mUILotMachineCameraController.Object.IsActive = isShown;
        if (!mLotteryMachineBG.Exists()) return;
        if (isShown) mLotteryMachineBG.MoveToFront();
        mLotteryMachineBG.IsActive = isShown;
    }
}
