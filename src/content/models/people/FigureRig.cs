namespace Quorel.Content;

/// <summary>The parts of a figure, the same for everybody, so that every clip moves everybody.</summary>
internal sealed class FigureRig : Rig
{
    private static readonly Vector3 hips = new(0, 0.2f, 0), neck = new(0, 0.5f, 0);

    public FigureRig(Model model, float size) : base(model, size, hips)
    {
        Body = Add(Hips, "Body", hips);
        Head = Add(Body, "Head", neck);
        RightArm = Add(Body, "ArmR", Shoulder(1));
        LeftArm = Add(Body, "ArmL", Shoulder(-1));
        RightLeg = Add(Hips, "LegR", new(0.065f, 0.2f, 0));
        LeftLeg = Add(Hips, "LegL", new(-0.065f, 0.2f, 0));
    }

    public ModelNode Body { get; }

    public ModelNode Head { get; }

    public ModelNode RightArm { get; }

    public ModelNode LeftArm { get; }

    public ModelNode RightLeg { get; }

    public ModelNode LeftLeg { get; }

    public Vector3 RightHand { get; set; }

    /// <summary>Where an arm turns; side 1 is the figure's right.</summary>
    public static Vector3 Shoulder(int side) => new(side * 0.1f, 0.425f, 0);

    /// <summary>Adds the points for effects; "Top_Fix" is over hair and hat.</summary>
    public void PlacePoints() =>
        PlacePoints(new(0, 0.97f, 0), RightHand, 0.25f, TopOf(carrier => carrier == Head.Number) + 0.03f);
}
