namespace Quorel;

/// <summary>
/// Gives an asset's variant in the current language where a package holds one: it lies beside the asset, with the language's
/// code behind its name, as "label-en.text" beside "label.text".
/// </summary>
public sealed class PkMlBundledAssetLoader : PkBundledAssetLoader
{
    private PkLanguage defLanguage, language;

    /// <param name="defLanguage">The language of the assets without a code.</param>
    public static PkMlBundledAssetLoader Instantiate(PkBundleLoader bundleLoader, PkLanguage defLanguage)
    {
        var loader = new PkMlBundledAssetLoader { BundleLoader = bundleLoader, defLanguage = defLanguage, language = defLanguage };
        SceneObject.Create(nameof(PkMlBundledAssetLoader)).Add(loader);
        return loader;
    }

    /// <summary>What was asked for in one language is to be given back before the next is set.</summary>
    public void SetLanguage(PkLanguage value) => language = value;

    /// <summary>The path of the variant; the asset's own if it has none.</summary>
    public string GetLanguagedPath(string assetPath)
    {
        if (language == defLanguage) return assetPath;
        string variant = assetPath.Insert(PkAssetPath.IndexOfExtension(assetPath), language.GetCodeSuffix());
        return IsBundledAsset(variant) ? variant : assetPath;
    }

    protected override string Resolve(string assetPath) => GetLanguagedPath(assetPath);
}
