/*
 * Talks to the Sheets REST API with plain HTTP requests and JSON bodies. All requests go through
 * Send, which gets a signed-in client, sends and parses the response. A request that fails there
 * is logged and becomes null, which GetValues hands on as null and UpdateSheet as false. Titles
 * are remembered per spreadsheet as long as the object lives.
 */
using System.Text;
using Newtonsoft.Json.Linq;

namespace Grimhold.ConfigTool;

/// <summary>Lists, reads and writes the sheets of online spreadsheets. A failure is logged and returned.</summary>
public sealed class GoogleSheetUtil(GoogleAccount account)
{
    private const string Scope = "https://www.googleapis.com/auth/spreadsheets";
    private const string Address = "https://sheets.googleapis.com/v4/spreadsheets/";

    private readonly Dictionary<string, string[]> _spreadSheetCache = [];

    /// <summary>
    /// Null means that no fetch for this spreadsheet has succeeded yet, since a failed one stores
    /// nothing.
    /// </summary>
    public async Task<string[]?> GetSheetTitles(string spreadSheetId, bool forceFetch = false)
    {
        if (forceFetch || !_spreadSheetCache.ContainsKey(spreadSheetId)) await FetchSpreadSheetInfo(spreadSheetId);
        return _spreadSheetCache.GetValueOrDefault(spreadSheetId);
    }

    /// <summary>The texts that the sheet shows, without empty cells and rows at the ends.</summary>
    public async Task<List<List<string>>?> GetValues(string spreadSheetId, string sheetTitle)
    {
        var path = $"{RangeOf(spreadSheetId, sheetTitle)}?valueRenderOption=FORMATTED_VALUE";
        // An empty range comes back without a values member and gives an empty list, so that null
        // is left to mean a failed request.
        return await Send(HttpMethod.Get, path, null, $"Error reading sheet {sheetTitle}.") is { } range
            ? range["values"]?.ToObject<List<List<string>>>() ?? []
            : null;
    }

    /// <summary>Writes from the first cell on, as if a person typed the rows.</summary>
    public async Task<bool> UpdateSheet(string spreadSheetId, string sheetTitle, List<List<string>> rows)
    {
        var path = $"{RangeOf(spreadSheetId, sheetTitle)}?valueInputOption=USER_ENTERED";
        var body = new JObject { ["values"] = JArray.FromObject(rows) };
        return await Send(HttpMethod.Put, path, body, $"Error writing sheet {sheetTitle}.") is not null;
    }

    /// <summary>
    /// A1 notation wants the title in quotes with its apostrophes doubled: Bob's becomes
    /// 'Bob''s'!A1:ZZ, then escaped for the URL. The range bounds the columns, not the rows.
    /// </summary>
    private static string RangeOf(string spreadSheetId, string sheetTitle) =>
        $"{Uri.EscapeDataString(spreadSheetId)}/values/"
        + Uri.EscapeDataString($"'{sheetTitle.Replace("'", "''")}'!A1:ZZ");

    private async Task FetchSpreadSheetInfo(string spreadSheetId)
    {
        var path = $"{Uri.EscapeDataString(spreadSheetId)}?fields=sheets.properties";
        if (await Send(HttpMethod.Get, path, null, "Error fetching sheet info.") is { } info)
            _spreadSheetCache[spreadSheetId] = [.. info.SelectTokens("sheets[*].properties.title").Select(t => $"{t}")];
    }

    private async Task<JObject?> Send(HttpMethod method, string path, JObject? body, string complaint)
    {
        using var client = account.CreateClient(Scope);
        using var request = new HttpRequestMessage(method, Address + path);
        if (body is not null) request.Content = new StringContent(body.ToString(), Encoding.UTF8, "application/json");
        try
        {
            using var response = await client.SendAsync(request);
            // An error status throws here, as does a body that is no JSON object, and both end in
            // the catch below.
            return JObject.Parse(await response.EnsureSuccessStatusCode().Content.ReadAsStringAsync());
        }
        catch (Exception error)
        {
            Log.Error($"{complaint} {error.Message}");
            return null;
        }
    }
}
