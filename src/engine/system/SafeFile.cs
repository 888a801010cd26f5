namespace Quorel.Engine;

/// <summary>Writes files so that a fall of the program or of the power leaves the old file or the new one, never a half.</summary>
public static class SafeFile
{
    /// <summary>Writes aside, flushes to the disk and then exchanges.</summary>
    /// <param name="backupPath">Takes the file that is replaced.</param>
    public static void Write(string path, Action<Stream> write, string? backupPath = null)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        string aside = path + ".new";
        using (var file = new FileStream(aside, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            write(file);
            file.Flush(flushToDisk: true);
        }
        if (backupPath is not null && File.Exists(path)) File.Move(path, backupPath, overwrite: true);
        File.Move(aside, path, overwrite: true);
    }

    /// <summary>Gives a file a name that is free, like "save.json.damaged2", so that nothing is ever written over it.</summary>
    /// <returns>The new path.</returns>
    public static string SetAside(string path, string why)
    {
        int number = 1;
        while (File.Exists($"{path}.{why}{number}")) number++;
        File.Move(path, $"{path}.{why}{number}");
        return $"{path}.{why}{number}";
    }

    public static void Write(string path, byte[] bytes, string? backupPath = null) =>
        Write(path, stream => stream.Write(bytes), backupPath);
}
