using System.Net.Http.Headers;

namespace Quorel.Engine;

/// <summary>
/// One HTTP request. It is sent once, runs beside the game and is done in a later frame than the one that sent it, also
/// when it fails. Disposing it abandons it: no late answer arrives.
/// </summary>
public sealed class WebRequest(string method, string url) : IAwaited, IDisposable
{
    // A proxy can't reach this machine's loopback address, and must not read what is meant for it.
    private static readonly HttpClient local = Client(usesProxy: false), abroad = Client(usesProxy: true);

    private readonly List<KeyValuePair<string, string>> headers = [];
    private readonly CancellationTokenSource abandoned = new();
    private HttpResponseHeaders? answerHeaders;
    private byte[] body = [];
    private long received, expected;
    private int sentIn = -1;
    private volatile bool hasEnded;

    public string Url { get; } = url;

    /// <summary>Seconds of real time after which the request fails; the game's own limits may be shorter.</summary>
    public double TimeLimit { get; init; } = 60;

    /// <summary>True from the first frame after the sending one in which the answer, or the failure, is there.</summary>
    public bool IsDone => hasEnded && Clock.Frame != sentIn;

    /// <summary>The answer's status, 0 without an answer.</summary>
    public int Status { get; private set; }

    /// <summary>What went wrong, in a developer's words; none for a status below 400.</summary>
    public string? Error { get; private set; }

    /// <summary>The part of the answer that has arrived, 0 to 1.</summary>
    public float Progress => IsDone ? 1 : expected > 0 ? Math.Min(1, (float)Interlocked.Read(ref received) / expected) : 0;

    public byte[] Body => IsDone ? body : [];

    public string BodyText => System.Text.Encoding.UTF8.GetString(Body);

    /// <summary>Sets a header, in the order of the calls; a second value replaces the first.</summary>
    public void SetHeader(string name, string value)
    {
        headers.RemoveAll(h => h.Key.Equals(name, StringComparison.OrdinalIgnoreCase));
        headers.Add(new(name, value));
    }

    /// <summary>A header of the answer; none when it isn't there.</summary>
    public string? AnswerHeader(string name) =>
        IsDone && answerHeaders is not null && answerHeaders.TryGetValues(name, out var values) ? string.Join(",", values) : null;

    /// <summary>Sends the request; the answer is fetched beside the game.</summary>
    public WebRequest Send(byte[]? content = null)
    {
        if (sentIn >= 0) throw new InvalidOperationException($"{method} {Url} was sent before.");
        sentIn = Clock.Frame;
        WebActivity.Begin();
        _ = Task.Run(() => Run(content));
        return this;
    }

    public void Dispose() => abandoned.Cancel();

    private static HttpClient Client(bool usesProxy) =>
        new(new SocketsHttpHandler { UseCookies = false, AllowAutoRedirect = false, UseProxy = usesProxy })
        {
            Timeout = Timeout.InfiniteTimeSpan,
        };

    private async Task Run(byte[]? content)
    {
        try
        {
            using var limit = CancellationTokenSource.CreateLinkedTokenSource(abandoned.Token);
            limit.CancelAfter(TimeSpan.FromSeconds(TimeLimit));
            using var message = Message(content);
            var client = message.RequestUri is { IsAbsoluteUri: true, IsLoopback: true } ? local : abroad;
            using var answer = await client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, limit.Token);
            expected = answer.Content.Headers.ContentLength ?? 0;
            body = await Read(await answer.Content.ReadAsStreamAsync(limit.Token), limit.Token);
            answerHeaders = answer.Headers;
            Status = (int)answer.StatusCode;
            if (Status >= 400) Error = $"{Status} {answer.ReasonPhrase}";
        }
        catch (OperationCanceledException)
        {
            Error = abandoned.IsCancellationRequested ? "abandoned" : $"no answer within {TimeLimit} s";
        }
        catch (Exception fault) when (fault is HttpRequestException or IOException or UriFormatException
            or InvalidOperationException or FormatException or NotSupportedException)
        {
            Error = fault.Message;
        }
        finally
        {
            hasEnded = !abandoned.IsCancellationRequested;
            WebActivity.End();
        }
    }

    private HttpRequestMessage Message(byte[]? content)
    {
        var message = new HttpRequestMessage(new HttpMethod(method), Url);
        if (content is not null) message.Content = new ByteArrayContent(content);
        foreach (var (name, value) in headers)
        {
            if (!message.Headers.TryAddWithoutValidation(name, value)) message.Content?.Headers.TryAddWithoutValidation(name, value);
        }
        return message;
    }

    private async Task<byte[]> Read(Stream stream, CancellationToken stop)
    {
        using var whole = new MemoryStream();
        byte[] part = new byte[16 * 1024];
        for (int count; (count = await stream.ReadAsync(part, stop)) > 0; Interlocked.Add(ref received, count))
        {
            whole.Write(part, 0, count);
        }
        return whole.ToArray();
    }
}
