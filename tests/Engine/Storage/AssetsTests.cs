/*
 * Covers the life of an asset: registered under a key and a type, made at the first request, and
 * forgotten with the Stage in which it was registered. Load names an owner that holds the asset
 * until Release, while Get takes it without holding it. Factories that count or return new objects
 * show whether an asset was made again.
 */
namespace Grimhold.Tests;

public sealed class AssetsTests
{
    [Fact]
    public void An_asset_is_made_once_on_demand_stays_whole_when_released_and_ends_with_the_run()
    {
        var made = 0;
        using (Stage.Start())
        {
            Assets.Register("Coin", () => SceneObject.Template($"Coin {++made}"));
            // The same key with another type is a separate asset, so this neither clashes nor
            // replaces the template.
            Assets.Register("Coin", () => new Version(1, 0));
            Assert.Equal(0, made);

            var coin = Assets.Load<SceneObject>("Coin", this);
            Assets.Release<SceneObject>("Coin", this);

            Assert.Same(coin, Assets.Get<SceneObject>("Coin"));
            Assert.Equal((1, 1), (made, Assets.Get<Version>("Coin").Major));
        }

        using var next = Stage.Start();
        Assert.False(Assets.Has<SceneObject>("Coin"));
    }

    [Fact]
    public void A_large_asset_is_forgotten_when_another_is_made_unless_it_is_requested()
    {
        using var stage = Stage.Start();
        foreach (var key in new[] { "held", "idle", "next" }) Assets.RegisterLarge(key, () => new object());
        var (held, idle) = (Assets.Load<object>("held", this), Assets.Get<object>("idle"));
        // An unheld large asset stays until another one is made; making "next" is what drops
        // "idle", while "held" is kept by its owner.
        Assert.Same(idle, Assets.Get<object>("idle"));

        Assets.Get<object>("next");

        Assert.Same(held, Assets.Get<object>("held"));
        Assert.NotSame(idle, Assets.Get<object>("idle"));
    }

    [Fact]
    public void A_key_is_taken_once_for_a_type_unless_its_asset_is_replaced_on_purpose()
    {
        using var stage = Stage.Start();
        Assets.Register("Coin", () => "gold");

        Assert.Throws<InvalidOperationException>(() => Assets.Register("Coin", () => "tin"));
        Assert.Equal("gold", Assets.Get<string>("Coin"));

        // "gold" has already been made here, so replacing must discard the finished asset as well
        // as its factory.
        Assets.Replace("Coin", () => "silver");
        Assert.Equal("silver", Assets.Get<string>("Coin"));
    }

    [Theory]
    [InlineData("Unknown")]
    [InlineData("Broken")]
    [InlineData("Circle")]
    public void A_failed_load_logs_the_key_and_answers_the_fallback(string key)
    {
        using var stage = Stage.Start();
        stage.ExpectError($"'{key}'");
        Assets.Register<string>("Broken", () => throw new InvalidOperationException("No paint."));
        // Asks for itself while being made. This has to end as a failed load and not as endless
        // recursion.
        Assets.Register("Circle", () => Assets.Get<string>("Circle"));

        Assert.Equal("spare", Assets.Load(key, this, fallback: "spare"));
    }
}
