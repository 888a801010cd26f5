namespace Quorel.Gallery;

/// <summary>Shows the page that belongs to the tab that is on.</summary>
public sealed class TabPages : Component
{
    public Toggle[] Tabs = [];

    /// <summary>One for each tab, in the same order.</summary>
    public SceneObject[] Pages = [];

    protected override void OnEnabled() => Show();

    protected override void OnStep() => Show();

    private void Show()
    {
        for (int i = 0; i < Tabs.Length; i++) Pages[i].IsActive = Tabs[i].IsOn;
    }
}
