using System.Runtime.InteropServices;

namespace Quorel.Engine;

/// <summary>
/// Deals graphics into batches. A graphic joins the last batch of its kind unless something drawn after that batch lies under
/// the graphic; so a list of a hundred buttons takes one call for the buttons and one for their texts.
/// </summary>
internal sealed class CanvasBatcher
{
    // The canvas is divided into squares; each knows the graphics that touch it, the newest first.
    private const int Columns = 32, Rows = 18;
    private const float SquareSize = 30;

    private readonly List<Batch> batches = [];
    private readonly List<(Vector4 Box, int Batch)> graphics = [];
    private readonly List<(int Graphic, int Next)> links = [];
    private readonly Square[] squares = new Square[Columns * Rows];

    public void Begin()
    {
        batches.Clear();
        graphics.Clear();
        links.Clear();
        squares.AsSpan().Fill(new Square { First = -1, LastBatch = -1 });
    }

    /// <summary>Finds the batch for the next graphic, in front of all earlier ones.</summary>
    /// <param name="box">Left, bottom, right and top.</param>
    /// <returns>The number of the batch.</returns>
    public int Add(in BatchKey key, Vector4 box, int indexCount)
    {
        int batch = batches.Count - 1;
        while (batch >= 0 && !batches[batch].Key.IsSame(key)) batch--;
        if (batch < 0 || LiesOver(box, batch))
        {
            batch = batches.Count;
            batches.Add(new Batch { Key = key });
        }
        CollectionsMarshal.AsSpan(batches)[batch].IndexCount += indexCount;
        Remember(box, batch);
        return batch;
    }

    /// <summary>Writes the list of batches and makes ready for <see cref="Advance"/>.</summary>
    /// <returns>The number of all indices.</returns>
    public int Finish(List<CanvasBatch> into)
    {
        into.Clear();
        int first = 0;
        foreach (ref var batch in CollectionsMarshal.AsSpan(batches))
        {
            var key = batch.Key;
            into.Add(new(key.Texture, key.Material, key.Clip, key.Mask, first, batch.IndexCount));
            batch.NextIndex = first;
            first += batch.IndexCount;
        }
        return first;
    }

    /// <summary>Gives out the next indices of a batch.</summary>
    public int Advance(int batch, int indexCount)
    {
        ref var next = ref CollectionsMarshal.AsSpan(batches)[batch].NextIndex;
        next += indexCount;
        return next - indexCount;
    }

    /// <summary>Whether a box touches any graphic of a later batch.</summary>
    private bool LiesOver(Vector4 box, int batch)
    {
        if (batch == batches.Count - 1) return false;
        var (left, bottom, right, top) = SquaresOf(box);
        var all = CollectionsMarshal.AsSpan(graphics);
        var chain = CollectionsMarshal.AsSpan(links);
        for (int y = bottom; y <= top; y++)
        {
            for (int x = left; x <= right; x++)
            {
                ref var square = ref squares[y * Columns + x];
                if (square.LastBatch <= batch) continue;
                for (int link = square.First; link >= 0; link = chain[link].Next)
                {
                    ref var other = ref all[chain[link].Graphic];
                    if (other.Batch > batch && Touches(box, other.Box)) return true;
                }
            }
        }
        return false;
    }

    private void Remember(Vector4 box, int batch)
    {
        var (left, bottom, right, top) = SquaresOf(box);
        for (int y = bottom; y <= top; y++)
        {
            for (int x = left; x <= right; x++)
            {
                ref var square = ref squares[y * Columns + x];
                links.Add((graphics.Count, square.First));
                square.First = links.Count - 1;
                square.LastBatch = Math.Max(square.LastBatch, batch);
            }
        }
        graphics.Add((box, batch));
    }

    private static bool Touches(Vector4 a, Vector4 b) => a.X < b.Z && b.X < a.Z && a.Y < b.W && b.Y < a.W;

    /// <summary>What lies outside the canvas counts to the squares at its edge.</summary>
    private static (int Left, int Bottom, int Right, int Top) SquaresOf(Vector4 box) =>
        (Column(box.X), Row(box.Y), Column(box.Z), Row(box.W));

    private static int Column(float x) => (int)Math.Clamp(x / SquareSize + Columns / 2, 0, Columns - 1);

    private static int Row(float y) => (int)Math.Clamp(y / SquareSize + Rows / 2, 0, Rows - 1);

    private struct Batch
    {
        public BatchKey Key;
        public int IndexCount, NextIndex;
    }

    private struct Square
    {
        public int First, LastBatch;
    }
}
