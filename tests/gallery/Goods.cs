namespace Quorel.Gallery;

/// <summary>
/// Something for sale. A touch chooses it; its picture can also be dragged out of the tray and dropped on the label that
/// shows the choice.
/// </summary>
public sealed class Goods : Component, IDragBegin, IDragMove, IDragEnd
{
    public Image? Icon;
    public Text? Name, Cost;
    public string Jp = "", En = "";
    public int Price;

    private static readonly Colour tooDear = new(0.78f, 0.27f, 0.19f);

    private SceneObject? dragged;

    /// <summary>Writes the price, in red when it is more than the player has.</summary>
    public void ShowPrice(int money)
    {
        Cost!.Value = Price.ToString("#,0");
        Cost.Colour = Price > money ? tooDear : Palette.Get("ink");
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        dragged = Scene.Instantiate(Icon!.Object, Object.GetAbove<Canvas>()!.Object);
        dragged.LocalScale = new(1.15f);
        Icon.Colour = Colour.White.WithAlpha(0.35f);
        OnDragMove(pointer);
    }

    public void OnDragMove(PointerEvent pointer)
    {
        if (dragged.Exists()) dragged.Position = new(pointer.WorldPosition, 0);
    }

    public void OnDragEnd(PointerEvent pointer)
    {
        dragged?.Destroy();
        Icon!.Colour = Colour.White;
        if (pointer.Hit?.GetAbove<Shop>() is { } shop && pointer.Hit.IsWithin(shop.Label!)) shop.Take(this);
    }
}
