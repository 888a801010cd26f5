namespace Quorel;

/// <summary>
/// Lets somebody stand on the board as one who is seen from above: larger, and leaning back wherever they turn, so that the
/// player sees their face.
/// </summary>
public sealed class FieldFigure : Component
{
    private const float Hero = 1.45f, Monster = 1.2f;

    private static readonly Quaternion lean = Angles.ToRotation(new(-14, 0, 0));

    private SceneObject? body;
    private Quaternion turn;

    public static void MakeHero(SceneObject model) => model.Add<FieldFigure>().Grow(Hero);

    public static void MakeMonster(SceneObject model) => model.Add<FieldFigure>().Grow(Monster);

    protected override void OnLateStep()
    {
        var now = Object.Rotation;
        if (now == turn || !body.Exists()) return;
        turn = now;
        body.LocalRotation = Quaternion.Inverse(now) * lean * now;
    }

    private void Grow(float size)
    {
        body = Object.Find("Reference");
        if (body is not null) body.LocalScale *= size;
    }
}
