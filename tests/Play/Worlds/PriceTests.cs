/*
 * Checks what a room costs and how much loot a whole world asks for, on a small yard described in
 * JSON. EnterYard puts that yard into the lawn's world; one test then pays by standing the hero in
 * the room's zone, the other has WorldLootCalculator add everything up. The figures in Yard are
 * the basis of the expected sums, so the two must change together.
 */
using Grimhold.Content;
using static Grimhold.Economy.LootType;

namespace Grimhold.Tests;

public sealed class PriceTests
{
    private const string Yard = """
        { 'theme': 'school', 'loot': ['Brick_1', 'Tube_1'], 'rooms': [
          { 'name': 'porch', 'width': 20, 'length': 20, 'floor': 'tiles', 'fixtures': { 'respawn': '0,-8' },
            'objects': [
              { 'kind': 'zone', 'at': '7,-7', 'price': { 'Brick_1': 5 }, 'hidden': true },
              { 'kind': 'exchanger', 'at': '7,0', 'takes': { 'Brick_1': 100 }, 'gives': { 'Tube_1': 1 }, 'limit': 3 },
              { 'kind': 'exchanger', 'at': '7,7', 'takes': { 'Tube_1': 900 }, 'gives': { 'Brick_1': 1 } },
              { 'kind': 'line', 'at': '-7,7', 'zones': '-7,-6 -7,0', 'price': { 'Tube_1': 7 },
                'gives': { 'Saw_1': 1 }, 'limit': 2 } ] },
          { 'name': 'hall', 'width': 10, 'length': 10, 'floor': 'tiles',
            'entrance': { 'from': 'porch', 'side': 'north' },
            'price': { 'Brick_1': 40 }, 'alternatePriceShare': 0.25 } ] }
        """;

    [Theory]
    [InlineData(false, true, 40)]
    [InlineData(true, false, 40)]
    [InlineData(true, true, 10)]
    public void A_room_takes_its_alternate_price_only_while_both_switches_are_on(bool allowed, bool chosen, int price)
    {
        using var stage = EnterYard();
        RemoteConfigLoader.RoomOpenRequirementConfig.isEnabled = allowed;
        ConfigManager.Instance.Get<RoomRequirementAlternateConfig>().IsEnabled = chosen;
        // The stage was built under the old settings, so the switches take effect only through
        // this reload. With both on, the hall costs 40 × 0.25 = 10.
        stage.Reload();
        Give(Brick_1, 50);
        Assert.Equal($"0/{price}", ZoneOf("hall").FindBelow<DropAreaLootVisual>()!.amountText.Text);

        stage.StandAt(ZoneOf("hall"));
        stage.RunUntil(() => RoomNamed("hall").IsOpen);

        Assert.Equal(50 - price, Owned(Brick_1));
    }

    [Fact]
    public void A_world_asks_for_its_rooms_and_hidden_zones_and_for_all_batches_of_its_limited_machines()
    {
        using var stage = EnterYard();
        ZoneOf("hall").countForLootCalculator = 2;

        // Bricks: 5 for the hidden zone, 40 for the hall counted twice, and three batches of 100.
        // Tubes: two zones of the line, two batches, 7 each. The exchanger that has no limit adds
        // nothing for its 900.
        Assert.Equal(
            [new(Brick_1, 5 + 2 * 40 + 3 * 100), new(Tube_1, 2 * 2 * 7)], WorldLootCalculator.Recalculate(Current));
    }

    private static Stage EnterYard() => Lawn.EnterLawn(world =>
    {
        // The lawn's own objects are emptied, so only what the yard describes can ask for loot.
        var yard = DataFiles.Parse<WorldDescription>("yard.json", Yard);
        (world.Theme, world.Loot, world.Rooms, world.Objects) = (yard.Theme, yard.Loot, yard.Rooms, []);
    });
}
