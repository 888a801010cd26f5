using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;

namespace Quorel.Services;

/// <summary>
/// Gives out the pages that players read inside the game: rules, answers, news. They lie in the content below "pages", a folder a
/// language, as plain text; {name} in a page stands for what the request's query says.
/// </summary>
public sealed class PageServer
{
    public void Join(IApplicationBuilder application)
    {
        application.Map("/pages", static branch => branch.Run(static context => Answer(context, "jp")));
        application.Map("/en/pages", static branch => branch.Run(static context => Answer(context, "en")));
    }

    private static async Task Answer(HttpContext context, string language)
    {
        var (request, response) = (context.Request, context.Response);
        if (request.Method != HttpMethods.Get || ContentTexts.Find($"pages/{language}{request.Path}") is not { } page)
        {
            response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }
        foreach (var (name, value) in request.Query) page = page.Replace($"{{{name}}}", value.ToString());
        response.ContentType = "text/plain; charset=utf-8";
        response.Headers.XContentTypeOptions = "nosniff";
        await response.WriteAsync(page, context.RequestAborted);
    }
}
