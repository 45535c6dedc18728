namespace DI;

/// <summary>
/// Writes and reads throwaway containers on another thread while the game starts. The JSON library is ten times slower
/// until the runtime has optimised it, and saves are too rare to trigger that.
/// </summary>
public static class SaveWarmUp
{
    private const int Rounds = 32;
    private const int Entries = 40;

    /// <summary>
    /// The runtime counts calls only while it has nothing new to compile, so the rounds must outlast the start.
    /// </summary>
    private static readonly TimeSpan Pause = TimeSpan.FromMilliseconds(250);

    public static Task Start() => Task.Run(async () =>
    {
        var containers = CreateSample();
        for (var round = 0; round < Rounds; round++)
        {
            foreach (var container in containers) Json.Fill(container, Json.Write(container), JsonLists.Replace);
            await Task.Delay(Pause);
        }
    });

    /// <summary>
    /// All containers, with many entries in those that grow large and one of each other kind that play brings: the
    /// library inspects each type on first use.
    /// </summary>
    private static DataContainer[] CreateSample()
    {
        var containers = DataInstaller.CreateContainers();
        var place = """{"x":1.5,"y":0,"z":2.5}""";
        var piece = $$"""{"id":1,"loot_type":"Coin_1","position":{{place}} }""";
        var pieces = string.Join(',', Enumerable.Repeat(piece, Entries));
        var wallets = string.Join(',', Enumerable.Range(0, Entries).Select(Wallet));

        Fill<CoreGameplayDataContainer>($$"""{"loot_save":{"a":[{{pieces}}]},"player_pos":{"a":{{place}} } }""");
        Fill<LootDataContainer>($$"""{"loot_save_data":{ {{wallets}} } }""");
        Fill<ProgressData>("""{"level":{"Story":1}}""");
        Fill<RoomProgressDataContainer>("""{"room_states":{"a":true}}""");
        Fill<PlayerHealthDataContainer>("""{"health_save":{"Story":{"health":1}}}""");
        Fill<CoreWeaponProgressData>("""{"weapon_levels":{"Gun":{"level":1}},"is_migrated":{"Gun":true}}""");
        return containers;

        static string Wallet(int id) => $$""" "{{id}}":{"loot_data":{"Coin_1":{"val":1} } }""";

        void Fill<T>(string document) => Json.Fill(containers.OfType<T>().Single()!, document, JsonLists.Replace);
    }
}
