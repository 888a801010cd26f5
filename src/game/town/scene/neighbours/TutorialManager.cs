using static Quorel.DefineUI;

namespace Quorel.Borrowed.Town;

/// <summary>Explains something the first time the player meets it, a page after the other in the common dialog.</summary>
public sealed class TutorialManager
{
    public void Open(CTutorialData.TUTORIAL_TYPE tutorial_type, Action? func_close, bool is_able_to_close) =>
        Show(CTutorialData.GetData((int)tutorial_type), 0, func_close);

    /// <summary>Will point at what is to be touched.</summary>
    public void CreateArrow(float x, float y, float scale_x, float scale_y) { }

    /// <summary>Will darken all but what is to be touched.</summary>
    public void CreateCover(float x, float y, float width, float height) { }

    private static void Show(CTutorialData.CTUTORIAL_TYPE? tutorial, int number, Action? closed)
    {
        if (tutorial is null || !tutorial.m_data.TryGetValue(number, out var page)
            || UIManager.Open<UIWindowDialog01Manager>()?.GetWindowDialog01Controller() is not { } dialog)
        {
            closed?.Invoke();
            return;
        }
        dialog.Open(UI_DIALOG_01_TYPE.BUTTON_01);
        string text = UIManager.ConvertTagText(CTutorialText.GetData(page.mTutorialPageText).mTutorialText) ?? "";
        dialog.SetTextDialog(page.mTutorialPageTitle < 0 ? text
            : $"<size=26>{CTutorialText.GetData(page.mTutorialPageTitle).mTutorialText}</size>\n\n{text}");
        bool isLast = !tutorial.m_data.ContainsKey(number + 1);
        dialog.SetFuncButtonOK(isLast ? closed : () => Show(tutorial, number + 1, closed));
    }
}
