/*
 * Runs the game for purchase tests, with a menu canvas to put buttons on and two key packs among
 * the active products. The stage comes from a field initializer, which C# runs before the
 * constructor body, so the scene and services are there when the constructor asks for them. Sell
 * prepares a button and turns its outcome into text in Events, which tests compare in order.
 * Dispose ends the stage.
 */
using Grimhold.Content;

namespace Grimhold.Tests;

/// <summary>The running game with a canvas on which things are sold, and a record of how each purchase went.</summary>
public abstract class Counter : IDisposable
{
    protected static readonly AnalyticsPlacement Shop = new(Placement.shop, "x");

    protected readonly Stage Stage = WorldPlay.Enter();
    protected readonly List<string> Events = [];
    protected readonly Canvas Canvas;

    protected Counter()
    {
        Canvas = Scenes.Active.AddScreenCanvas("Test", order: CanvasOrders.Menu);
        // The larger pack is listed first, while the resupply test expects x5 before x1,200, so
        // that test also covers the sorting.
        TestGame.Service<IapPurchaseManager>().DeserializedConfig.ActiveProducts = new([Pack(1200), Pack(5)]);

        static IAPProductConfig Pack(uint keys) =>
            new($"keys_{keys}", [new CurrencyReward(CurrencyType.KeyBasic, keys)], usdPrice: 0.99);
    }

    protected static CurrencyData Currencies => DataManager.Instance.Get<CurrencyData>();

    protected static UIManager Ui => TestGame.Service<UIManager>();

    /// <summary>Every button sells one legendary key, so this counts what was delivered.</summary>
    protected static long Goods => Currencies.GetAmount(CurrencyType.KeyLegendary);

    public void Dispose()
    {
        Stage.Dispose();
        GC.SuppressFinalize(this);
    }

    protected T Sell<T>(T button, PurchaseOption option, bool withCards = false) where T : PurchaseButton
    {
        button.Initialize(new(option, Shop, ShouldShowRewardCards: withCards));
        button.SetRewards([new CurrencyReward(CurrencyType.KeyLegendary, 1)]);
        // Goods is read as the event fires, so "complete with 1" also proves that the key arrived
        // before completion was reported.
        button.OnPurchaseComplete += () => Events.Add($"complete with {Goods}");
        button.OnPurchaseFailed += () => Events.Add("failed");
        Stage.Step();
        return button;
    }
}
