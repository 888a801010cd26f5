namespace Quorel;

/// <summary>Everything that an object shows, made more or less see-through together.</summary>
internal sealed class FadingModels
{
    private readonly List<MeshRenderer> renderers;
    private readonly List<Material> materials = [];

    public FadingModels(SceneObject shown)
    {
        renderers = shown.GetAllBelow<MeshRenderer>(true);
        foreach (var renderer in renderers)
        {
            var own = new Material?[renderer.Mesh?.Parts.Length ?? 0];
            for (int i = 0; i < own.Length; i++)
            {
                // What blinks or drifts keeps the material that it holds. A part without one shows plain colours, and can't fade.
                own[i] = renderer.Materials.ElementAtOrDefault(i) ?? new Material(renderer.Object.Name);
                materials.Add(own[i]!);
            }
            renderer.Materials = own;
        }
        Opacity = materials.Count > 0 ? materials[0].Colour.A : 0;
    }

    /// <summary>From 0, nothing is seen, to 1.</summary>
    public float Opacity { get; private set; }

    public void SetOpacity(float opacity)
    {
        Opacity = Math.Clamp(opacity, 0, 1);
        foreach (var material in materials) material.Colour = material.Colour.WithAlpha(Opacity);
        // What can't be seen casts no shadow either.
        foreach (var renderer in renderers) renderer.Enabled = Opacity > 0;
    }
}
