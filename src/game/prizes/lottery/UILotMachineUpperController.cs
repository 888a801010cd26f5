using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>What stands in front of the lottery machine: the way to turn it, the button of the prizes, and the cheers.</summary>
[Child("Explain/Button_Prize/Text_Button", Text = ID_UI_TEXT_0506004)]
[Child("Explain/Arrow/Text_Arrow", Text = ID_UI_TEXT_0506006)]
public sealed class UILotMachineUpperController : UIWindowController
{
    public const string Congratulations = DefineResource.PATH_PREFAB_UI_MYTOWN + "UI_Lot_Congratulations";

    [Child("Explain")] private readonly SceneObject mExplain = null!;
    [Child("Explain/Button_Prize", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mPrizeConfirmButtonController = null!;

    /// <summary>The congratulations that show, the oldest first.</summary>
    private readonly List<UIAnimator> mListInstanceAnimater = [];

    /// <summary>The draws that have had theirs.</summary>
    private readonly List<int> mListRenderCongratulation = [];

    /// <summary>Forgets the drawing before.</summary>
    public void SetUp()
    {
        ReleaseCongratulation();
        mListRenderCongratulation.Clear();
    }

    public void OpenUpper() => mExplain.IsActive = true;

    public void CloseUpper() => mExplain.IsActive = false;

    public void ButtonAddListener(Action action) => mPrizeConfirmButtonController.SetListenerOnClick(action);

    public bool IsRenderCongratulations() => mListInstanceAnimater.Count > 0;

    /// <summary>Whether a draw has been celebrated.</summary>
    public bool CheckContantsListCongratulation(int index) => mListRenderCongratulation.Contains(index);

    /// <summary>Celebrates a draw, once.</summary>
    public void StartCongratulations(int index)
    {
        if (CheckContantsListCongratulation(index)) return;
        mListRenderCongratulation.Add(index);
        mListInstanceAnimater.Add(UIManager.Make(Congratulations, "UI_Lot_Congratulations", Object).GetBelow<UIAnimator>()!);
        // The machine's camera draws over the main canvas and its effects.
        if (UIManager.PlayEffect(CEffectDefine.EFFECT_ENUM.UI_LOTTERY, Object) is { } confetti)
            UIManager.SetEffectSortingLayer(confetti, DefineUI.UI_CANVAS_MAIN_INDEX - 1);
    }

    /// <summary>Takes the oldest congratulation away when it is over.</summary>
    public void CongratulationsUpdate()
    {
        if (mListInstanceAnimater is not [{ NormalisedTime: > 1 } oldest, ..]) return;
        oldest.Object.Parent!.Destroy();
        mListInstanceAnimater.RemoveAt(0);
    }

    /// <summary>Takes all congratulations away at once.</summary>
    public void ReleaseCongratulation()
    {
        foreach (var cheer in mListInstanceAnimater) cheer.Object.Parent!.Destroy();
        mListInstanceAnimater.Clear();
    }
}
