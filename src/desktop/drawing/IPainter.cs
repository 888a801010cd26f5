namespace Quorel.Desktop;

/// <summary>
/// Draws one kind of things. First all items of a picture are gathered, in order; then everything goes to the graphics card
/// in one piece; then the batches are drawn, between those of other painters.
/// </summary>
internal interface IPainter
{
    /// <summary>Forgets the last picture.</summary>
    void Begin();

    /// <summary>Takes an item into the last batch, if that ends the picture so far and they can go together, or a new one.</summary>
    /// <returns>The number of the item's batch; below 0 there is nothing to draw.</returns>
    int Gather(DrawItem item, bool follows);

    void Upload();

    void Draw(int batch);
}
