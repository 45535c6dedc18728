/*
 * Answers the HTTP requests of the Google client library from memory, so that commands run without
 * a network. The factory hands out a Handler, which reads and unpacks the request body and passes
 * it to Respond; that picks the reply by the path, not the host, and keeps what was written in
 * Sheets, Files and Upload. An upload takes two requests: the first stores the description in
 * Upload, and the second stores the body in Files under the name given there.
 */
using System.Globalization;
using System.Net;
using System.Security.Cryptography;
using Google.Apis.Http;
using Newtonsoft.Json.Linq;

namespace Grimhold.Tests;

/// <summary>One spreadsheet named "book" and one bucket, behind the addresses of the real services.</summary>
internal sealed class FakeCloud : HttpClientFactory
{
    public Dictionary<string, JToken> Sheets { get; } = [];

    public SortedDictionary<string, string> Files { get; } = [];

    /// <summary>The description that came with the last upload.</summary>
    public JObject Upload { get; private set; } = [];

    public static string NewKey()
    {
        // The token request is answered without a look at its signature, so a fresh key will do;
        // the client only has to be able to load it and sign with it.
        using var rsa = RSA.Create();
        return new JObject
        {
            ["type"] = "service_account",
            ["client_email"] = "tables@example.com",
            ["private_key"] = rsa.ExportPkcs8PrivateKeyPem(),
        }.ToString();
    }

    protected override HttpMessageHandler CreateHandler(CreateHttpClientArgs args) => new Handler(this);

    private static HttpResponseMessage Json(object body, HttpStatusCode status = HttpStatusCode.OK) =>
        new(status) { Content = new StringContent(JToken.FromObject(body).ToString()) };

    /// <summary>What a cell shows after a person has typed this into it.</summary>
    private static string Type(JToken cell) => $"{cell}" switch
    {
        ['\'', .. var text] => text,
        var text when double.TryParse(text, CultureInfo.InvariantCulture, out var number) =>
            number.ToString(CultureInfo.InvariantCulture),
        var text => text,
    };

    private HttpResponseMessage Respond(HttpRequestMessage request, string body)
    {
        var (path, query) = (request.RequestUri!.AbsolutePath, request.RequestUri.Query);
        // Both come before the check for a token: the first hands it out, and the second is where
        // the upload reply sends the client, accepted without the header.
        if (path.EndsWith("/token")) return Json(new { access_token = "token", expires_in = 3600 });
        if (path == "/session")
        {
            Files[$"{Upload["name"]}"] = body;
            return Json(Upload);
        }

        if (request.Headers.Authorization is null) return Json(new { }, HttpStatusCode.Unauthorized);
        // Names are unescaped only after the split, so prod%2Fa.json stays one segment and then
        // reads prod/a.json.
        switch (Array.ConvertAll(path.Split('/')[1..], Uri.UnescapeDataString))
        {
            case [_, "spreadsheets", "book"]:
                return Json(new { sheets = Sheets.Keys.Select(title => new { properties = new { title } }) });
            case [_, "spreadsheets", "book", "values", var range]:
                var sheet = range.Split('\'')[1];
                if (request.Method == HttpMethod.Put)
                {
                    var rows = JObject.Parse(body)["values"]!;
                    // A write replaces the whole sheet, and each cell is stored as the text that
                    // Type makes of it: 1.50 becomes 1.5, while '1.50 becomes 1.50.
                    Sheets[sheet] = new JArray(rows.Select(row => new JArray(row.Select(Type))));
                }

                return Json(new { values = Sheets[sheet] });
            case ["upload", ..]:
                Upload = JObject.Parse(body);
                return new() { Headers = { Location = new Uri("https://storage.example.com/session") } };
            case [.., "o"]:
                // One name goes on the first page and the others on the second. The first page
                // announces a second even if that one is empty.
                var isSecondPage = query.Contains("pageToken");
                var names = isSecondPage ? Files.Keys.Skip(1) : Files.Keys.Take(1);
                var items = names.Select(name => new { name });
                return Json(new { items, nextPageToken = isSecondPage ? null : "2" });
            // A name that is not in Files fails the condition and ends in the 404 below.
            case [.., "o", var file] when Files.TryGetValue(file, out var content):
                return query.Contains("alt=media") ? new() { Content = new StringContent(content) } : Json(new { });
            default:
                return Json(new { error = new { code = 404, message = "Not found" } }, HttpStatusCode.NotFound);
        }
    }

    private sealed class Handler(FakeCloud cloud) : HttpMessageHandler
    {
        protected override async Task<HttpResponseMessage> SendAsync(
            HttpRequestMessage request, CancellationToken token)
        {
            var bytes = await (request.Content ?? new StringContent("")).ReadAsStreamAsync(token);
            if (request.Content?.Headers.ContentEncoding.Contains("gzip") == true)
                bytes = new System.IO.Compression.GZipStream(bytes, System.IO.Compression.CompressionMode.Decompress);
            return cloud.Respond(request, await new StreamReader(bytes).ReadToEndAsync(token));
        }
    }
}
