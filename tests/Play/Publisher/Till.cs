/*
 * Opens games with a small product table of fixed prices and rewards, and offers short ways to
 * reach the services and data that purchase tests read. Open changes the configuration while the
 * world is being entered; the properties look up the current game at each call, so they stay valid
 * after a reload or in a second game. AddGemsTo and PressButton therefore need a game that is
 * already open.
 */
using HelperSystems.IapSystem.Configuration;

namespace Grimhold.Tests;

/// <summary>A game whose store sells a few products of the tests' own.</summary>
internal static class Till
{
    public const string Keys = "keys";
    public const string Hundred = "hundred";
    public const string Forever = "forever";
    public const string Vip = NoAdsProducts.Vip;

    public static IapPurchaseManager Purchases => TestGame.Service<IapPurchaseManager>();

    public static UIManager Screens => TestGame.Service<UIManager>();

    public static PurchaseData Records => DataManager.Instance.Get<PurchaseData>();

    public static long KeyCount => DataManager.Instance.Get<CurrencyData>().GetAmount(CurrencyType.KeyRare);

    public static Stage Open(Action? arrange = null, string? userFolder = null) => WorldPlay.Enter(
        _ =>
        {
            ZentarKit.GetItemOrDefault<SkipItsConfiguration>().IsEnabled = false;
            var table = ZentarKit.GetItemOrDefault<PurchaseConfiguration>().GetDeserialized();
            table.SubscriptionDays = new() { [NoAdsProducts.WeeklyVip] = 7 };
            table.ActiveProducts = new(
            [
                new(Keys, [new CurrencyReward(CurrencyType.KeyRare, 3)], 0.99),
                new(Hundred, [], 1.99),
                new(Forever, [new NoAdsReward { IsVip = true }, new CurrencyReward(CurrencyType.KeyRare, 5)], 9.99),
                new(NoAdsProducts.Simple, [new NoAdsReward()], 2.99),
                new(Vip, [new NoAdsReward { IsVip = true }], 9.99),
                new(NoAdsProducts.RenewableVip, [], 4.99),
                new(NoAdsProducts.WeeklyVip, [], 1.99),
            ]);
            // The caller's changes come last, so they can override the products and settings
            // above.
            arrange?.Invoke();
        },
        userFolder);

    /// <summary>What a feature does: it adds a hundred gems, and a count in the preferences, to a product.</summary>
    public static void AddGemsTo(string productId) => TestGame.Service<PurchasePayer>().Register(productId, placement =>
    {
        DataManager.Instance.Get<LootDataContainer>().AddLoot(LootType.Gem_1, 100, placement);
        DataManager.Instance.SaveNow();
        // Adding to the stored count, instead of setting it to 1, is what reveals a second
        // payment.
        Prefs.SetInt("test_paid", Prefs.GetInt("test_paid") + 1);
    });

    public static void PressButton<TScreen>(this Stage stage, string name) where TScreen : class, IScreen
    {
        stage.RunUntil(Screens.IsOpen<TScreen>);
        // The press waits 0.6 seconds after the screen reports itself open, so callers need not
        // allow for its opening themselves.
        stage.Run(0.6);
        stage.Press(((UIScreenBase)Screens.GetScreen(typeof(TScreen))!).ButtonNamed(name));
    }
}
