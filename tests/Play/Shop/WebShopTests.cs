/*
 * Checks when a player is given the link to the web shop and where it leads. Start switches the
 * configuration on with an address and a level, the test buys a gem pack, and Link and
 * IsIntroduced then show what the purchase brought.
 */
using Zentar.Nakama.Server;

namespace Grimhold.Tests;

public sealed class WebShopTests
{
    private static AghanimWebShopLinkButton? Link => Scenes.Find<AghanimWebShopLinkButton>();

    private static bool IsIntroduced => Service<UIManager>().IsOpen<IAghanimIntroScreen>();

    [Fact]
    public void The_link_comes_with_the_first_purchase_is_introduced_once_and_logs_the_player_in()
    {
        using var stage = Start("https://shop.example", level: 2);
        Assert.Null(Link);

        stage.Buy(GemPacks.OnSale(0).ProductId);
        stage.RunUntil(() => IsIntroduced);
        // The link must survive the restart, as it is pressed below, while its introduction must
        // not come back.
        stage.RestartWorld();
        stage.Run(1);
        Assert.False(IsIntroduced);

        Link!.button.OnClick.Invoke();
        Assert.Equal(
            $"https://shop.example/go/login?player_id={Service<NakamaServer>().UserId}&redirect_path=/daily-rewards",
            Assert.Single(((HeadlessDesktop)App.Desktop).OpenedAddresses).OriginalString);
    }

    [Theory]
    [InlineData("https://shop.example", 1, false)]
    [InlineData(" ", 2, true)]
    [InlineData("file:///bin/sh", 2, true)]
    public void A_paying_player_gets_no_link_too_early_or_to_anything_but_the_web(string url, int level, bool isFault)
    {
        using var stage = Start(url, level);
        // Only a bad address is reported; a good one at level 1 is merely too early and logs no
        // error.
        if (isFault) stage.ExpectError("Aghanim hub URL is not valid!");

        stage.Buy(GemPacks.OnSale(0).ProductId);
        stage.Run(0.5);

        Assert.Equal((null, false), (Link, IsIntroduced));
    }

    private static Stage Start(string url, int level) => Enter(
        _ => (Setting<AghanimConfiguration>().IsEnabled, Setting<AghanimConfiguration>().HubUrl) = (true, url),
        level: level);
}
