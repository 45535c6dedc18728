namespace Grimhold.Economy;

/// <summary>Stand-in for the button that takes loot: it knows its price, and no press reaches it.</summary>
public sealed class LootPurchaseButton : SceneComponent
{
    public Action? OnPurchaseComplete;

    public (LootType Type, int Amount) Price { get; private set; }

    public void SetPrice(LootType type, int amount) => Price = (type, amount);
}

/// <summary>Stand-in for the button that is paid with a video: it does nothing.</summary>
public sealed class PurchaseButtonRewardedVideo : SceneComponent;
