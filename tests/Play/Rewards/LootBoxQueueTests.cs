/*
 * Grants three loot boxes in one call and closes each box view in turn to see the next one open,
 * using an empty screen that is registered for ILootBoxView while the stage is entered.
 */
using Grimhold.Content;

namespace Grimhold.Tests;

public sealed class LootBoxQueueTests
{
    [Fact]
    public void The_boxes_of_one_grant_open_one_after_the_other()
    {
        using var stage = Enter(_ => ScreenCatalog.Add<BoxScreen>(UiLayers.Popups, _ => { }));
        var screens = TestGame.Service<UIManager>();
        TestGame.Service<RewardManager>().SaveRewardsSilently(
            [new LootBoxReward("a", 1), new LootBoxReward("b", 1), new LootBoxReward("c", 1)], Gift);

        List<string> opened = [];
        while (screens.IsOpen<ILootBoxView>())
        {
            var properties = (LootBoxViewProperties)screens.GetScreen<ILootBoxView>()!.PropertiesBase!;
            opened.Add(properties.LootBox.Identifier);
            screens.Close<ILootBoxView>();
            // Gives the next box time to open; the loop ends once none has.
            stage.Run(0.5);
        }

        Assert.Equal(["a", "b", "c"], opened);
    }

    private sealed class BoxScreen : UIScreen<LootBoxViewProperties>, ILootBoxView;
}
