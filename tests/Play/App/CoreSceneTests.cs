/*
 * Boots the core scene to check that its features don't depend on the order of their list and that
 * menus build their contents only on opening.
 */
using Grimhold.Content;

namespace Grimhold.Tests;

public sealed class CoreSceneTests
{
    [Fact]
    public void The_features_find_each_other_in_any_order()
    {
        Array.Reverse(Features.All);
        try
        {
            using var stage = TestGame.Boot();
            stage.Run(2);
            Assert.True(PlayerController.instance.IsAlive());
        }
        finally
        {
            // The list is static and reversed in place, so without this step later tests would run
            // in the wrong order.
            Array.Reverse(Features.All);
        }
    }

    [Fact]
    public void A_menu_costs_nothing_until_it_is_opened()
    {
        using var stage = TestGame.Boot();
        var menu = UI.Legacy.UIManager.settings.Require<UIMenu>();
        Assert.Empty(menu.Object.Children);

        menu.Open(over: true);
        Assert.NotNull(menu.FindBelow<UserInfoView>());
    }
}
