/*
 * Pins down the JSON form of saves, through Json, and the error messages for shipped data, through
 * DataFiles. Most tests read or fill a Save, whose members cover the special cases: a huge number,
 * a reactive value, a vector, a map with enum keys and a list that is not empty at first.
 * Comparing the written text with that of a new Save shows whether anything changed.
 */
using Newtonsoft.Json;
using R3;

namespace Grimhold.Tests;

public sealed class JsonTests
{
    /// <summary>
    /// The gold exceeds what a long holds and a double keeps exactly, enums are written by name,
    /// and Scratch is absent.
    /// </summary>
    private const string Written =
        """{"gold":123456789012345678901234567890,"level":4,"where":{"x":1.0,"y":2.0},"days":{""" +
        "\"Friday\":\"Monday\"},\"rooms\":[1]}";

    [Fact]
    public void Only_marked_members_are_written_and_all_of_them_come_back()
    {
        var save =
            new Save { Gold = BigInteger.Parse("123456789012345678901234567890"), Where = new(1, 2), Scratch = 9 };
        save.Level.Value = 4;
        save.Days[DayOfWeek.Friday] = DayOfWeek.Monday;

        Assert.Equal(Written, Json.Write(save));
        // A new Save already holds room 1, so reading must replace the list; extending it would
        // write [1,1].
        Assert.Equal(Written, Json.Write(Json.Read<Save>(Written)));
    }

    [Fact]
    public void Numbers_for_names_short_vectors_and_unknown_keys_are_read_but_no_type_names()
    {
        // Key "5" is Friday and value 1 is Monday. "$type" and "new" are passed over, and Scratch
        // stays 0 because it is not marked.
        var save =
            Json.Read<Save>("""{"$type":"System.IO.FileInfo","days":{"5":1},"where":[3,4],"new":0,"Scratch":9}""");

        Assert.Equal((DayOfWeek.Monday, new Vector2(3, 4), 0), (save.Days[DayOfWeek.Friday], save.Where, save.Scratch));
    }

    [Theory]
    [InlineData("0001-01-01T00:00:00", "0001-01-01T00:00:00+00:00")]
    [InlineData("2025-07-01T12:00:00", "2025-07-01T10:00:00+00:00")]
    [InlineData("2025-07-01T12:00:00-05:00", "2025-07-01T17:00:00+00:00")]
    [InlineData("2025-07-01T12:00:00.5Z", "2025-07-01T12:00:00.5+00:00")]
    public void An_instant_without_a_zone_is_local_time_and_the_earliest_is_the_same_everywhere(
        string text, string instant)
    {
        using var stage = Stage.Start();
        // The zone is two hours ahead in July, so 12:00 without an offset is 10:00 UTC. The
        // earliest instant is exempt: two hours before it no date exists.
        stage.Clock.Zone = Zones.WithSummerTime;

        Assert.Equal(DateTimeOffset.Parse(instant), Json.Read<DateTimeOffset>($"\"{text}\""));
        Assert.Throws<JsonSerializationException>(() => Json.Read<DateTimeOffset>("\"soon\""));
        Assert.Null(Json.Read("null", typeof(DateTimeOffset?)));
    }

    [Theory]
    [InlineData(JsonLists.Replace, new[] { 2 })]
    [InlineData(JsonLists.Extend, new[] { 1, 2 })]
    public void Filling_treats_lists_as_told_and_keeps_the_subscribers_of_a_value(JsonLists lists, int[] rooms)
    {
        var (save, levels) = (new Save(), new List<int>());
        using var listening = save.Level.Subscribe(levels.Add);

        Json.Fill(save, """{"level":7,"rooms":[2]}""", lists);

        Assert.Equal(rooms, save.Rooms);
        // Subscribing delivers the current 0 at once. The 7 arrives only if the existing
        // ReactiveProperty gets a new value and is not exchanged for another.
        Assert.Equal([0, 7], levels);
    }

    [Fact]
    public void A_null_takes_no_list_or_map_away()
    {
        var save = new Save();

        Json.Fill(save, """{"days":null,"rooms":null}""", JsonLists.Replace);

        Assert.Equal(Json.Write(new Save()), Json.Write(save));
    }

    /// <summary>
    /// In most of these texts a valid level of 7 stands before the error, so filling the object
    /// while reading would leave a 7 behind.
    /// </summary>
    [Theory]
    [InlineData("""{"level":7,"rooms":[2""")]
    [InlineData("""{"level":7,"rooms":["two"]}""")]
    [InlineData("""{"level":7,"days":{"Caturday":"Monday"}}""")]
    [InlineData("""{"level":7,"where":"here"}""")]
    [InlineData("""{"level":7,"gold":"much"}""")]
    [InlineData("""{"level":7} trailing""")]
    [InlineData("")]
    public void A_bad_text_fills_nothing(string text)
    {
        var save = new Save();

        Assert.ThrowsAny<JsonException>(() => Json.Fill(save, text, JsonLists.Replace));

        Assert.Equal(Json.Write(new Save()), Json.Write(save));
    }

    [Theory]
    [InlineData(
        "{\"Name\": \"Rat\",\n \"Health\": \"much\"}", "line 3, at [1].Health: Could not convert string to integer")]
    [InlineData("{\"Nmae\": \"Rat\"}", "line 2, at [1].Nmae: Could not find member 'Nmae'")]
    [InlineData("{\"Name\": null}", "line 2, at [1].Name: Expected a value but found null")]
    [InlineData("null", "line 2, at [1]: Expected a value but found null")]
    [InlineData("{\"Speed\": NaN}", "line 2, at [1].Speed: Expected a finite number")]
    public void An_error_in_shipped_data_names_file_row_and_expectation(string secondRow, string message)
    {
        var text = $"[{{\"name\": \"Bat\", \"health\": 3}}, // fine\n{secondRow}]";

        var error = Assert.Throws<InvalidDataException>(() => DataFiles.Parse<Enemy[]>("enemies.json", text));

        Assert.StartsWith($"data/enemies.json, {message}", error.Message);
    }

    private sealed record Enemy(string Name, int Health, float Speed);

    /// <summary>
    /// Json.NET by itself would write public fields such as Scratch; that only members with
    /// JsonProperty count is a rule of Json.
    /// </summary>
    private sealed class Save
    {
        [JsonProperty("gold")] public BigInteger Gold;
        [JsonProperty("level")] public readonly ReactiveProperty<int> Level = new();
        [JsonProperty("where")] public Vector2 Where;
        [JsonProperty("days")] public Dictionary<DayOfWeek, DayOfWeek> Days = [];
        public int Scratch;

        /// <summary>
        /// Starts with one entry so that Replace, giving [2], and Extend, giving [1, 2], can be
        /// told apart.
        /// </summary>
        [JsonProperty("rooms")] public List<int> Rooms { get; } = [1];
    }
}
