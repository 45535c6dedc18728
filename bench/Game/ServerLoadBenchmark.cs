/*
 * Fills a folder with accounts through a server inside this process, then serves that folder from
 * a separate one. A sample of clients saves in parallel until that process is killed, and a second
 * process on the same folder is asked for what they had saved. Each client keeps its own count of
 * acknowledged saves and its own times, which are read only after its saving has ended. The
 * figures are the latency, the throughput and the number of clients whose last save is missing or
 * mixed.
 */
using System.Diagnostics;
using Grimhold.GameServer;
using Grimhold.Protocol;
using Grimhold.Tests;
using NakamaHttp;

namespace Grimhold.Bench;

/// <summary>
/// <c>./serve</c> with many accounts, on this machine's loopback address. Its clients save without a pause until the
/// server is killed under them; then a second one is asked for the last save that each had acknowledged.
/// </summary>
public sealed class ServerLoadBenchmark : IBenchmark
{
    private const string Key = "bench";
    private const int Accounts = 10_000;
    private const int Clients = 64;
    private const int MostSavesOfOne = 10_000;

    /// <summary>A timed save in the middle of the game: six changed documents of 2 KB.</summary>
    private const int Documents = 6;

    /// <summary>
    /// An entry has 21 characters, so a hundred make 2100, about 2 KB. The trailing comma lets
    /// DocumentOf append one more property.
    /// </summary>
    private static readonly string Padding = string.Concat(Enumerable.Repeat("\"Room_1_isOpen\":true,", 100));
    private static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(3), Duration = TimeSpan.FromSeconds(10);

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        using var folder = new ScratchFolder();
        // Spreads the clients over the accounts: 10,000 / 64 is 156, so every 156th is taken. That
        // matches 65 accounts, 0 to 9984, and Take drops the last.
        var clients = CreateAccounts(folder.Path).Where((_, index) => index % (Accounts / Clients) == 0).Take(Clients)
            .ToList();
        using var http = new HttpClient { Timeout = TimeSpan.FromSeconds(10) };
        using (var server = new ServeProcess(folder.Path, "--server-key", Key))
        {
            var clock = Stopwatch.StartNew();
            var saving = Task.WhenAll(clients.Select(client => client.SaveUntilRefused(http, server.Address, clock)));
            Thread.Sleep(WarmUp + Duration);
            // The clients must still be saving here, or the kill would interrupt nothing. They
            // stop early after 10,000 saves, after 26 seconds or on an error.
            if (saving.IsCompleted) throw new InvalidOperationException("The load ended before the kill.");

            server.Kill();
            // Waits until every client has noticed the kill, so that counts and times no longer
            // change. An error that a client did not expect is thrown here.
            saving.Wait();
        }

        using var restarted = new ServeProcess(folder.Path, "--server-key", Key);
        var lost = clients.Count(client => !client.FindsLastSave(http, restarted.Address).Result);
        // Saves begun during the three seconds of warm-up are missing from this list, which is why
        // the throughput below divides by the ten seconds of Duration alone.
        var times = clients.SelectMany(client => client.Milliseconds).Order().ToList();
        return
        [
            new($"./serve, {Accounts} accounts, {Clients} clients saving at once: 99th percentile",
                times[times.Count * 99 / 100], "ms", 100),
            new("  saves acknowledged in a second", times.Count / Duration.TotalSeconds, "", Clients * 10)
            {
                AtLeast = true,
            },
            new("  clients whose last acknowledged save a kill has lost or torn", lost, "", 0),
        ];
    }

    private static List<Client> CreateAccounts(string folder)
    {
        // Not waiting for the disk speeds up the 10,000 accounts. This server is disposed on
        // return, before another process opens the folder, and the list is complete by then.
        var settings = new ServerSettings { Folder = folder, ServerKey = Key, WaitsForDisk = false };
        using var server = new Server(settings, TimeProvider.System);
        return [.. Enumerable.Range(0, Accounts).Select(number =>
        {
            var session = server.Ask(Endpoints.AuthenticateDevice, new($"device-{number}"), Authorization.Basic(Key));
            var client = new Client(Authorization.Bearer(session.Token!));
            // Every account makes its first save here, so its acknowledgements are set before the
            // load begins.
            client.Acknowledge(server.Ask(Endpoints.WriteStorageObjects, client.NextSave(), client.Header));
            return client;
        })];
    }

    /// <summary>
    /// One account's view of its saves. _saves is the number of the last acknowledged save, and
    /// _acks holds the versions that the next one must name.
    /// </summary>
    private sealed class Client(string header)
    {
        private List<StorageObjectAck>? _acks;
        private int _saves;

        public string Header => header;

        public List<double> Milliseconds { get; } = [];

        /// <summary>
        /// Building a request changes nothing, so a save that fails keeps its number. Document i
        /// names the version of acknowledgement i, which relies on both having the same order. On
        /// the first save there are none, and the version is null.
        /// </summary>
        public WriteStorageObjectsRequest NextSave() => new([.. Enumerable.Range(0, Documents).Select(key =>
            new WriteStorageObject("saves", $"{key}", DocumentOf(_saves + 1), _acks?[key].Version))]);

        public void Acknowledge(StorageObjectAcks response) => (_acks, _saves) = (response.Acks, _saves + 1);

        public async Task SaveUntilRefused(HttpClient http, Uri server, Stopwatch clock)
        {
            try
            {
                while (_saves < MostSavesOfOne && clock.Elapsed < 2 * (WarmUp + Duration))
                {
                    var began = clock.Elapsed;
                    Acknowledge(await Send(http, server, Endpoints.WriteStorageObjects, NextSave()));
                    // The time runs from before the request is built until its answer has been
                    // read and recorded.
                    if (began > WarmUp) Milliseconds.Add((clock.Elapsed - began).TotalMilliseconds);
                }
            }
            catch (HttpRequestException error) when (error.StatusCode is null)
            {
                // The server has been killed.
            }
        }

        /// <summary>The save under way at the kill may have arrived too, but only as a whole.</summary>
        public async Task<bool> FindsLastSave(HttpClient http, Uri server)
        {
            var ids = _acks!.ConvertAll(ack => new ReadStorageObjectId(ack.Collection, ack.Key));
            var stored = (await Send(http, server, Endpoints.ReadStorageObjects, new(ids))).Objects!;
            // All six documents must hold one and the same text. After 40 acknowledged saves, six
            // documents of save 40 or six of save 41 pass, while a mixture of both, a missing
            // document or an older save fails.
            return stored.Count == Documents && stored.Select(found => found.Value).Distinct().ToList() is [var value]
                && (value == DocumentOf(_saves) || value == DocumentOf(_saves + 1));
        }

        /// <summary>
        /// With two dollar signs, double braces insert a value and the outer single ones are
        /// literal. Save 7 ends in "save":7}, so documents of different saves differ in that number
        /// alone.
        /// </summary>
        private static string DocumentOf(int save) => $$"""{{{Padding}}"save":{{save}}}""";

        private async Task<TResponse> Send<TRequest, TResponse>(
            HttpClient http, Uri server, Endpoint<TRequest, TResponse> endpoint, TRequest body)
        {
            using var request = new HttpRequestMessage(new(endpoint.Method), new Uri(server, endpoint.Path));
            request.Headers.Add(Authorization.Header, header);
            request.Content = new StringContent(Wire.Write(body));
            using var response = await http.SendAsync(request);
            // An error status throws before the body is parsed, so a refused save never reaches
            // Acknowledge.
            return Wire.Read<TResponse>(await response.EnsureSuccessStatusCode().Content.ReadAsStringAsync());
        }
    }
}
