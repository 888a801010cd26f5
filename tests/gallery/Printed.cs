namespace Quorel.Gallery;

/// <summary>Prints a picture on the model below it, in the place that the model leaves for one.</summary>
public sealed class Printed : Component
{
    public Texture? Picture;

    protected override void OnCreated() => Object.GetBelow<MeshRenderer>()!.Material!.MainTexture = Picture;
}
