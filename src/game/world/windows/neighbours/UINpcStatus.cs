/*
 * Answers the request for a villager's page with a note and hands on the wish to close it. The
 * caller stores a close action in the page controller, and the callback given to the note invokes
 * it.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel.Borrowed;

/// <summary>The pages about a villager. There are none yet: a note says so.</summary>
[Window(DefineUI.UI_CALL_DEFINITION.NPC_STATUS)]
public sealed class UINpcStatusManager : UIClassBase
{
    private readonly UINpcStatusBaseController pages = new();

    public UINpcStatusBaseController GetUINpcStatusBaseController() => pages;

    public void SetNpcList(List<int> list_character_id) { }

    /// <summary>
    /// Close is read only when the callback runs; if no action has been stored by then, nothing
    /// happens.
    /// </summary>
    public void SetWorldSelectionParty(int character_id) =>
        ClosedDoor.Show(UIManager.GetCommonUIText(UI_TEXT_VILLAGERS), () => pages.Close?.Invoke());
}

public sealed class UINpcStatusBaseController
{
    public Action? Close { get; private set; }

    public void SetOnClickClose(Action action) => Close = action;
}
