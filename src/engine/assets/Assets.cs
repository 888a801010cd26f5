namespace Quorel.Engine;

/// <summary>
/// Finds assets by path (without extension) and by exact kind: <see cref="SceneObject"/> for templates,
/// <see cref="TextAsset"/>, <see cref="Texture"/>, <see cref="SpriteSheet"/>, <see cref="Sprite"/>, <see cref="Material"/>,
/// <see cref="Mesh"/>, <see cref="SoundClip"/>, <see cref="MotionClip"/>. A missing file, a damaged one and one of another
/// kind count as none; the log says so once. An asset lives while anything uses it, and is the same object for all.
/// </summary>
public static class Assets
{
    private static readonly List<string> folders = [];
    private static int requests;

    internal static AssetStore Store { get; private set; } = new();

    /// <summary>The folders that were mounted, in their order.</summary>
    public static IReadOnlyList<string> Folders => folders;

    /// <summary>Adds a folder made by the content builder. Where two sources have an asset, the later one gives it.</summary>
    /// <returns>Whether there was content in it.</returns>
    public static bool Mount(string folder)
    {
        try
        {
            Mount(new ContentFolder(folder));
            folders.Add(Path.GetFullPath(folder));
            return true;
        }
        catch (IOException fault)
        {
            Log.Error($"There is no built content in {folder}: {fault.Message}");
            return false;
        }
    }

    public static void Mount(IAssetSource source) => Store.Mount(source);

    public static T? Load<T>(string path) where T : class => (T?)Store.Load(typeof(T), path);

    /// <summary>Whether there is such an asset; asking writes nothing into the log.</summary>
    public static bool Has<T>(string path) where T : class => Store.Find(AssetFormats.KindOf(typeof(T))!.Value, path) is not null;

    /// <summary>
    /// Asks for the memory of assets that nothing uses any more, without waiting for it. Whatever is asked before the next
    /// collection begins is one request.
    /// </summary>
    public static void FreeUnused()
    {
        Store.ForgetCollected();
        if (Interlocked.Increment(ref requests) == 1) ThreadPool.UnsafeQueueUserWorkItem(static _ => Collect(), null);
    }

    private static void Collect()
    {
        int served;
        do
        {
            served = Volatile.Read(ref requests);
            int collections = GC.CollectionCount(GC.MaxGeneration);
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
            if (GC.CollectionCount(GC.MaxGeneration) != collections) continue;
            // The runtime takes no request while it is still busy with the one before.
            served = 0;
            Thread.Sleep(20);
        }
        while (Interlocked.Add(ref requests, -served) > 0);
    }

    /// <summary>Lets go of all sources: for tests.</summary>
    internal static void Reset()
    {
        Store = new();
        folders.Clear();
    }
}
