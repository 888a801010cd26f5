namespace Quorel.Engine;

/// <summary>What a host has to tell the whole game.</summary>
public static class Broadcast
{
    /// <summary>The window has won or lost the player's attention.</summary>
    public static void Focus(bool hasFocus) => Scene.Tell(c => c.OnFocus(hasFocus));

    /// <summary>The program was put aside or brought back.</summary>
    public static void Pause(bool isPaused) => Scene.Tell(c => c.OnPause(isPaused));

    /// <summary>The last frame is over, and nothing went wrong: what shall outlast the program can be written now.</summary>
    public static void Quit() => Scene.Tell(c => c.OnQuit());

    /// <summary>The program ends: everything in the scene is removed and can put its things in order.</summary>
    public static void End() => Scene.Reset();
}
