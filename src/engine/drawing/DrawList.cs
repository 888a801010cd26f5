namespace Quorel.Engine;

/// <summary>Something to draw: a part of a mesh, a particle system, a soft shadow or a whole canvas.</summary>
public readonly record struct DrawItem(Component Source, int Part);

/// <summary>
/// What a camera sees, in the order in which it is drawn: by sorting layer, order number, opaque before see-through, then
/// distance. So models and particles can stand between two canvases. Its memory is used again for every picture.
/// </summary>
public sealed class DrawList
{
    // A key holds, from the highest bit: sorting layer 4, order number 16, stage 2, distance or kind 24, index 18.
    private const int IndexBits = 18, RankBits = 24, StageBits = 2, OrderBits = 16;
    private const int MaxItems = 1 << IndexBits;

    private enum Stage { Opaque, OnGround, SeeThrough }

    private DrawItem[] items = new DrawItem[256];
    private ulong[] keys = new ulong[256];
    private Vector3 eye, forward;

    public int Count { get; private set; }

    public DrawItem this[int i] => items[keys[i] & (MaxItems - 1)];

    /// <summary>Looks up everything live that the camera can see.</summary>
    public void Build(Camera camera)
    {
        Array.Clear(items, 0, Count);
        Count = 0;
        eye = camera.Object.Position;
        forward = camera.Object.Forward;
        var volume = new ViewVolume(camera);
        foreach (var renderer in Renderer.Live)
        {
            if (!camera.Sees(renderer)) continue;
            var bounds = renderer.Bounds;
            if (volume.Meets(bounds)) renderer.AddTo(this, bounds);
        }
        for (int i = 0; i < Canvas.Live.Count; i++)
        {
            var canvas = Canvas.Live[i];
            if (!canvas.IsDrawnBy(camera)) continue;
            Add(canvas, 0, canvas.SortingLayer, canvas.SortingOrder, Stage.SeeThrough, canvas.Object.Position);
        }
        keys.AsSpan(0, Count).Sort();
    }

    /// <summary>Adds a part of a model that hides what is behind it; like parts come together, whatever their distance.</summary>
    public void AddOpaque(Renderer source, int part, int kind) =>
        Add(source, part, source.SortingLayer, source.SortingOrder, Stage.Opaque, (uint)kind);

    /// <summary>Adds a shadow that lies on the ground, under everything that lets see through.</summary>
    public void AddOnGround(Renderer source) =>
        Add(source, 0, source.SortingLayer, source.SortingOrder, Stage.OnGround, 0);

    /// <summary>Adds something that what lies behind shines through: the farther, the earlier.</summary>
    public void AddSeeThrough(Renderer source, Vector3 place, int part = 0) =>
        Add(source, part, source.SortingLayer, source.SortingOrder, Stage.SeeThrough, place);

    private void Add(Component source, int part, string layer, int order, Stage stage, Vector3 place) =>
        Add(source, part, layer, order, stage, uint.MaxValue - Ordered(Vector3.Dot(place - eye, forward)) >> 32 - RankBits);

    private void Add(Component source, int part, string layer, int order, Stage stage, uint rank)
    {
        if (Count == items.Length)
        {
            if (Count == MaxItems)
            {
                Log.ErrorOnce($"A camera sees more than {MaxItems} things; the others are left out.");
                return;
            }
            Array.Resize(ref items, Count * 2);
            Array.Resize(ref keys, Count * 2);
        }
        ulong key = (ulong)Layers.SortingOrder(layer);
        key = key << OrderBits | (uint)(Math.Clamp(order, short.MinValue, short.MaxValue) - short.MinValue);
        key = key << StageBits | (uint)stage;
        key = key << RankBits | rank & (1 << RankBits) - 1;
        key = key << IndexBits | (uint)Count;
        items[Count] = new(source, part);
        keys[Count++] = key;
    }

    /// <summary>The bits of a number turned so that they sort like the number itself.</summary>
    private static uint Ordered(float value)
    {
        uint bits = BitConverter.SingleToUInt32Bits(value);
        return (bits & 0x80000000) != 0 ? ~bits : bits | 0x80000000;
    }
}
