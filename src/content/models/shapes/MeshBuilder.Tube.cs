namespace Quorel.Content;

public sealed partial class MeshBuilder
{
    /// <summary>A straight stick with round ends.</summary>
    public void Rod(Vector3 from, Vector3 to, float radius, float endRadius = -1) =>
        Tube([from, to], t => float.Lerp(radius, endRadius < 0 ? radius : endRadius, t));

    public void Tube(IReadOnlyList<Vector3> way, float radius) => Tube(way, _ => radius);

    /// <summary>A tube with round ends along a way.</summary>
    /// <param name="way">Its middle line.</param>
    /// <param name="radius">Radius from start (0) to end (1).</param>
    /// <param name="isOpen">It starts without a round end: something else hides it.</param>
    public void Tube(IReadOnlyList<Vector3> way, Func<float, float> radius, bool isOpen = false)
    {
        float widest = MathF.Max(radius(0.5f), MathF.Max(radius(0), radius(1)));
        int pieces = Pieces(widest, 4, 24), caps = ArcSteps(widest), last = way.Count - 1, first = Mark;
        var side = Vector3.Zero;
        for (int i = caps; i > 0 && !isOpen; i--) Ring(0, -90f * i / caps);
        for (int i = 0; i <= last; i++) Ring(i, 0);
        for (int i = 1; i <= caps; i++) Ring(last, 90f * i / caps);
        Weave(first, (isOpen ? caps : 2 * caps) + way.Count, pieces + 1);

        // One ring of corners; those of the caps lean backwards or forwards.
        void Ring(int at, float lean)
        {
            var forward = Vector3.Normalize(way[Math.Min(at + 1, last)] - way[Math.Max(at - 1, 0)]);
            // Each ring takes over the previous one's turn, so that the tube doesn't twist.
            if (side == Vector3.Zero) side = Vector3.Cross(forward, MathF.Abs(forward.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX);
            side = Vector3.Normalize(side - forward * Vector3.Dot(side, forward));
            var up = Vector3.Cross(forward, side);
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(lean));
            float r = radius(at / (float)last);
            for (int piece = 0; piece <= pieces; piece++)
            {
                var (y, x) = MathF.SinCos(MathF.Tau * piece / pieces);
                var normal = (side * x + up * y) * cos + forward * sin;
                Add(way[at] + normal * r, normal);
            }
        }
    }
}
