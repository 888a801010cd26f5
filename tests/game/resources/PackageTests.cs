/*
 * Runs the package library against a real server and follows a package from the fetched list
 * through the cache on disk to the assets the game gets. Fetch gets the list, Update builds on
 * Fetch and gets the packages, and Step drives the loading until nothing is pending. The library
 * keeps its state in statics, so Dispose puts them back, while Start can be called again within a
 * test to play a new launch over the same cached data. The server's Asked list shows what the
 * cache did not hold.
 */
using static Quorel.ResourceLoader;

namespace Quorel.Tests.Game;

/// <summary>The package library with a real server, up to the resources that the game takes out of packages.</summary>
public sealed class PackageTests : IDisposable
{
    private readonly PackedWorld world = new();
    private readonly HeadlessHost host = new();

    public PackageTests() => Start();

    /// <summary>
    /// The host goes first, while the server and the folder still exist. The rest is static state
    /// that would otherwise reach the next test.
    /// </summary>
    public void Dispose()
    {
        host.Dispose();
        world.Dispose();
        SceneNumber.Set(DefineScene.SCENE.SET_UP);
        PkRuntimeSystem.Instance = null;
        BundleResourceLoader.Terminate();
        Assets.Reset();
    }

    [Fact]
    public void OnlyWhatIsMissingIsFetchedAndSharedPackagesStayAsLongAsSomebodyNeedsThem()
    {
        // Before the first update the library knows only the list that came with the program,
        // which has no packages in it, so the path is not bundled yet.
        Assert.False(BundleResourceLoader.IsBundled("toys/bear"));
        Assert.True(Update());
        Assert.Equal(["BundleInfoList", "toys", "games", "shared/paints"], world.Server.Asked);
        // Case and backslashes do not matter to the lookup. toys/first stays unbundled although it
        // lies under toys/, because packages.json names it as kept.
        Assert.True(BundleResourceLoader.IsBundled("TOYS\\Bear"));
        Assert.False(BundleResourceLoader.IsBundled("toys/first"));

        world.Server.Asked.Clear();
        Load("toys/bear");
        Load("games/kite");
        Load("toys/label");
        Assert.True(host.RunUntil(Step));
        Assert.Equal("red", GetDataAsSceneObject("toys/bear")!.Get<Image>()!.Sprite!.Name);
        Assert.Equal("old", GetDataAsTextAsset("toys/label")!.Text);
        // bear and label share the package toys, so it closes only with the second release.
        // shared/paints is needed by toys and games alike and therefore stays until kite is
        // released too.
        Release("toys/bear");
        Assert.True(IsOpen("toys"));
        Release("toys/label");
        Assert.False(IsOpen("toys"));
        Assert.True(IsOpen("shared/paints"));
        Release("games/kite");
        Assert.False(IsOpen("shared/paints"));
        Load("paints", is_atlas: true);
        Assert.True(host.RunUntil(Step));
        Assert.Equal(["blue", "red"], GetDataAtlas("paints")!.Select(static s => s.Name));
        Assert.Empty(world.Server.Asked);

        // A new version of one package; the others are still good, and so is the cache after a new start.
        world.Write("files/toys/label.txt", "new");
        world.Pack();
        // Start empties Asked, so the check below sees this launch alone: the list, and the one
        // package whose content changed.
        Start();
        Assert.True(Update());
        Assert.Equal(["BundleInfoList", "toys"], world.Server.Asked);
        Load("toys/label");
        Assert.True(host.RunUntil(Step));
        Assert.Equal("new", GetDataAsTextAsset("toys/label")!.Text);
    }

    [Fact]
    [Provokes("Error:[Pk")]
    [Provokes("System.", "Quorel.Game: ", "Failed to update")]
    public void NothingThatIsBrokenReplacesWhatIsGood()
    {
        Assert.True(Update());
        uint old = PkRuntimeSystem.Instance!.InfoList.CalcIntegratedHashOfItems();
        world.Write("files/toys/label.txt", "new");
        world.Pack();

        // Forge writes with the library's own crypto, so its lists can be read and are refused for
        // their content: a name that climbs out of the folder, the same name twice, and a
        // dependency called nothing that is not listed. The unchanged hash shows that the old list
        // stays in use.
        foreach (byte[] answer in (byte[][])[[], "<html>"u8.ToArray(), Forge("../../toys"), Forge("toys", "toys"), Forge("toys", "shared")])
        {
            world.Server.Troubles["BundleInfoList"] = answer;
            Assert.False(Fetch());
            Assert.Equal(old, PkRuntimeSystem.Instance.InfoList.CalcIntegratedHashOfItems());
        }
        world.Server.Troubles.Clear();
        Assert.True(Fetch());
        // No room for the new list.
        string kept = Directory.GetFiles(Platform.DataFolder, PkBundleInfoList.FILE, SearchOption.AllDirectories).Single();
        // A directory that occupies the name of the new list's file makes storing it fail.
        // StartUpdate then returns false and the update stays due, so it can be tried again once
        // the directory is gone.
        Directory.CreateDirectory(kept + ".new");
        Assert.False(BundleUpdator.StartUpdate());
        Assert.True(BundleUpdator.IsNeedToUpdate());
        Directory.Delete(kept + ".new");
        // Cut off, or somebody else's.
        foreach (byte[] answer in (byte[][])[[], new byte[100], new byte[160]])
        {
            world.Server.Troubles["toys"] = answer;
            // The list itself is good, so the fetch succeeds and the failure shows only in Update.
            // Progress still reaches 1: it tells that the work has ended, not that it went well.
            Assert.True(Fetch());
            Assert.False(Update());
            Assert.Equal(1, BundleUpdator.GetUpdatingProgress());
        }
        world.Server.Troubles.Clear();
        Assert.True(Update());
        Load("toys/label");
        Assert.True(host.RunUntil(Step));
        Assert.Equal("new", GetDataAsTextAsset("toys/label")!.Text);

        // A list that was damaged on the disk gives way to the one that came with the program.
        File.WriteAllBytes(kept, File.ReadAllBytes(kept)[..50]);
        Start();
        Assert.Empty(PkRuntimeSystem.Instance.InfoList.itemsForSerialize);
        world.Server.Asked.Clear();
        Assert.True(Update());
        // The cached packages outlived the loss of their list, so once it is fetched again none of
        // them has to be.
        Assert.Equal(["BundleInfoList"], world.Server.Asked);
    }

    [Fact]
    public void AForgottenPackageIsSweptAwayButNotWhatOthersLeanOn()
    {
        Assert.True(Update());
        var packages = Scene.Get<PkBundleLoader>()!;
        var assets = Scene.Get<PkBundledAssetLoader>()!;
        foreach (string path in (string[])["toys/bear", "toys/label", "games/kite"]) BundleResourceLoader.Load(path, is_atlas: false);
        Assert.True(packages.IsAnyLoading());
        Assert.True(host.RunUntil(() => !packages.IsAnyLoading()));

        // Forgetting the assets does not close their package; that waits for the sweep. The sweep
        // takes toys but leaves games, whose kite is still loaded, and shared/paints, which games
        // needs.
        assets.UnloadBundle("toys");
        Assert.True(IsOpen("toys"));
        BundleResourceLoader.ReleaseUnusedBundles();
        Assert.Equal((false, true, true), (IsOpen("toys"), IsOpen("games"), IsOpen("shared/paints")));
        assets.UnloadAll();
        Assert.False(IsOpen("shared/paints"));
    }

    [Fact]
    public void AnAssetOfARemovedPackageIsFoundInTheNextThatListsIt()
    {
        var list = new PkBundleInfoList();
        // Both packages list bear, so removing the first must hand the lookup on to the second
        // instead of dropping the path.
        foreach (string name in (string[])["old", "new"]) list.AddItem(new() { name = name, assetPaths = ["bear"] });
        Assert.Equal((true, false), (list.RemoveItem("old"), list.RemoveItem("old")));
        Assert.Equal("new", list.GetItemContainsAsset("bear")!.name);
        list.ClearItems();
        Assert.Null(list.GetItemContainsAsset("bear"));
    }

    [Fact]
    public void PathsAndNamesAreWrittenTheLibrarysWay()
    {
        // Paths are compared by whole segments: /a/bc starts with the letters of /a/b but lies
        // beside it, hence ../bc.
        Assert.Equal(["/c", "../bc"], ((string[])["/a/b/c", "/a/bc"]).Select(static path =>
            PkAssetPath.FromNative(PkAssetPath.ToRelativePath(path, "/a/b"))));
        // The segments are /, a/, b/ and c. Negative indexes count from the end, so -4 to 3 are
        // valid, and 4 and -5 give the fallback.
        Assert.Equal(["/", "a/", "c", "?", "?"], ((int[])[0, 1, -1, 4, -5]).Select(static index =>
            PkUriPath.GetSegment("file:///a/b/c", index, "?")));
        Assert.Equal(("Vendorcheck", "Ja"), (PkEnv.VENDORCHECK.GetDisplayName(), PkLanguage.JA.GetDisplayName()));
    }

    [Fact]
    public void PackagesThatNeedEachOtherAreRefused()
    {
        // The bear in toys already shows paints/red. Once a template in the paints package shows a
        // picture out of toys, neither package can come before the other, and Pack throws.
        world.Write("pictures/toys/balls/ball.svg", "<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 2 2'/>");
        world.Write("templates/paints2.xml", "<object name='Box' size='2 2'><Image sprite='toys/balls/ball'/></object>");
        Assert.Contains("templates/toys/bear.xml needs pictures/paints", Assert.Throws<FormatException>(world.Pack).Message);
    }

    [Fact]
    public void AVariantTakesAnAssetsPlaceInItsLanguageOnly()
    {
        const string Label = "content/toys/label.text";
        world.Write("files/toys/label-en.txt", "English");
        world.Pack();
        Assert.True(Update());
        var loader = PkMlBundledAssetLoader.Instantiate(Scene.Get<PkBundleLoader>()!, PkLanguage.JA);
        // Label has an -en variant, so the language decides which file is taken. The bear has none
        // and comes as its plain template in English too.
        Assert.Equal("old", ((TextAsset)Take(Label)!).Text);
        loader.SetLanguage(PkLanguage.EN);
        Assert.Equal("English", ((TextAsset)Take(Label)!).Text);
        Assert.IsType<SceneObject>(Take("content/toys/bear.template"));
        Assert.False(loader.StartLoad("content/toys/nothing.text"));

        var paths = new BundledAssetPathEstimator(PkRuntimeSystem.Instance!.InfoList, PkRuntimeSystem.Instance.Preferences);
        Assert.Equal(["content/toys/label-en.text", Label], paths.EstimateUnder("Toys\\La"));
        Assert.Equal("content/toys/label.", paths.EstimateInverse(Label));

        // Takes one asset through a full cycle. It is null right after StartLoad and comes in a
        // later frame; Unload then closes toys because nothing else holds it, so the next call
        // starts afresh.
        object? Take(string path)
        {
            Assert.True(loader.StartLoad(path));
            Assert.Null(loader.GetAsset(path));
            Assert.True(host.RunUntil(() => loader.IsLoaded(path)));
            object? asset = loader.GetAsset(path);
            Assert.True(loader.Unload(path));
            Assert.False(IsOpen("toys"));
            return asset;
        }
    }

    [Fact]
    public void TheStartSceneCanFetchWithoutAskingAndLoadsFromTheNewPackages()
    {
        var start = SceneObject.Create("Start").Add<StartGameManager>();
        start.StartRoutine(start.UpdateBundle());
        Assert.True(host.RunUntil(() => !start.bundleUpdating));
        Assert.True(start.bundleUpdated);
        Load("toys/label");
        Assert.True(host.RunUntil(Step));
        Assert.Equal("old", GetDataAsTextAsset("toys/label")!.Text);
    }

    [Fact]
    [Provokes("Failed to filter")]
    public void WhatAFilterRefusesIsNeitherSentNorWaitedFor()
    {
        using Gate refusing = new(lets: false), later = new(lets: true);
        BundleUpdator.StartFetch();
        Assert.True(host.RunUntil(static () => !BundleUpdator.IsFetching()));
        // The refusing filter was installed first, so the later one is not even asked. The fetch
        // ends as failed instead of waiting for an answer that cannot come.
        Assert.Equal((false, 0, 0), (BundleUpdator.IsFetchSucceeded(), world.Server.Asked.Count, later.Seen.Count));

        refusing.Dispose();
        BundleResourceLoader.SetBundleLanguageType(BinaryDataSetter.LANGUAGE_TYPE.EN);
        Assert.True(Fetch());
        Assert.EndsWith("/packages/Desktop2.1.4/en-us/BundleInfoList", Assert.Single(later.Seen));
    }

    [Fact]
    [Provokes("Test", "Already startup.")]
    public void TheLibrarysErrorsReachTheViewerThroughTheGamesLog()
    {
        var viewer = BundleLogViewer.Instantiate();
        // Three errors get through and the viewer holds two, so the oldest is gone. The Assert,
        // the Info and the error logged while logging is off do not arrive.
        viewer.SetMaxLogCount(2);
        PkDebug.LogError("Test", "pushed out");
        Assert.True(PkRuntimeSystem.Startup(PkEnv.PRODUCTION));
        Assert.False(PkRuntimeSystem.Startup(PkEnv.TRIAL));
        PkDebug.LogException(new PkException("broken") { Source = "Test" });
        PkDebug.Assert(false, "Test", "dropped by the game");
        Log.Info("below the filter");
        PkDebug.SetLogEnabled(false);
        PkDebug.LogError("Test", "switched off");
        PkDebug.SetLogEnabled(true);
        Assert.Equal("Error:[PkRuntimeSystem] Already startup.\nError:Test: broken", viewer.Object.Get<Text>("Text_Log")!.Value);
    }

    private static bool IsOpen(string package) => Scene.Get<PkBundleLoader>()!.IsLoaded(package);

    private static bool Step()
    {
        // Qualified because this class has its own Update, which hides the one imported from
        // ResourceLoader.
        ResourceLoader.Update();
        return IsEndAll();
    }

    /// <summary>A list that looks well but for the names in it; the last one names what the first needs.</summary>
    private static byte[] Forge(params string[] names)
    {
        var list = new PkBundleInfoList();
        foreach (string name in names) list.itemsForSerialize.Add(new PkBundleInfo { name = name });
        if (names is [_, "shared"]) list.itemsForSerialize[0].dependBundleNames = ["nothing"];
        return PkJsonIO.Write(list, PkRuntimeSystem.Instance!.Crypto);
    }

    /// <summary>Starts as the program does, with the player's data as they are.</summary>
    private void Start()
    {
        // The mount comes before the initializers, because the settings and the first list lie in
        // it. The data folder is left alone, so what earlier launches cached is found again.
        Assets.Reset();
        Assets.Mount(world.Shipped);
        world.Server.Asked.Clear();
        BundleSystem.Initialize();
        BundleUpdator.Initialize();
        ResourceLoader.Initialize();
        SceneNumber.Set(DefineScene.SCENE.DOWNLOAD);
    }

    private bool Fetch()
    {
        Assert.True(BundleUpdator.StartFetch());
        Assert.False(BundleUpdator.StartFetch());
        Assert.True(host.RunUntil(static () => !BundleUpdator.IsFetching()));
        return BundleUpdator.IsFetchSucceeded();
    }

    private bool Update()
    {
        if (!Fetch() || !BundleUpdator.StartUpdate()) return false;
        Assert.True(host.RunUntil(static () => !BundleUpdator.IsUpdating()));
        BundleResourceLoader.ReloadBundleInfoList();
        return BundleUpdator.IsUpdateSucceeded();
    }

    /// <summary>A filter that is installed for as long as it lives.</summary>
    private sealed class Gate : PkWebRequestFilter, IDisposable
    {
        private readonly bool lets;

        public Gate(bool lets)
        {
            this.lets = lets;
            PkSystem.InstallWebRequestFilter(this);
        }

        public List<string> Seen { get; } = [];

        public void Dispose() => PkSystem.UninstallWebRequestFilter(this);

        public bool Filter(WebRequest wreq)
        {
            Seen.Add(wreq.Url);
            return lets;
        }
    }
}
