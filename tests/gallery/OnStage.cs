namespace Quorel.Gallery;

/// <summary>Puts the models below it between two canvases.</summary>
public sealed class OnStage : Component
{
    public string SortingLayer = "UI_CANVAS_05_3D";

    protected override void OnCreated()
    {
        foreach (var renderer in Object.GetAllBelow<Renderer>(includeHidden: true)) renderer.SortingLayer = SortingLayer;
    }
}
