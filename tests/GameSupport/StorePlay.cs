namespace Grimhold.Tests;

/// <summary>Shortcuts through the test store and the ads, for tests and for the tour.</summary>
public static class StorePlay
{
    /// <summary>Buys a product without box or cards, and steps until it is paid and saved.</summary>
    public static PurchaseResultData Buy(this Stage stage, string productId)
    {
        var before = TestStore.Instance.Answer;
        TestStore.Instance.Answer = StoreAnswer.Buy;
        var result = stage.Await(TestGame.Service<IapPurchaseManager>().PurchaseAsync(productId, default, false));
        TestStore.Instance.Answer = before;
        return result;
    }

    /// <summary>After a button has begun a purchase: presses Buy or Cancel in the store's box, like a player.</summary>
    public static void AnswerStore(this Stage stage, bool buy = true)
    {
        stage.PressInWindow<PurchaseBox>(buy ? "Buy" : "Cancel");
        stage.Run(0.5);
    }

    /// <summary>After a button has begun an ad: sits through it.</summary>
    public static void WatchAd(this Stage stage)
    {
        stage.RunUntil(() => Scenes.Find<AdOverlay>() is not null);
        stage.RunUntil(() => Scenes.Find<AdOverlay>() is null);
        stage.Step(2);
    }

    public static void CloseAdEarly(this Stage stage)
    {
        stage.PressInWindow<AdOverlay>("Close");
        stage.Step(2);
    }

    /// <summary>Takes away the new player's free skip-it, so that a video button shows its video.</summary>
    public static void DropSkipIts(this Stage stage)
    {
        var wallet = DataManager.Instance.Get<CurrencyData>();
        wallet.Spend(CurrencyType.SkipIts, wallet.Skipits, new AnalyticsPlacement(Placement.debug));
        stage.Step();
    }

    /// <summary>Waits for one of the SDK's windows, and presses the button of that name.</summary>
    public static void PressInWindow<T>(this Stage stage, string button) where T : SdkWindow
    {
        stage.RunUntil(() => Scenes.Find<T>() is not null);
        stage.Run(0.3);
        stage.RunUntil(() => Scenes.Find<T>()!.ButtonNamed(button).IsInteractable);
        stage.Press(Scenes.Find<T>()!.ButtonNamed(button));
    }

    /// <summary>The first button of that name on a screen or a part of one.</summary>
    public static Button ButtonNamed(this SceneComponent root, string name) =>
        root.FindAllBelow<Button>().First(button => button.Object.Name == name);
}
