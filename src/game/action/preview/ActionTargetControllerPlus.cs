namespace Quorel;

/// <summary>Stands in for the target of an action that is looked over: keeps its object on a circle, facing a point.</summary>
public sealed class ActionTargetControllerPlus : Component
{
    /// <summary>The radius counts in hexes of a board.</summary>
    private const float Hex = 1.7f;

    private Vector3 targetPos;
    private float targetAngle, stages = 1, lengthTarget = 1;

    /// <summary>What it faces, in the world.</summary>
    public void SetTargetPosition(float x, float y, float z) => targetPos = new(x, y, z);

    /// <summary>Where on the circle it stands, in degrees.</summary>
    public void SetTargetAngle(float angle) => targetAngle = angle;

    /// <summary>Keeps a number for the tool that sets the scene.</summary>
    public void SetStages(float value) => stages = value;

    public void SetLength(float length) => lengthTarget = length;

    public float GetStages() => stages;

    public float GetLengthTarget() => lengthTarget;

    protected override void OnStep()
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(targetAngle));
        Object.LocalPosition = new Vector3(sin, 0, cos) * lengthTarget * Hex;
        Object.LookAt(targetPos);
    }
}
