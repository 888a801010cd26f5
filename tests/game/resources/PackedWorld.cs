/*
 * Builds a small set of sources in a temporary folder, packs them and serves the result. Write
 * puts a file under source, Pack turns source into built and then into Shipped, and the server
 * gives out Shipped. A test changes the world by calling Write and then Pack; without Pack the
 * server keeps giving out the old version.
 */
using Quorel.Content;

namespace Quorel.Tests.Game;

/// <summary>
/// A small world given out in packages, and its server. Two toys lean on the same paints: "toys/bear" and "games/kite" lie in
/// packages of their own and show pictures of a third one.
/// </summary>
internal sealed class PackedWorld : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("quorel-packed-").FullName;

    public PackedWorld()
    {
        // The address has no hyphen between language and country, so the country brings its own,
        // as in en-us. The file under kept stays out of the packages although the path toys/
        // covers it.
        Write("packages.json", """
            {
              "inputRootDirPath": "content/", "remoteBundlesUrl": "{server}/packages/{platform}/{language}{country}",
              "kept": ["toys/first"],
              "packages": [
                { "name": "toys", "paths": ["toys/"] }, { "name": "games", "paths": ["games/"] },
                { "name": "shared/paints", "paths": ["paints"] }
              ]
            }
            """);
        Write($"files/{PkSettings.PATH}.json",
            """{ "key": "0123456789abcdef", "initialVector": "fedcba9876543210", "user": "user", "password": "pass" }""");
        foreach (string picture in (string[])["blue", "red"])
            Write($"pictures/paints/{picture}.svg",
                "<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 2 2'><path d='M0 0h2v2Z'/></svg>");
        Write("templates/toys/bear.xml", "<object name='Bear' size='2 2'><Image sprite='paints/red'/></object>");
        Write("templates/games/kite.xml", "<object name='Kite' size='2 2'><Image sprite='paints/blue'/></object>");
        Write("files/toys/first.txt", "kept");
        Write("files/toys/label.txt", "old");
        Pack();

        // The server needs the packed folder, and the address needs the running server, hence this
        // order.
        Server = new PackageHost(Shipped);
        ServerAddress.Current = Task.FromResult(new ServerAddress(Server.Address, Server.Address + "/en"));
    }

    public PackageHost Server { get; }

    /// <summary>What the program has beside it.</summary>
    public string Shipped => Path.Combine(folder, "shipped");

    public void Write(string file, string text)
    {
        string place = Path.Combine(folder, "source", file);
        Directory.CreateDirectory(Path.GetDirectoryName(place)!);
        File.WriteAllText(place, text);
    }

    public void Pack()
    {
        string source = Path.Combine(folder, "source"), built = Path.Combine(folder, "built");
        // A fault in the sources stops the test here, before anything is packed from them.
        Assert.Empty(ContentBuilder.Build(source, built).Faults);
        PackageBuilder.Pack(source, built, Shipped);
    }

    public void Dispose()
    {
        // The server is stopped before the folder it reads from is deleted.
        ServerAddress.Current = null;
        Server.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
