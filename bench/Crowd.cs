/*
 * Loads one figure and four actions, puts sixty copies of the figure into whatever scene the host
 * is running, and times whole host steps. The loads are requested first and waited for, because
 * the figures are built from their results. Before each step, every figure that has fallen idle is
 * started again.
 */
namespace Quorel.Bench;

/// <summary>Figures that strike and run without a pause, with their effects and sounds, on top of the running game.</summary>
internal static class Crowd
{
    private const int Actors = 60;
    private const string Figure = "models/people/hero";

    private static readonly string[] played =
        ["actions/hero/attack-fire-thrice", "actions/hero/assault-water", "actions/people/run", "actions/people/joy-loop"];

    public static void Measure(Host host)
    {
        foreach (string action in played) ActionManager.Load(action);
        ResourceLoader.Load(Figure);
        host.RunUntil(static () => ResourceLoader.IsEndAll() && EffectResourceManager.isLoadEnd());
        var actors = new ActionController[Actors];
        for (int i = 0; i < Actors; i++)
        {
            actors[i] = Scene.Instantiate(ResourceLoader.GetDataAsSceneObject(Figure)!).Add<ActionController>();
            actors[i].Init();
            foreach (string action in played) actors[i].AddActionData(ActionManager.GetData(action), action);
        }
        // The first seconds are the compiler's.
        for (int i = 0; i < 900; i++) Step();
        Report.Line($"a step with {Actors} more actors", Measurement.Of(300, Step), "under 2 ms");

        void Step()
        {
            for (int i = 0; i < Actors; i++)
            {
                if (actors[i].GetActionNameNow() is { Length: > 0 }) continue;
                // The action hangs on the index alone, so a figure repeats its own: figure 5 takes
                // 5 % 4 = 1, and fifteen figures share each action.
                actors[i].Play(played[i % played.Length]);
                // The targets form a ring: figure 59 aims at (59 + 1) % 60 = 0.
                actors[i].SetTargetData(actors[(i + 1) % Actors].Object);
            }
            host.Step();
        }
    }
}
