/*
 * Load starts a routine that waits for the server's address, requests the page and puts its
 * formatted text on the panel. The address is remembered only after success, so a failed page is
 * fetched again by the next Load, while one already shown is not.
 */
using System.Collections;
using System.Text;

namespace Quorel;

/// <summary>
/// Shows a page of the game's own server: plain text in which "# " begins a heading and "- " a point. It scrolls.
/// </summary>
public sealed class UIPageController : UIWindowController
{
    [Child("/")] private readonly TextPanel mPanel = null!;
    private string shown = "";

    /// <summary>The server's address for the language of the game.</summary>
    private static async Task<string> FindServer(Task<ServerAddress> server)
    {
        var address = await server.ConfigureAwait(false);
        return GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.EN ? address.English : address.Japanese;
    }

    public void Load(string address)
    {
        if (shown == address) return;
        // Ends an earlier fetch, whose late answer would otherwise replace the newer page.
        StopRoutines();
        mPanel.Value = "";
        shown = "";
        StartRoutine(Fetch(address));
    }

    private IEnumerator Fetch(string address)
    {
        if (ServerAddress.Current is { } server)
        {
            // The routine looks at the task once a step instead of blocking; Result is read only
            // after success, as it would throw otherwise.
            var found = FindServer(server);
            while (!found.IsCompleted) yield return null;
            if (found.IsCompletedSuccessfully)
            {
                using var request = new WebRequest("GET", found.Result + address).Send();
                yield return request;
                if (request.Error is null)
                {
                    mPanel.Value = Format(request.BodyText);
                    shown = address;
                    yield break;
                }
                SystemLog.OutputLogError($"{address}: {request.Error}");
            }
        }
        // Reached without a server, without its address or after a failed request.
        mPanel.Value = UIManager.GetCodeText(DefineText.TEXT_CALL_DEFINITION.TEXT_NETWORK_ERROR);
    }

    private static string Format(string page)
    {
        var text = new StringBuilder(page.Length + 64);
        foreach (string line in page.ReplaceLineEndings("\n").TrimEnd().Split('\n'))
        {
            // Nothing is written yet at leading empty lines, so they vanish; later ones stay.
            if (text.Length > 0) text.Append('\n');
            // The space counts: "- One" becomes "・One", but "-One" stays as it is.
            text.Append(line switch
            {
                ['#', ' ', .. var heading] => $"<size=24><color=deep-leaf>{heading}</color></size>",
                ['-', ' ', .. var point] => "・" + point,
                _ => line,
            });
        }
        return text.ToString();
    }
}
