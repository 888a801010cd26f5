using static Quorel.BinaryDataSetter;

namespace Quorel;

/// <summary>
/// What holds for the package library in every environment: its version, the kind of device, the player's language in
/// addresses, and where its files lie. What comes with the program stands in the content's folder "ParcelKit".
/// </summary>
public abstract class PkSystem
{
    public const string VERSION = "2.1.4";
    public const string STREAMING_FOLDER = "ParcelKit/";

    /// <summary>What the package server that comes with the game gives out lies in its content, too.</summary>
    public const string SERVED_FOLDER = STREAMING_FOLDER + "Served/";

    private LANGUAGE_TYPE languageType;

    public static PkPlatform GetPlatform() =>
        OperatingSystem.IsAndroid() ? PkPlatform.Android : OperatingSystem.IsIOS() ? PkPlatform.iOS : PkPlatform.Desktop;

    /// <summary>The folder of the list in use, among the player's data.</summary>
    public static string ResolvePersistentStoragePath() => PkAssetPath.Combine(Platform.DataFolder, STREAMING_FOLDER + GetPlatform());

    /// <summary>Where downloaded packages are kept as they were served.</summary>
    public static string ResolveCacheStoragePath() => PkAssetPath.Combine(Platform.CacheFolder, STREAMING_FOLDER + GetPlatform());

    /// <summary>Path of the list that comes with the program.</summary>
    public static string GetShippedListPath(PkPlatform platform) => $"{STREAMING_FOLDER}Bundles/{platform}/{PkBundleInfoList.FILE}";

    public static void InstallWebRequestFilter(PkWebRequestFilter filter) => PkWebRequestFilterRegistry.GetInstance().AddFilter(filter);

    /// <returns>Whether it was installed.</returns>
    public static bool UninstallWebRequestFilter(PkWebRequestFilter filter) =>
        PkWebRequestFilterRegistry.GetInstance().RemoveFilter(filter);

    /// <summary>Chooses between the packages for Japanese and for English players.</summary>
    public void SetLanguageType(LANGUAGE_TYPE type) => languageType = type;

    public string GetLanguageUrl() => languageType == LANGUAGE_TYPE.EN ? "en-" : "";

    public string GetCountryUrl() => languageType == LANGUAGE_TYPE.EN ? "us" : "ja";
}
