namespace Quorel;

/// <summary>Starts the package library, before anything is loaded.</summary>
public static class BundleSystem
{
    private static BundleAuthFilter? authFilter;

    public static void Initialize()
    {
        // A game that begins anew in the same program takes nothing over from the one before.
        PkRuntimeSystem.Instance = null;
        if (authFilter is not null) PkSystem.UninstallWebRequestFilter(authFilter);

        PkDebug.SetLogger(new BundleLogHandler());
        PkRuntimeSystem.Startup(PkEnv.PRODUCTION);
        var settings = PkSettings.Load();
        authFilter = new BundleAuthFilter(settings.user, settings.password);
        PkSystem.InstallWebRequestFilter(authFilter);
    }

    /// <summary>Forgets all downloaded packages.</summary>
    public static bool ClearCache() => PkRuntimeSystem.GetInstance()?.ClearCache() ?? false;
}
