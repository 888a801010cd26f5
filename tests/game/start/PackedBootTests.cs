using Quorel.Content;
using Quorel.Services;
using static Quorel.DefineScene;

namespace Quorel.Tests.Game;

/// <summary>The sample world from the program's start to the title: with all content beside the program, and in packages.</summary>
public sealed class PackedBootTests : IDisposable
{
    private const string Ask = "UI_Window_Dialog_Download/Controller/Button_Center";
    private const string Retry = "UI_Window_Dialog_Error/Controller/Button_Center";

    private readonly string folder = Directory.CreateTempSubdirectory("quorel-boot-").FullName;

    private string Data => Path.Combine(folder, "data");

    private string Packed => Path.Combine(folder, "packed");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    [Provokes("Error:[Pk", "Failed to fetch update bundles", "Failed to update bundles")]
    public void TheGameStartsWithAndWithoutPackagesWhateverHappensToThemOnTheWay()
    {
        using (var game = new WholeGame(Path.Combine(folder, "unpacked")))
        {
            Assert.True(game.RunUntil(SCENE.TITLE));
            Assert.Empty(PkRuntimeSystem.Instance!.InfoList.itemsForSerialize);
        }

        using var server = new PackageHost(Packed);
        Pack(server, static plan => plan);
        using (var game = new WholeGame(Data, Packed))
        {
            // First the server is down, then a package comes broken; the player tries again and again.
            server.Troubles["BundleInfoList"] = [];
            Tap(game, Retry, before: server.Troubles.Clear);
            server.Troubles["figures"] = [1, 2, 3];
            Tap(game, Ask);
            Tap(game, Retry, before: server.Troubles.Clear);
            Assert.True(game.RunUntil(SCENE.TITLE));
            Assert.Equal(PkRuntimeSystem.Instance!.InfoList.itemsForSerialize.Count + 4, server.Asked.Count);
        }

        server.Asked.Clear();
        using (var game = new WholeGame(Data, Packed))
        {
            Assert.True(game.RunUntil(SCENE.TITLE));
            Assert.Equal(["BundleInfoList"], server.Asked);
            Assert.Empty(game.Complaints);

            // A package is lost while the server is down: the game can only end.
            Directory.Delete(Platform.CacheFolder, recursive: true);
            server.Troubles["monsters"] = [];
            string asset = PkRuntimeSystem.Instance!.InfoList.GetItem("monsters")!.assetPaths[0];
            ResourceLoader.Load(asset["content/".Length..asset.LastIndexOf('.')]);
            Tap(game, Retry);
            Assert.True(Platform.IsQuitting);
            server.Troubles.Clear();
        }

        // So the next start looks after all packages, although none has changed.
        server.Asked.Clear();
        using (var game = new WholeGame(Data, Packed))
        {
            Tap(game, Ask);
            Assert.True(game.RunUntil(SCENE.TITLE));
            Assert.False(PlayerManager.GetPlayerDataManager()!.IsForcedToDownloadBundle());

            // Packages that change while somebody plays wait for the next start, too.
            Pack(server, static plan => plan.Replace("\"monsters\"", "\"beasts\""));
            SceneObject.Create("DownloadManager").Add<DownloadManager>();
            Tap(game, Ask);
            Assert.True(Platform.IsQuitting);
        }

        server.Asked.Clear();
        using (var game = new WholeGame(Data, Packed))
        {
            Tap(game, Ask);
            Assert.True(game.RunUntil(SCENE.TITLE));
            Assert.Equal(["BundleInfoList", "beasts"], server.Asked);

            // And on into the story, whose figures and places all come out of packages.
            Assert.True(game.Host.RunUntil(static () => Scene.Get<TitleGameManager>() is not null && FadeSystem.IsFadeEnd(), limit: 20));
            game.Host.Run(1);
            Scene.Get<TitleGameManager>()!.ChangeScene();
            Assert.True(game.RunUntil(SCENE.EVENT));
            game.Host.Run(3);
            Assert.Empty(game.Complaints);

            // The server, which fetches no packages, still finds the plans of its residents' homes.
            string home = Roster.All.First(static resident => resident.Home is not null).Home!.Pack();
            var ground = RecordJson.Read<VisitDataSerializable>(Zipper.UnzipString(home)).DeSerialize().mFurnitureLayoutRoom1F;
            Assert.Contains(ground.mLayout!.Values, static piece => piece.FurnitureId > 0);
        }

        // The next version of the program may bring everything along again.
        server.Asked.Clear();
        using (var game = new WholeGame(Data))
        {
            Assert.True(game.RunUntil(SCENE.TITLE));
            Assert.Empty(game.Complaints);
            Assert.Empty(server.Asked);
        }
    }

    private static void Tap(WholeGame game, string button, Action? before = null)
    {
        Assert.True(game.Host.RunUntil(() => Playing.FindShown(button) is not null, limit: 20));
        game.Host.Run(1);
        before?.Invoke();
        game.Host.Tap(button);
    }

    private void Pack(PackageHost server, Func<string, string> change)
    {
        string plan = File.ReadAllText(Path.Combine(WholeGame.Source, PackagePlan.FILE)).Replace("{server}", server.Address);
        File.WriteAllText(Path.Combine(folder, PackagePlan.FILE), change(plan));
        PackageBuilder.Pack(folder, WholeGame.Content, Packed);
    }
}
