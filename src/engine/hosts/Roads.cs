namespace Quorel.Engine;

/// <summary>What roads need to know of the program that they play.</summary>
public static class Roads
{
    /// <summary>The name of the game's running scene, as "wait scene" asks for it; set by the game.</summary>
    public static Func<string>? SceneName { get; set; }
}
