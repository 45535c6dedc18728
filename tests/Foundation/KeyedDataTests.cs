/*
 * Checks how keyed collections, JSON converters, asset lookup and deep copying treat duplicates,
 * unknown keys, nulls and mismatched types. Most tests read a small JSON text or build a few
 * records, change them, and compare both the contents and the text written back. The nested types
 * at the end are the sample data. A stage is started for each test and disposed after it, and it
 * also supplies the expected-error check and a user folder.
 */
using Newtonsoft.Json;

namespace Grimhold.Tests;

public sealed class KeyedDataTests : IDisposable
{
    private const string Boxes = """{"data":[{"id":"a","price":1},{"id":"b","price":2},{"id":"a","price":3}]}""";

    private readonly Stage _stage = Stage.Start();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void The_first_record_wins_a_duplicate_and_stands_in_only_where_asked()
    {
        // Announced before the read, because the second "a" is reported while the text is being
        // deserialised.
        _stage.ExpectError("Couldn't add a because the key already exist!");
        var boxes = Json.Read<DataDictionary<Box>>(Boxes);

        Assert.Equal([1, 2], boxes.Select(box => box.Price));
        Assert.False(boxes.TryGetData("typo", out _));
        // An unknown id fails in TryGetData but yields the first record here, so a caller cannot
        // tell a typo from a hit.
        Assert.Equal(1, boxes.FirstOrDefault("typo")!.Price);
        // The duplicate is hidden from iteration, yet writing returns the full text with all three
        // records.
        Assert.Equal(Boxes, Json.Write(boxes));
    }

    [Fact]
    public void A_typed_dictionary_drops_duplicates_and_saves_its_changes()
    {
        _stage.ExpectError("Couldn't add a");
        var boxes = Json.Read<DataDictionary<string, Box>>(Boxes);

        Assert.True(boxes.TryAdd("c", new Box("c", 4)));
        Assert.False(boxes.TryAdd("c", new Box("c", 5)));
        Assert.True(boxes.ContainsKey("a") && boxes.Remove("a", out _) && !boxes.ContainsKey("a"));
        // Unlike the untyped dictionary, this one writes its present contents: the dropped
        // duplicate and the removed "a" are gone, and "c" is appended.
        Assert.Equal("""{"data":[{"id":"b","price":2},{"id":"c","price":4}]}""", Json.Write(boxes));
        // The integer index is a position, not a key: with "a" removed, "b" is at 0 and "c" at 1.
        Assert.Equal(("c", 2), (boxes[1].Identifier, boxes.Count));
    }

    [Fact]
    public void An_authored_map_skips_bad_pairs_and_never_saves_what_play_adds()
    {
        const string saved =
            """{"pairs":[{"Key":"a","Value":"1"},{"Key":"a","Value":"2"},{"Key":"c","Value":null}]}""";
        var map = Json.Read<SerializableDictionary<string, string>>(saved);
        map.Add("d", "4");

        // Of three saved pairs only the first "a" counts, since the second repeats its key and "c"
        // has a null value. With "d" added that makes two.
        Assert.Equal((2, "1"), (map.Count, map["a"]));
        Assert.Equal([false, true], [map.TryAdd("a", "5"), map.TryAdd("e", "5")]);
        map.Clear();
        // Clear empties the live map only; the authored pairs are still written exactly as they
        // were read, including the skipped ones.
        Assert.Equal((0, saved), (map.Count, Json.Write(map)));
        Assert.Equal(0, Json.Read<SerializableDictionary<int, int>>("""{"pairs":null}""").Count);
    }

    [Fact]
    public void A_provider_answers_its_first_record_for_an_unknown_id()
    {
        // With "b" given twice, the earlier price 2 must win over 3.
        var provider = new AssetProvider<Box>([new("a", 1), new("b", 2), new("b", 3)]);

        Assert.Equal((2, 1), (provider.GetAssetOrDefault("b")!.Price, provider.GetAssetOrDefault("x")!.Price));
    }

    [Fact]
    public void An_object_comes_back_as_the_class_it_names_but_never_as_a_stranger()
    {
        var converter = new GenericConverter();
        var saved = JsonConvert.SerializeObject(new Gift { Coins = 3 });
        // Swaps the class name inside the text for a type that is no ContainsConversionType, which
        // the converter must refuse with an exception.
        var forged = saved.Replace(typeof(Gift).FullName!, typeof(BigInt).FullName);

        var read = JsonConvert.DeserializeObject<ContainsConversionType>(saved, converter);
        Assert.Equal(3, Assert.IsType<Gift>(read).Coins);
        Assert.Equal(typeof(Gift), ((IContainConversionType)read).Type);
        Assert.Throws<JsonSerializationException>(
            () => JsonConvert.DeserializeObject<ContainsConversionType>(forged, converter));
    }

    [Fact]
    public void Assets_are_found_by_type_folder_and_name()
    {
        // "HatsOff" begins with "Hats", so a plain prefix match on the path would wrongly return
        // its cape.
        foreach (var key in new[] { "Hats/Cap", "Hats/Rare/Crown", "HatsOff/Cape" })
            Assets.Register(key, () => SceneObject.Template(key));
        // Shares its key with a prefab, so the lookups must also filter by type.
        Assets.Register("Hats/Cap", () => new Material());

        Assert.Equal(["Hats/Cap", "Hats/Rare/Crown"], Names(AssetDatabaseUtil.LoadPrefabsAtPath("Hats")));
        Assert.Equal(["Hats/Cap"], Names(AssetDatabaseUtil.LoadPrefabsAtPath("Hats/", includeSubDirectories: false)));
        // The name search ignores case and accepts a partial match, but looks at the last path
        // segment only, so the folder "Rare" finds nothing.
        Assert.Equal(["Hats/Cap", "HatsOff/Cape"], Names(AssetDatabaseUtil.LoadAssetsByName<SceneObject>("cap")));
        Assert.Empty(AssetDatabaseUtil.GetGuidsByName<SceneObject>("Rare"));

        static IEnumerable<string> Names(List<SceneObject> templates) => templates.Select(template => template.Name);
    }

    [Fact]
    public void Files_are_listed_level_by_level()
    {
        var root = Path.Combine(_stage.UserFolder, "search");
        // Listed in the expected order, shallowest first; a depth-first or alphabetical walk would
        // begin with a/a/x.
        string[] files = [Path.Combine(root, "z"), Path.Combine(root, "b", "y"), Path.Combine(root, "a", "a", "x")];
        foreach (var file in files)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, "");
        }

        Assert.Equal(files, AssetDatabaseUtil.GetSearchPaths(root));
    }

    [Fact]
    public void A_deep_copy_shares_nothing_and_does_not_double_what_a_constructor_puts_in()
    {
        var bag = new Bag();
        bag.Items.Add(2);

        var copy = GenericCopyMaker<object>.GetDeepCopy(bag);
        bag.Items.Clear();

        // Filling the list that the constructor has already started would give 1, 1, 2, and
        // sharing it would give nothing after the Clear.
        Assert.Equal([1, 2], Assert.IsType<Bag>(copy).Items);
    }

    [Fact]
    public void An_observable_value_is_written_plain_and_read_into_its_holder()
    {
        var settings = new JsonSerializerSettings { Converters = [new ReactivePropertyConverter()] };
        var purse = new Purse();
        // Taken before reading, so finding 7 in it proves that the converter fills the existing
        // holder instead of replacing it. The later null leaves the 7 untouched.
        var holder = purse.Coins;

        JsonConvert.PopulateObject("""{"Coins":7}""", purse, settings);
        JsonConvert.PopulateObject("""{"Coins":null}""", purse, settings);

        Assert.Equal((7, """{"Coins":7}"""), (holder.Value, JsonConvert.SerializeObject(purse, settings)));
    }

    private sealed class Bag
    {
        [JsonProperty] public List<int> Items = [1];
    }

    private sealed class Purse
    {
        public R3.ReactiveProperty<int> Coins = new();
    }

    /// <summary>
    /// The property target puts the JSON names on the generated properties, where the serializer
    /// looks for them, and both interfaces let one record serve either kind of dictionary.
    /// </summary>
    private sealed record Box(
        [property: JsonProperty("id")] string Identifier, [property: JsonProperty("price")] int Price)
        : IIdentifiableData, IIdentifiableData<string>;

    private sealed class Gift : ContainsConversionType
    {
        [JsonProperty] public int Coins { get; set; }
    }
}
