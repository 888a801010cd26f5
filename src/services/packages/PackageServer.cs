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

    private async Task Answer(HttpContext context)
    {
        var (request, response) = (context.Request, context.Response);
        string[] parts = request.Path.Value!.Split('/', 4);
        if (!Admits(request.Headers.Authorization.ToString()))
        {
            response.StatusCode = StatusCodes.Status401Unauthorized;
            response.Headers.WWWAuthenticate = "Basic";
        }
        else if (request.Method != HttpMethods.Get || parts.Length < 4 || Read(PkSystem.SERVED_FOLDER + parts[3]) is not { } file)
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

    private bool Admits(string authorization)
    {
        var settings = RecordJson.Read<PkSettings>(Read(PkSettings.PATH));
        return CryptographicOperations.FixedTimeEquals(
            Encoding.UTF8.GetBytes(authorization), Encoding.UTF8.GetBytes(BundleAuthFilter.Write(settings.user, settings.password)));
    }

    /// <summary>Looked up for each request, so that newly packed content is given out at once.</summary>
    private byte[]? Read(string path) => ContentTexts.Read(path, content is null ? Assets.Folders : [content]);
}
