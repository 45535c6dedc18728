/*
 * Checks small widgets that display the wallet and winnings: the currency bar, a line of loot, the
 * loot box picture and the element that moves up from the foot of the screen. Each test places one
 * widget on the canvas, feeds it data or settings and reads back what it shows.
 */
using Grimhold.Content;
using Grimhold.Content.Art;

namespace Grimhold.Tests;

public sealed class WalletWidgetTests : Counter
{
    [Fact]
    public void A_bar_follows_its_own_currency()
    {
        var bar = Canvas.AddCurrencyBar(CurrencyType.KeyRare);
        Stage.Step();

        Currencies.Add(CurrencyType.KeyRare, 1250, Gift);
        // A change in another currency comes last, so a bar that listened to the whole wallet
        // would end up showing 3.
        Currencies.Add(CurrencyType.KeyBasic, 3, Gift);

        Assert.Equal("1250", bar.countTmp!.Text);
    }

    [Theory]
    [InlineData(LootType.Coin_1, "15 COINS")]
    [InlineData(LootType.Brick_1, "15 LOOT")]
    [InlineData(LootType.BossAttackToken, "15 ")]
    public void A_line_of_winnings_names_its_loot(LootType type, string text)
    {
        var line = Canvas.AddResourcesBar("Won");

        line.SetData(new LootPackData { lootType = type, amount = new(15) });

        Assert.Equal((text, Icons.Of(type)), (line.descriptionText!.Text, line.icoImage!.Sprite));
    }

    [Fact]
    public void The_view_of_a_loot_box_takes_only_loot_boxes()
    {
        var image = Canvas.AddIcon("Box", null);
        var view = image.Object.Add(new LootboxVariantUi { _lootboxImage = image });

        view.Initialize(new LootboxVariantData(new(RewardType.LootBox, "rare")));

        Assert.NotNull(image.Sprite);
        // The type is checked when the data is built, so a wrong reward never reaches the view.
        Assert.Throws<ArgumentException>(() => new LootboxVariantData(new(RewardType.Loot, "Gem_1")));
    }

    /// <summary>
    /// The bottom inset of 48 lifts the element by 96 here. With a banner its offset of 50 and the
    /// stored 7 are added, 153 in all; without one, the stored 7 must be ignored even though it is
    /// set.
    /// </summary>
    [Theory]
    [InlineData(false, 96)]
    [InlineData(true, 96 + 50 + 7)]
    public void An_element_is_lifted_above_what_the_foot_of_the_screen_hides(bool hasBanner, float lift)
    {
        var config = ConfigManager.Instance.Get<DynamicSafeAreaConfig>();
        (config.IsEnabled, config.Offset) = (hasBanner, 50);
        Prefs.SetInt(UIAdjustByBottomSafeArea.ExtraOffsetKey, 7);
        Screen.Insets = new Padding(0, 0, 0, 48);

        var element = Canvas.Put("Foot", new UIAdjustByBottomSafeArea());
        Stage.Step(2);

        Assert.Equal(lift, element.Rect.Position.Y, tolerance: 0.01);
    }
}
