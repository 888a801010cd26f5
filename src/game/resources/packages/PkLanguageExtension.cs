namespace Quorel;

/// <summary>How languages are written in the names of assets.</summary>
public static class PkLanguageExtension
{
    public static string GetDisplayName(this PkLanguage language) => language.ToString()[0] + language.GetCode()[1..];

    public static string GetCode(this PkLanguage language) => language.ToString().ToLowerInvariant();

    /// <summary>What stands behind the name of a variant, before its ending.</summary>
    public static string GetCodeSuffix(this PkLanguage language) => "-" + language.GetCode();
}
