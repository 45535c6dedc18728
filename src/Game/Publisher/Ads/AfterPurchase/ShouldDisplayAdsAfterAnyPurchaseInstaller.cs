namespace Grimhold.Publisher;

/// <summary>Binds the rule that turns ads off after any purchase.</summary>
public static class ShouldDisplayAdsAfterAnyPurchaseInstaller
{
    public static void Install(Container container) =>
        container.BindService<AnyPurchaseCompleteHandler>().UnlessBound();
}
