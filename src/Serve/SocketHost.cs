/*
 * Runs a Kestrel web server that hands each request, whatever its path, to the game server. Run
 * sets up the socket and waits for shutdown; Handle writes what Answer returns, and Answer
 * translates the request. The game server belongs to the caller, who may dispose of it only after
 * Run has ended.
 */
using Grimhold.GameServer;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Hosting;

namespace Grimhold.Serve;

/// <summary>Carries requests from ASP.NET Core's web server to the game server, and its responses back.</summary>
internal sealed class SocketHost(Server server)
{
    /// <summary>Ends when the process is told to.</summary>
    public async Task Run(ServeOptions options)
    {
        // The empty builder loads no configuration sources, so the socket is determined by the
        // options alone.
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrel(web =>
        {
            web.AddServerHeader = false;
            // Kestrel enforces this while the body is read, which is where Answer catches the
            // exception.
            web.Limits.MaxRequestBodySize = Server.LargestBody;
            web.Listen(options.Address, options.Port, socket =>
            {
                if (options.Certificate is { } file)
                    socket.UseHttps(file, Environment.GetEnvironmentVariable("GRIMHOLD_CERTIFICATE_PASSWORD"));
            });
        });

        await using var application = builder.Build();
        application.Run(Handle);
        await application.StartAsync();
        // Only after the start do the URLs show the real port, which matters for --port 0. Single
        // holds because there is one Listen call.
        Console.WriteLine($"Listening on {application.Urls.Single()}");
        await application.WaitForShutdownAsync();
    }

    private async Task Handle(HttpContext context)
    {
        var response = await Answer(context.Request);
        // Status and content type come before the body, because the headers are sent with the
        // first write and cannot change afterwards.
        context.Response.StatusCode = response.Status;
        context.Response.ContentType = "application/json";
        await context.Response.WriteAsync(response.Body);
    }

    private async Task<Response> Answer(HttpRequest http)
    {
        string body;
        try
        {
            // Only the reading is inside the try, so an exception from the game server is not
            // mistaken for a bad body.
            using var reader = new StreamReader(http.Body);
            body = await reader.ReadToEndAsync();
        }
        catch (BadHttpRequestException error)
        {
            // A body over the limit gets its own refusal; other faults in reading, such as a
            // malformed chunk, count as invalid.
            var isTooLarge = error.StatusCode == StatusCodes.Status413PayloadTooLarge;
            return (isTooLarge ? Refusal.TooLarge() : Refusal.Invalid("The body cannot be read.")).ToResponse();
        }

        // The query string keeps its leading question mark, and is empty if there is no query.
        return await server.Answer(
            new Request(http.Method, http.Path, $"{http.QueryString}", http.Headers.Authorization, body));
    }
}
