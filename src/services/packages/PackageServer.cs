using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;

namespace Quorel.Services;

/// <summary>
/// Gives out the packages that lie in the content, and their list, to whoever knows the password.
/// </summary>
/// <param name="content">The folder of built content; without one, what this program plays.</param>
public sealed class PackageServer(string? content = null)
{
    /// <summary>Answers everything below /packages: the kind of device, the language, the name of the file.</summary>
    public void Join(IApplicationBuilder application) => application.Map("/packages", branch => branch.Run(Answer));

    /// <summary>By the rules by which the program itself finds it.</summary>
    private static string FindContent()
    {
        string[] words = Environment.GetCommandLineArgs();
        int option = Array.LastIndexOf(words, "--content");
        if (option >= 0 && option + 1 < words.Length) return words[option + 1];
        string beside = Path.Combine(Platform.ApplicationFolder, "content");
        return Directory.Exists(beside) ? beside : ".content";
    }

    private async Task Answer(HttpContext context)
    {
        var (request, response) = (context.Request, context.Response);
        string[] parts = request.Path.Value!.Split('/', 4);
        // Read for each request, so that newly packed content is given out at once.
        var folder = new ContentFolder(content ?? FindContent());
        if (!Admits(folder, request.Headers.Authorization.ToString()))
        {
            response.StatusCode = StatusCodes.Status401Unauthorized;
            response.Headers.WWWAuthenticate = "Basic";
        }
        else if (request.Method != HttpMethods.Get || parts.Length < 4 || Find(folder, parts[3]) is not { } file)
        {
            response.StatusCode = StatusCodes.Status404NotFound;
        }
        else
        {
            response.ContentType = "application/octet-stream";
            response.ContentLength = file.Length;
            await response.Body.WriteAsync(file, context.RequestAborted);
        }
    }

    private static bool Admits(ContentFolder folder, string authorization)
    {
        var settings = RecordJson.Read<PkSettings>(folder.Read(AssetKind.Text, PkSettings.PATH));
        return CryptographicOperations.FixedTimeEquals(
            Encoding.UTF8.GetBytes(authorization), Encoding.UTF8.GetBytes(BundleAuthFilter.Write(settings.user, settings.password)));
    }

    /// <summary>A package, or their list. Names are keys of the content's index, so none leads out of it.</summary>
    private static byte[]? Find(ContentFolder folder, string name) =>
        folder.Has(AssetKind.Text, PkSystem.SERVED_FOLDER + name)
            ? folder.Read(AssetKind.Text, PkSystem.SERVED_FOLDER + name) : null;
}
