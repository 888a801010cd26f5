using System.Reflection;

namespace Quorel.Tests.Game;

/// <summary>Lets the game believe that a scene runs, for what asks only for its number.</summary>
internal static class SceneNumber
{
    public static void Set(DefineScene.SCENE scene) =>
        typeof(SceneStateManager).GetField("mSceneNow", BindingFlags.Static | BindingFlags.NonPublic)!.SetValue(null, scene);
}
