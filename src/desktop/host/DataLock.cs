namespace Quorel.Desktop;

/// <summary>
/// Keeps a second copy of the program out of a data folder, where each would write over the other's progress. The system lets
/// go of it however the program ends.
/// </summary>
internal static class DataLock
{
    /// <summary>Makes a folder the data folder, this program's alone until the result is disposed.</summary>
    /// <exception cref="DesktopException">Another copy plays there, or nothing can be written there.</exception>
    public static IDisposable Take(string folder)
    {
        Platform.DataFolder = folder = Path.GetFullPath(folder);
        string file = Path.Combine(folder, "lock");
        try
        {
            Directory.CreateDirectory(folder);
            return new FileStream(file, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
        }
        catch (IOException) when (File.Exists(file))
        {
            throw new DesktopException($"Quorel is already running with the data in {folder}.");
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            throw new DesktopException($"Quorel can't keep your game in {folder}: {fault.Message}");
        }
    }
}
