/*
 * Checks system services: safe file writing with a backup, the checksum, and web requests that
 * deliver their result at a frame. The web tests talk to TinyServer, a listener on this machine
 * that takes in a request and sends a fixed text back. They wait with WebActivity.AwaitAll for the
 * transfer and then run a frame, since only a frame makes the result visible.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Quorel.Tests.Engine;

public sealed class SystemTests : SceneTest
{
    /// <summary>
    /// A new folder for each test, as xUnit makes an instance for each. Dispose removes it with its
    /// contents.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("quorel").FullName;

    [Fact]
    public void AFailedWriteLeavesFileAndBackupAlone()
    {
        string path = Path.Combine(folder, "save"), backup = Path.Combine(folder, "backup");
        SafeFile.Write(path, "one"u8.ToArray(), backup);
        SafeFile.Write(path, "two"u8.ToArray(), backup);
        // The write breaks off while its content is being produced. The file must still hold "two"
        // and the backup "one", so neither may be touched before the content is complete.
        Assert.Throws<IOException>(() => SafeFile.Write(path, _ => throw new IOException("full"), backup));
        Assert.Equal(("two", "one"), (File.ReadAllText(path), File.ReadAllText(backup)));
    }

    /// <summary>
    /// The standard check value of CRC-32 for the digits 1 to 9.
    /// </summary>
    [Fact]
    public void TheChecksumIsThatOfZipFiles() => Assert.Equal(0xCBF43926, Crc32.Of("123456789"u8));

    [Fact]
    public void AnAnswerArrivesInALaterFrame()
    {
        using var server = new TinyServer("HTTP/1.1 404 Not Found\r\nX-Mood: glad\r\nContent-Length: 2\r\n\r\nno");
        using var request = new Quorel.Engine.WebRequest("POST", server.Url);
        request.SetHeader("X-First", "1");
        request.SetHeader("Content-Type", "text/plain; charset=UTF-8");
        // The body is also the signal for TinyServer, which reads until the text ends with "hello"
        // and only then answers.
        request.Send("hello"u8.ToArray());
        WebActivity.AwaitAll();
        // The transfer is over, yet the request must not change in the middle of a frame.
        Assert.False(request.IsDone);
        Frames();
        Assert.True(request.IsDone);
        Assert.Equal((404, "no", "glad"), (request.Status, request.BodyText, request.AnswerHeader("X-Mood")));
        // A status of 404 counts as an error, though status, body and headers can still be read.
        Assert.NotNull(request.Error);
        Assert.Contains("X-First: 1", server.Heard);
        Assert.Contains("Content-Type: text/plain; charset=UTF-8", server.Heard);
    }

    [Fact]
    public void SilenceAndNonsenseEndAsErrors()
    {
        using var silent = new TinyServer(null);
        // Three ways to fail: a server that never answers, which the time limit ends, a port where
        // nothing should be listening, and a text that is no address.
        foreach (string url in new[] { silent.Url, "http://127.0.0.1:1/", "nonsense" })
        {
            using var request = new Quorel.Engine.WebRequest("GET", url) { TimeLimit = 0.2 };
            request.Send();
            WebActivity.AwaitAll();
            Frames();
            Assert.True(request.IsDone, url);
            Assert.NotNull(request.Error);
        }
    }

    public override void Dispose()
    {
        Directory.Delete(folder, recursive: true);
        base.Dispose();
    }

    /// <summary>Answers one request with a given text, or with silence.</summary>
    private sealed class TinyServer : IDisposable
    {
        /// <summary>
        /// Port 0 lets the system pick a free one, so tests don't compete for a fixed number. Url
        /// can name it only after Start.
        /// </summary>
        private readonly TcpListener listener = new(IPAddress.Loopback, 0);

        public TinyServer(string? answer)
        {
            listener.Start();
            // Not awaited: the constructor returns while the server waits for its client in the
            // background.
            _ = Serve(answer);
        }

        public string Url => $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/";

        public string Heard { get; private set; } = "";

        public void Dispose() => listener.Dispose();

        private async Task Serve(string? answer)
        {
            var client = await listener.AcceptTcpClientAsync();
            byte[] buffer = new byte[4096];
            while (!Heard.EndsWith("hello")) Heard += Encoding.UTF8.GetString(buffer, 0, await client.GetStream().ReadAsync(buffer));
            if (answer is null) return;
            await client.GetStream().WriteAsync(Encoding.UTF8.GetBytes(answer));
            client.Close();
        }
    }
}
