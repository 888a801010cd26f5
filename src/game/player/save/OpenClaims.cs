using System.Text;

namespace Quorel;

/// <summary>
/// A note beside the save, of what the server hands out once only and can't take back. A claim is noted before it is sent and
/// struck out when the save has what it brought; one that a later start still finds is owed to the player.
/// </summary>
internal sealed class OpenClaims
{
    /// <summary>The claim to anything in the present box.</summary>
    public const string Presents = "presents";

    private readonly HashSet<string> open = [], met = [];

    private static string FilePath => Path.Combine(Platform.DataFolder, "Open_Claims.txt");

    /// <summary>The claim to a minigame's prize.</summary>
    public static string Prize(uint minigame_id) => $"prize {minigame_id}";

    public bool IsOpen(string claim) => open.Contains(claim) && !met.Contains(claim);

    /// <summary>Forgets what the record has got since it was saved.</summary>
    public void Read()
    {
        met.Clear();
        open.Clear();
        if (File.Exists(FilePath)) open.UnionWith(File.ReadAllLines(FilePath));
    }

    public void Open(string claim)
    {
        met.Remove(claim);
        if (open.Add(claim)) Write();
    }

    /// <summary>The record gets what the claim brought before it is saved again.</summary>
    public void Meet(string claim)
    {
        if (open.Contains(claim)) met.Add(claim);
    }

    /// <summary>For a record of another account, to which nothing is owed.</summary>
    public void MeetAll()
    {
        Read();
        met.UnionWith(open);
    }

    /// <summary>The record has been saved.</summary>
    public void StrikeOut()
    {
        if (met.Count == 0) return;
        open.ExceptWith(met);
        met.Clear();
        Write();
    }

    private void Write()
    {
        if (open.Count == 0) File.Delete(FilePath);
        else SafeFile.Write(FilePath, Encoding.UTF8.GetBytes(string.Join('\n', open)));
    }
}
