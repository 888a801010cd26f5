namespace Quorel;

/// <summary>Starts the package library, before anything is loaded.</summary>
public static class BundleSystem
{
    public static void Initialize() => PkRuntimeSystem.Startup(PkEnv.PRODUCTION);

    /// <summary>Forgets all downloaded packages.</summary>
    public static bool ClearCache() => PkRuntimeSystem.Instance?.ClearCache() ?? false;
}
