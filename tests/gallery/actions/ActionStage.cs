namespace Quorel.Gallery;

/// <summary>
/// Shows every model with each of its actions, and every effect, a page of them at a time; the arrow keys turn the pages. All
/// begin so that what each is about, its first hit, comes at the same moment.
/// </summary>
public sealed class ActionStage : Component
{
    /// <summary>Seconds from the beginning of a round to the hits, and to the next round.</summary>
    public const float Moment = 1.5f, Round = 3.6f;

    private const float SignSeconds = 0.2f;

    public SceneObject? Performers, Labels;

    /// <summary>Shown for a short while when the moment has come, so that a road can wait for it.</summary>
    public SceneObject? Sign;

    public Text? Title;

    private readonly List<StagePage> pages = [];
    private int page;
    private float next;
    private bool isSet;

    protected override void OnEnabled()
    {
        if (pages.Count == 0) pages.AddRange(StagePage.All());
        Turn(0);
    }

    protected override void OnStep()
    {
        if (Input.Pressed == Key.Right) Turn(1);
        else if (Input.Pressed == Key.Left) Turn(pages.Count - 1);
        if (!ResourceLoader.IsEndAll() || !EffectResourceManager.isLoadEnd()) return;
        if (!isSet)
        {
            isSet = true;
            pages[page].Build(Performers!, Labels!);
            Title!.Value = pages[page].Name;
        }
        Sign!.IsActive = Clock.Time - (next - Round + Moment) is >= 0 and < SignSeconds;
        if (Clock.Time < next) return;
        next = Clock.Time + Round;
        foreach (var performer in Performers!.GetAllBelow<Performer>()) performer.Begin();
    }

    private void Turn(int by)
    {
        page = (page + by) % pages.Count;
        EffectManager.ReleaseAll();
        Performers!.Clear();
        Labels!.Clear();
        LightSheet.Current?.Redraw();
        Title!.Value = "";
        pages[page].Request();
        Sign!.IsActive = isSet = false;
        next = 0;
    }
}
