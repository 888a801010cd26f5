/*
 * Measures how much memory a frame costs when many figures act at once. It mounts the built sample
 * content instead of the small world, gives each figure all the played actions and steps them
 * through a warm-up before counting. Step must allocate next to nothing itself, as its own share
 * is counted too.
 */
namespace Quorel.Tests.Game;

/// <summary>A whole board in motion, with the sample world's own figures and actions.</summary>
public sealed class CrowdTests : ActionTest
{
    private const int Actors = 60, WarmUp = 900, Measured = 300;

    private static readonly string[] played =
        ["actions/hero/attack-fire-thrice", "actions/hero/assault-water", "actions/people/run", "actions/people/joy-loop"];

    public CrowdTests() : base(WholeGame.Content) { }

    [Fact]
    public void SixtyActorsWithEffectsAndSoundsAllocateLittle()
    {
        foreach (string action in played) ActionManager.Load(action);
        ResourceLoader.Load("models/people/hero");
        AwaitLoading();
        var actors = new ActionController[Actors];
        for (int i = 0; i < Actors; i++)
        {
            var figure = Scene.Instantiate(ResourceLoader.GetDataAsSceneObject("models/people/hero")!);
            actors[i] = figure.Add<ActionController>();
            actors[i].Init();
            foreach (string action in played) actors[i].AddActionData(ActionManager.GetData(action), action);
        }
        // Pools and lists grow to their size here, so what is allocated just once stays out of the
        // count.
        for (int i = 0; i < WarmUp; i++) Step(actors);

        // This counts the current thread alone, which is the one that steps the game.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < Measured; i++) Step(actors);
        long bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        // Only a sound that starts brings something new, the track on which it plays.
        Assert.InRange(bytes / Measured, 0, 250);
    }

    private static void Step(ActionController[] actors)
    {
        for (int i = 0; i < actors.Length; i++)
        {
            // A figure still busy is left alone; a new start comes when its action has run out.
            if (actors[i].GetActionNameNow() is { Length: > 0 }) continue;
            actors[i].Play(played[i % played.Length]);
            // Each figure aims at the next and the last at the first, as (59 + 1) % 60 = 0.
            actors[i].SetTargetData(actors[(i + 1) % actors.Length].Object);
        }
        Play();
    }
}
