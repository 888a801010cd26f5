using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;

namespace Quorel.Services;

/// <summary>
/// Gives out the packages that lie in the content, and their list, to whoever knows the password. Content that isn't packed
/// has none, and its list is empty.
/// </summary>
/// <param name="content">The folder of built content; asked for when the first request comes.</param>
public sealed class PackageServer(Func<string> content)
{
    private readonly Lazy<Shelf> shelf = new(() => new Shelf(new ContentFolder(content())));

    /// <summary>Answers everything below /packages: the kind of device, the language, the name of the file.</summary>
    public void Join(IApplicationBuilder application) => application.Map("/packages", branch => branch.Run(Answer));

    private async Task Answer(HttpContext context)
    {
        var (request, response) = (context.Request, context.Response);
        string[] parts = request.Path.Value!.Split('/', 4);
        if (!shelf.Value.Admits(request.Headers.Authorization.ToString()))
        {
            response.StatusCode = StatusCodes.Status401Unauthorized;
            response.Headers.WWWAuthenticate = "Basic";
        }
        else if (request.Method != HttpMethods.Get || parts.Length < 4 || shelf.Value.Find(parts[3]) is not { } file)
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

    private sealed class Shelf(ContentFolder content)
    {
        private readonly PkSettings settings = RecordJson.Read<PkSettings>(content.Read(AssetKind.Text, PkSettings.PATH));

        public bool Admits(string authorization) => CryptographicOperations.FixedTimeEquals(
            Encoding.UTF8.GetBytes(authorization), Encoding.UTF8.GetBytes(BundleAuthFilter.Write(settings.user, settings.password)));

        /// <summary>A package, or their list. Names are keys of the content's index, so none leads out of it.</summary>
        public byte[]? Find(string name)
        {
            string path = PkRuntimeSystem.SERVED_FOLDER + name;
            if (!content.Has(AssetKind.Text, path) && name == PkBundleInfoList.FILE)
                path = PkRuntimeSystem.GetShippedListPath(PkPlatform.Desktop);
            return content.Has(AssetKind.Text, path) ? content.Read(AssetKind.Text, path) : null;
        }
    }
}
