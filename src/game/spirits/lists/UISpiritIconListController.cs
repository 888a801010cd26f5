namespace Quorel;

/// <summary>The base of lists of the player's spirits.</summary>
public abstract class UISpiritIconListController : UISortedListController
{
    protected List<PlayerSpiritParameter> mListSpiritParam { get; private set; } = [];

    /// <param name="is_all_check">Whether no spirit is left out.</param>
    public virtual void SetListSpiritParam(
        List<PlayerSpiritParameter> list_spirit_param, bool is_all_check, int sort_id, bool is_down_sort)
    {
        ShowChoice(is_all_check, SpiritSorter.NameOf(sort_id), is_down_sort);
        mListSpiritParam = list_spirit_param;
        mTableViewController.SetData(list_spirit_param.Count, 0);
    }

    /// <summary>Makes a new icon what the list needs.</summary>
    protected abstract void ProcessCreateIcon(UIButtonSpiritIconController icon);

    /// <summary>Hears that an icon shows another spirit.</summary>
    protected virtual void ProcessUpdateIcon(UIButtonSpiritIconController icon) { }

    protected override void ProcessCreateCell(int index, SceneObject cell)
    {
        var icon = cell.Add<UIButtonSpiritIconController>();
        icon.Initialize();
        ProcessCreateIcon(icon);
    }

    protected override void ProcessUpdateCell(int index, SceneObject cell)
    {
        cell.Name = $"UI_Button_SpiritIcon_{index:000}";
        var icon = cell.Get<UIButtonSpiritIconController>()!;
        icon.SetStatus(mListSpiritParam[index], mListSpiritParam);
        ProcessUpdateIcon(icon);
    }
}
