/*
 * Loads a text page from the server and shows it in a panel. Load starts the Fetch routine, which
 * waits for the server's address, requests the page in the player's language and passes the answer
 * through Format; a failure ends in the network error text.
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

    public void Load(string address)
    {
        // Ends an earlier fetch, whose late answer could otherwise replace the page asked for now.
        StopRoutines();
        mPanel.Value = "";
        StartRoutine(Fetch(address));
    }

    private static string Format(string page)
    {
        var text = new StringBuilder(page.Length + 64);
        foreach (string line in page.ReplaceLineEndings("\n").TrimEnd().Split('\n'))
        {
            // The break goes in front of a line, and only once there is text, so empty lines at
            // the top of a page vanish.
            if (text.Length > 0) text.Append('\n');
            text.Append(line switch
            {
                ['#', ' ', .. var heading] => $"<size=24><color=deep-leaf>{heading}</color></size>",
                ['-', ' ', .. var point] => "・" + point,
                _ => line,
            });
        }
        return text.ToString();
    }

    private IEnumerator Fetch(string address)
    {
        // The server may still be starting.
        var server = ServerAddress.Current;
        while (server is { IsCompleted: false }) yield return null;
        // Without a server, or after a failed start, the request is skipped and the error text
        // below is shown.
        if (server is { IsCompletedSuccessfully: true })
        {
            bool isEnglish = GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.EN;
            using var request = new WebRequest("GET", (isEnglish ? server.Result.English : server.Result.Japanese) + address).Send();
            yield return request;
            if (request.Error is null)
            {
                mPanel.Value = Format(request.BodyText);
                yield break;
            }
            SystemLog.OutputLogError($"{address}: {request.Error}");
        }
        mPanel.Value = UIManager.GetCodeText(DefineText.TEXT_CALL_DEFINITION.TEXT_NETWORK_ERROR);
    }
}
