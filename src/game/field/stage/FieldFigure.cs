namespace Quorel;

/// <summary>
/// Lets somebody stand on the board as one who is seen from above: small enough to hide no neighbour, and leaning back
/// wherever they turn, so that the player sees their face.
/// </summary>
public sealed class FieldFigure : Component
{
    private const float Hero = 0.98f, Monster = 1.05f;

    private static readonly Quaternion lean = Angles.ToRotation(new(-14, 0, 0));

    private SceneObject? body;
    private Quaternion turn;

    public static void MakeHero(SceneObject model) => model.Add<FieldFigure>().Resize(Hero);

    public static void MakeMonster(SceneObject model) => model.Add<FieldFigure>().Resize(Monster);

    protected override void OnLateStep()
    {
        var now = Object.Rotation;
        if (now == turn || !body.Exists()) return;
        turn = now;
        body.LocalRotation = Quaternion.Inverse(now) * lean * now;
    }

    private void Resize(float size)
    {
        body = Object.Find("Reference");
        if (body is not null) body.LocalScale *= size;
    }
}
