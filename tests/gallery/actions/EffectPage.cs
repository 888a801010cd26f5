/*
 * Sets out effects in a grid, each with a holder whose Performer plays the effect there in every
 * round. Paths picks from the effect table either those for windows or the rest, and the same flag
 * decides in Build between flat canvas positions and places on the ground.
 */
namespace Quorel.Gallery;

/// <summary>Effects side by side, on the ground or as windows show them.</summary>
public sealed class EffectPage(string[] paths, bool isForWindows) : StagePage(isForWindows ? "effects of windows" : "effects")
{
    public const int Columns = 5;

    public static List<string> Paths(bool isForWindows)
    {
        var paths = new List<string>();
        foreach (var row in CEffectResourceData.mEffectResourceDataStructDic.Values)
        {
            if (Assets.Load<SceneObject>(row.mResourcePath!) is not { } effect) continue;
            // The pattern binds before ==, so a layer of UI or above has to agree with
            // isForWindows; false picks the layers below UI.
            if (effect.Layer is Layers.UI or > Layers.UI == isForWindows) paths.Add(row.mResourcePath!);
        }
        return paths;
    }

    public override void Request()
    {
        foreach (string path in paths) EffectResourceManager.Load(path);
    }

    public override void Build(SceneObject performers, SceneObject labels)
    {
        for (int i = 0; i < paths.Length; i++)
        {
            string name = paths[i]["Effect/".Length..];
            var holder = SceneObject.Create(name, performers);
            if (isForWindows)
            {
                // Three to a row, going down: i = 4 gives x = 0 and y = 110 - 220 = -110.
                var place = new Vector2((i % 3 - 1) * 300, 110 - i / 3 * 220);
                holder.LocalPosition = new(place, 0);
                Label(labels, place - new Vector2(0, 90), name);
            }
            else
            {
                holder.LocalPosition = PlaceOf(i, Columns);
                Label(labels, holder.LocalPosition, name);
                // What doesn't lie on the ground belongs round a figure's middle.
                bool isOnGround = Assets.Load<SceneObject>(paths[i])!.GetAllBelow<ParticleSystem>().Exists(
                    static s => s.Facing == ParticleFacing.Ground);
                // The label took its position before this, so only the effect is raised.
                if (!isOnGround) holder.LocalPosition += Vector3.UnitY * 0.6f;
            }
            holder.Add<Performer>().Prepare(paths[i], isForWindows);
        }
    }
}
