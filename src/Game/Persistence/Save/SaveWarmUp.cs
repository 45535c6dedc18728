namespace Grimhold.Persistence;

/// <summary>
/// Writes and reads throwaway containers on another thread while the game starts. The JSON library is ten times slower
/// until the runtime has optimised it, and saves are too rare to get it there.
/// </summary>
public static class SaveWarmUp
{
    private const int Rounds = 12;
    private const int Entries = 40;

    /// <summary>The runtime counts calls only after a quiet spell, so one long burst would achieve little.</summary>
    private static readonly TimeSpan Pause = TimeSpan.FromMilliseconds(150);

    public static Task Start() => Task.Run(async () =>
    {
        var containers = CreateSample();
        for (var round = 0; round < Rounds; round++)
        {
            foreach (var container in containers) Json.Fill(container, Json.Write(container), JsonLists.Replace);
            await Task.Delay(Pause);
        }
    });

    /// <summary>All containers, with entries in those that grow large.</summary>
    private static DataContainer[] CreateSample()
    {
        var containers = DataInstaller.CreateContainers();
        var piece = """{"id":1,"loot_type":"Coin_1","position":{"x":1.5,"y":0,"z":2.5}}""";
        var pieces = string.Join(',', Enumerable.Repeat(piece, Entries));
        var wallets = string.Join(',', Enumerable.Range(0, Entries).Select(Wallet));
        Fill<CoreGameplayDataContainer>($$"""{"loot_save":{"a":[{{pieces}}]} }""");
        Fill<LootDataContainer>($$"""{"loot_save_data":{ {{wallets}} } }""");
        Fill<ProgressData>("""{"level":{"Story":1}}""");
        return containers;

        static string Wallet(int id) => $$""" "{{id}}":{"loot_data":{"Coin_1":{"val":1} } }""";

        void Fill<T>(string document) => Json.Fill(containers.OfType<T>().Single()!, document, JsonLists.Replace);
    }
}
