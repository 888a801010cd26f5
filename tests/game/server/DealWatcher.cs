using Quorel.Services;

namespace Quorel.Tests.Game;

/// <summary>
/// Stands beside the game, loses the first answer to each command of a deal, presses "Retry", and keeps the files that a sudden
/// end would leave in each frame. It doesn't ask the game what a deal is: one lasts until the line has been quiet for a moment.
/// </summary>
internal sealed class DealWatcher : Component
{
    private const int QuietFrames = 8;

    private static readonly string[] commands =
    [
        "add_user_items", "consume_user_items", "add_quest_progress", "finish_field_stage", "receive_items_from_present_box",
        "receive_minigame_reward",
    ];

    private List<Dictionary<string, byte[]>> ends = [];
    private byte[]? save;
    private int quiet = QuietFrames;

    public GameServer Server { get; set; } = null!;

    public List<Deal> Deals { get; } = [];

    public static byte[] ReadSave() => Read(Path.Combine(Platform.DataFolder, "Thank_You_for_Playing.json"));

    /// <summary>What a sudden end would leave now.</summary>
    public static Dictionary<string, byte[]> ReadFiles() =>
        Directory.GetFiles(Platform.DataFolder).Where(f => !f.EndsWith("-shm")).ToDictionary(f => Path.GetFileName(f), Read);

    protected internal override void OnLateStep()
    {
        if (SceneStateManager.GetSceneLevel() <= DefineScene.SCENE.TITLE) return;
        bool isTold = !UIManager.IsClosed(DefineUI.UI_CALL_DEFINITION.DIALOG_WINDOW_ERROR);
        quiet = isTold || WebActivity.Pending > 0 || UIManager.IsConnecting() ? 0 : quiet + 1;
        WebActivity.AwaitAll();
        if (isTold) Scene.Get<UIWindowDialogErrorController>()!.ProcessMove();
        if (quiet < QuietFrames)
        {
            var files = ReadFiles();
            if (ends.Count == 0 || !AreSame(files, ends[^1])) ends.Add(files);
            return;
        }
        if (ends.Count > 0) Close();
        if (Server.Troubles.Count == 0) Arm();
        // What a stage gives by hand belongs to the time before the next deal.
        if (Clock.Frame % QuietFrames == 0) PlayerManager.GetPlayerDataManager()!.SavePlayerData();
        save = ReadSave();
    }

    private static byte[] Read(string path)
    {
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        byte[] bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        return bytes;
    }

    private static bool AreSame(Dictionary<string, byte[]> these, Dictionary<string, byte[]> those) =>
        these.Count == those.Count && these.All(f => those.TryGetValue(f.Key, out byte[]? other) && f.Value.SequenceEqual(other));

    private void Arm() => Server.Troubles.AddRange(commands.Select(cmd => new Trouble(TroubleKind.LOST_ANSWER, cmd)));

    private void Close()
    {
        string[] sent = [.. commands.Except(Server.Troubles.Select(t => t.Cmd))];
        if (save is not null && sent.Length > 0)
        {
            var after = Belongings.Of(PlayerManager.GetPlayerDataManager()!.GetPlayerData());
            Deals.Add(new(string.Join(" and ", sent), Belongings.Of(save), after, ends));
        }
        ends = [];
        Server.Troubles.Clear();
    }

    /// <param name="Ends">The files as they were in its frames, each state once.</param>
    public sealed record Deal(string Commands, HashSet<string> Before, HashSet<string> After, List<Dictionary<string, byte[]>> Ends);
}
