namespace Quorel;

/// <summary>How environments are written for people.</summary>
public static class PkEnvExtension
{
    public static string GetDisplayName(this PkEnv env) => env.ToString()[0] + env.ToString()[1..].ToLowerInvariant();
}
