namespace Quorel.Engine;

/// <summary>Turns the touches of a frame into events for the user interface, before any step of the scene.</summary>
public static class PointerEvents
{
    internal static void Dispatch()
    {
    }
}
