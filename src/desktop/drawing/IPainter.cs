namespace Quorel.Desktop;

/// <summary>
/// Draws one kind of things. First all items of a picture are gathered, in order; then everything goes to the graphics card
/// in one piece; then the batches are drawn, between those of other painters.
/// </summary>
internal interface IPainter
{
    /// <summary>Forgets the last picture.</summary>
    void Begin();

    /// <summary>Takes an item into a new batch, or into the last one if they can go together.</summary>
    /// <param name="follows">Whether nothing was drawn since the last batch.</param>
    /// <returns>The number of the item's batch; below 0 there is nothing to draw.</returns>
    int Gather(DrawItem item, bool follows);

    void Upload();

    void Draw(int batch);
}
