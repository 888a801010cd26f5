using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Quorel;

/// <summary>How a command ended.</summary>
internal enum ServerOutcome
{
    SUCCESS,

    /// <summary>The server refused.</summary>
    ERROR,

    /// <summary>There was no answer, or none that makes sense.</summary>
    UNINTENDED,

    TIMEOUT,
    MAINTENANCE,
}

/// <summary>
/// One command on its way to the server and back. Where the account's token is missing or has expired, a new one is fetched
/// first and the very same command goes out with it. No token, command or answer ever goes into a log.
/// </summary>
/// <param name="id">The request's number. Under a number that it knows the server repeats its answer, not the deed.</param>
internal sealed class ServerExchange<TResult>(ServerAPI<TResult> command, string id) where TResult : class, new()
{
    /// <summary>Seconds of game time after which an answer is no longer awaited.</summary>
    private const float TIME_LIMIT = 15;

    private static UserInfo User => UserInfoManager.Instance;

    public ServerOutcome Outcome { get; private set; }

    /// <summary>Only after a success.</summary>
    public TResult? Result { get; private set; }

    /// <summary>Only after an error.</summary>
    public TessilProtocolV1ResponseError? Error { get; private set; }

    /// <summary>Only during maintenance.</summary>
    public TessilProtocolV1ResponseMaintenance? Maintenance { get; private set; }

    /// <summary>What was unintended, in a developer's words.</summary>
    public string Fault { get; private set; } = "";

    /// <summary>Runs when a new token was fetched, before the command goes out with it.</summary>
    public Action? Reauthenticated { get; init; }

    private bool IsExpired => Error?.code == ProtocolErrors.ErrorCode.EXPIRED_AUTH_TOKEN;

    /// <summary>Makes a request's number.</summary>
    public static string CreateId()
    {
        const string signs = "0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ";
        return string.Create(12, 0, static (text, _) =>
        {
            (Clock.Frame & 0xFFFF).TryFormat(text, out int length, "x4", CultureInfo.InvariantCulture);
            for (int i = length; i < text.Length; i++) text[i] = signs[Dice.Range(0, signs.Length)];
        });
    }

    /// <summary>Runs once a frame until the outcome is there, never in the frame of the first step.</summary>
    public IEnumerable<object?> Run()
    {
        byte[] body = Encoding.UTF8.GetBytes(
            $$"""{"ver":"1.0","cmd":"{{command.Cmd}}","id":"{{id}}","param":{{RecordJson.Write(command)}}}""");
        bool isRenewed = false;
        do
        {
            if (command.NeedsToken && string.IsNullOrEmpty(User.auth_token))
            {
                isRenewed = true;
                SystemLog.OutputLogMessage("auth_token is empty");
                foreach (object? pause in Authenticate()) yield return pause;
                if (Outcome != ServerOutcome.SUCCESS) yield break;
            }
            foreach (object? pause in Post(body)) yield return pause;
        }
        while (IsExpired && command.NeedsToken && !isRenewed);
    }

    private IEnumerable<object?> Authenticate()
    {
        var auth = new ServerAPIAuth { client_token = User.client_token ?? "", user_token = User.user_token ?? "" };
        var exchange = new ServerExchange<TessilProtocolV1AuthResult>(auth, CreateId());
        foreach (object? pause in exchange.Run()) yield return pause;
        (Outcome, Error, Maintenance, Fault) = (exchange.Outcome, exchange.Error, exchange.Maintenance, exchange.Fault);
        if (Outcome == ServerOutcome.ERROR) SystemLog.OutputLogMessage("認証エラー");
        if (exchange.Result is not { } result) yield break;
        User.user_id = result.user_id;
        User.auth_token = result.auth_token;
        User.expire_auth_token = result.expire_auth_token;
        Reauthenticated?.Invoke();
    }

    private IEnumerable<object?> Post(byte[] body)
    {
        Error = null;
        while (ServerAddress.Current is { IsCompleted: false }) yield return null;
        if (ServerAddress.Current is not { IsCompletedSuccessfully: true, Result.Commands: { } address })
        {
            yield return null;
            Fail(ServerAddress.Current?.Exception?.InnerException?.Message ?? "there is no game server at an https address");
            yield break;
        }
        string? token = command.NeedsToken ? User.auth_token : null;
        using var request = new WebRequest("POST", address.AbsoluteUri);
        request.SetHeader("Content-Type", "text/plain; charset=UTF-8");
        request.SetHeader("X-Tessil-Client-Version", UserInfoManager.app_version);
        if (token is not null) request.SetHeader("X-Tessil-User-Auth-Token", token);
        request.SetHeader("X-Tessil-Client-OSType", ClientOSType.ToString("d"));
        ServerDebug.Tell(request);
        request.Send(body);
        float start = Clock.Time;
        while (!request.IsDone)
        {
            if (Clock.Time - start >= TIME_LIMIT)
            {
                Outcome = ServerOutcome.TIMEOUT;
                yield break;
            }
            yield return null;
        }
        Read(request);
        // Another command may have fetched a new token meanwhile.
        if (IsExpired && User.auth_token == token) User.auth_token = null;
    }

    private static ProtocolCommon.ClientOSType ClientOSType =>
        OperatingSystem.IsAndroid() ? ProtocolCommon.ClientOSType.Android
        : OperatingSystem.IsIOS() ? ProtocolCommon.ClientOSType.iOS
        : ProtocolCommon.ClientOSType.unknown;

    /// <summary>Anybody may have answered in the server's place: only what is an answer to this very request counts.</summary>
    private void Read(WebRequest request)
    {
        if (request.Error is not null || request.Status is < 200 or > 299)
        {
            Fail(request.Error ?? $"status {request.Status}");
            return;
        }
        ServerInfoManager.Instance.Read(request);
        try
        {
            Judge(RecordJson.Read<TessilProtocolV1Response<TResult>>(request.Body));
        }
        catch (Exception fault) when (fault is JsonException or FormatException or InvalidOperationException)
        {
            Fail(fault.Message);
        }
    }

    private void Judge(TessilProtocolV1Response<TResult> answer)
    {
        if (answer.id != id || answer.cmd != command.Cmd)
        {
            Fail("an answer to something else");
        }
        else if (answer.mainte is { is_maintenance_mode: true })
        {
            Outcome = ServerOutcome.MAINTENANCE;
            Maintenance = answer.mainte;
        }
        else if (answer.error is { is_error: true })
        {
            Outcome = ServerOutcome.ERROR;
            Error = answer.error;
        }
        else if (answer.result is null || !command.IsWhole(answer.result))
        {
            Fail("an answer without a result");
        }
        else if (command.RefusalIn(answer.result) is { } code)
        {
            Outcome = ServerOutcome.ERROR;
            Error = new() { is_error = true, code = code, name = code.ToString() };
        }
        else
        {
            Outcome = ServerOutcome.SUCCESS;
            Result = answer.result;
        }
    }

    private void Fail(string fault)
    {
        Outcome = ServerOutcome.UNINTENDED;
        Fault = fault;
    }
}
