using System.Collections;

namespace Quorel.Gallery;

/// <summary>Sends an actor on foot from one place to the next, with a rest at each.</summary>
public sealed class Stroll : Component
{
    private const float RestInSeconds = 3;

    /// <summary>Places on the ground as x and z, in the order in which they are visited.</summary>
    public Vector2[] Stops = [];

    protected override void OnEnabled() => StartRoutine(Walk());

    protected override void OnDisabled() => StopRoutines();

    private IEnumerator Walk()
    {
        var actor = Get<Actor>()!;
        var walker = Get<Walker>()!;
        for (int next = 1; Stops.Length > 0; next = (next + 1) % Stops.Length)
        {
            yield return Wait.Seconds(RestInSeconds);
            walker.Destination = new(Stops[next].X, 0, Stops[next].Y);
            actor.Play("walk");
            while (Vector3.Distance(walker.Object.Position, walker.Destination) > 0.05f)
            {
                yield return null;
                if (!actor.IsAnswering) continue;
                walker.Stop();
                while (actor.IsAnswering) yield return null;
                walker.Resume();
                actor.Play("walk");
            }
            actor.Play(actor.Idle);
            // Who rests looks at whoever is watching.
            for (float part = 0; part < 1; part += 0.1f)
            {
                Object.LocalRotation = Quaternion.Slerp(Object.LocalRotation, Quaternion.Identity, part);
                yield return null;
            }
        }
    }
}
