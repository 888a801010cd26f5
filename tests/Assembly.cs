// The scene, the clock and the game's services are process-wide, as they are in the game: one test at a time.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]
// By default their order depends on the folder in which they were built.
[assembly: TestCollectionOrderer(typeof(Xunit.v3.UnorderedTestCollectionOrderer))]
[assembly: TestClassOrderer(typeof(Xunit.v3.UnorderedTestClassOrderer))]
[assembly: TestMethodOrderer(typeof(Xunit.v3.UnorderedTestMethodOrderer))]
[assembly: TestCaseOrderer(typeof(Xunit.v3.UnorderedTestCaseOrderer))]

namespace Quorel.Tests;

/// <summary>A test that uses the scene: it finds it empty, and faults in the game's calls end the test.</summary>
public abstract class SceneTest : IDisposable
{
    protected SceneTest()
    {
        Reset();
        Scene.StopsAtFaults = true;
    }

    /// <summary>Runs whole frames without devices or drawing.</summary>
    protected static void Frames(int count = 1)
    {
        for (int i = 0; i < count; i++)
        {
            Clock.Advance();
            Scene.Step(PointerEvents.Dispatch);
        }
    }

    public virtual void Dispose()
    {
        Reset();
        GC.SuppressFinalize(this);
    }

    private static void Reset()
    {
        Scene.Reset();
        Clock.Reset();
        Devices.Reset();
        PointerEvents.Reset();
    }
}
