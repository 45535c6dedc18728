/*
 * Checks the conversion between sheet cells and JSON in both directions, and the messages for
 * faulty sheets. Cells turns a compact string into rows of cells, and Convert feeds them to
 * DefaultCsvConverter and returns JSON to compare. The first row is free, and rows that start with
 * // are skipped but still count in the row numbers of messages.
 */
using Grimhold.Economy;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Grimhold.Tests;

/// <summary>Sheets are written with a vertical bar between the rows.</summary>
public sealed class SheetTests
{
    [Fact]
    public void A_list_of_records_goes_to_JSON_and_back()
    {
        const string json =
            """[{"id":"a","rewards":[{"type":"gem","amount":5},{"type":"coin","amount":7}],"tags":["x","y"]}]""";
        var token = Convert<List<JObject>>(
            "free|id,rewards[].type,rewards[].amount,tags[]|string,string,int,string|a,gem,5,x|,coin,7,y|// note");
        Assert.Equal(json, token.ToString(Formatting.None));

        var sheet = JsonToCsvConverter.ConvertToCsv(token);

        Assert.Equal(["id", "tags[]", "rewards[].type", "rewards[].amount"], sheet[0]);
        // The export has no free row, so an empty one goes in front for the way back. Its columns
        // come in another order than the token's fields, which DeepEquals allows for objects.
        var again = new DefaultCsvConverter().Convert([[], .. sheet], typeof(List<JObject>));
        Assert.True(JToken.DeepEquals(token, JToken.FromObject(again!)));
    }

    /// <summary>
    /// Blank cells make no value: 4,,6 gives [4,6], and a row of blanks leaves out a and e but
    /// gives an empty b and d. Columns typed note or Int are left out, so the case of a type
    /// matters.
    /// </summary>
    [Theory]
    [InlineData("reward.type,rewards[].amount|string,int|gem,1|,2",
        """{"reward":{"type":"gem"},"rewards":[{"amount":1},{"amount":2}]}""")]
    [InlineData("v[].0,v[].1,v[].2|int,int,int|4,,6", """{"v":[4,6]}""")]
    [InlineData("a,b,c,d|float,note,Int,bool|1.5,x,y, TRUE", """{"a":1.5,"d":true}""")]
    [InlineData("  // why|a,b.c,d[],e[].f|int,int,int,int|,", """{"b":{},"d":[]}""")]
    [InlineData("r.amounts[]|int|1|2", """{"r":{"amounts":[1,2]}}""")]
    public void Paths_and_types_decide_the_form(string sheet, string json) =>
        Assert.Equal(json, Convert<JObject>("free|" + sheet).ToString(Formatting.None));

    [Theory]
    [InlineData("free|,a,b|,string,int|// note|,1.5,1.5", "row 5, column C: int expected but got 1.5")]
    [InlineData("free|a|float|NaN", "row 4, column A: float expected but got NaN")]
    [InlineData("free|a", "no row of types")]
    [InlineData("free|a|int", "no row of data")]
    public void A_fault_is_named_where_the_designer_sees_it(string sheet, string message) =>
        Assert.Contains(message, Assert.ThrowsAny<FormatException>(() => Convert<JObject>(sheet)).Message);

    [Theory]
    [InlineData("[[1]]")]
    [InlineData("[1,2]")]
    [InlineData("1")]
    public void What_no_sheet_can_hold_is_refused(string json) =>
        Assert.Throws<NotSupportedException>(() => JsonToCsvConverter.ConvertToCsv(JToken.Parse(json)));

    [Fact]
    public void The_table_of_draws_is_read_down_its_columns()
    {
        var sheet = Cells("notes,string,id,amount,box|,float,Loot-Gem_1,50,2.5|,float,Currency-KeyRare,many,x");

        // Each row is a reward, and the box column becomes a draw with one weight per reward.
        // Cells that are no numbers fall back: many gives the multiplier 1, and x gives the weight
        // 0.
        var table = new RandomRewardsConfigCsvConverter().Convert(sheet, typeof(object));

        Assert.Equal(
            """{"reward_ids":["Loot-Gem_1","Currency-KeyRare"],"multipliers":[50,1],"draw_configs":"""
            + """[{"random_draw_id":"box","weights":[2.5,0.0]}]}""",
            Engine.Json.Write(table));
    }

    private static IEnumerable<string[]> Cells(string sheet) => sheet.Split('|').Select(row => row.Split(','));

    private static JToken Convert<T>(string sheet) =>
        JToken.FromObject(new DefaultCsvConverter().Convert(Cells(sheet), typeof(T))!);
}
