using Gameplay.ReviveLoot.Data.Save;

namespace Grimhold.Gameplay;

public interface IPlayerGravePanel : IScreen;

public sealed class PlayerGravePanelProperties(ReviveLootData reviveLootData, LootContainer lootContainer)
    : ScreenPropertiesBase
{
    public ReviveLootData ReviveLootData => reviveLootData;

    public LootContainer LootContainer => lootContainer;
}

/// <summary>
/// Gives back what lies in the grave: half of it for free, all of it for gems or a video. The first time all of it is
/// free.
/// </summary>
public sealed class PlayerGravePanel : UIScreen<PlayerGravePanelProperties>, IPlayerGravePanel
{
    [Authored] public PlayerGraveResourceList _resourceItems = null!;

    /// <summary>Each holds its message and its buttons.</summary>
    [Authored] public SceneObject _normalMessagePanel = null!, _tutorialMessagePanel = null!;

    [Authored] public LootPurchaseButton _gemButton = null!;

    /// <summary>Shown while the player is short of gems.</summary>
    [Authored] public PurchaseButton rvButton = null!;

    [Authored] public PurchaseButton _halfButton = null!;
    [Authored] public PurchaseButton _tutorialFreeButton = null!;

    /// <summary>Icons that fly to each bar.</summary>
    [Authored] public int _halfParticleCount = 6, _fullParticleCount = 14;

    /// <summary>Real seconds before they start.</summary>
    [Authored] public float _delay = 0.2f;

    [Inject] private readonly SignalBus _signalBus = null!;

    protected override void OnCreated()
    {
        Offer(_gemButton, "gem");
        Offer(rvButton, "rewarded");
        Offer(_halfButton, "half");
        Offer(_tutorialFreeButton, "tutorial");
        _gemButton.onPurchaseAvailable.Add(() => rvButton.Object.SetActive(false));
        _gemButton.onPurchaseNotPossible.Add(() => rvButton.Object.SetActive(true));
    }

    protected override void OnOpening()
    {
        var grave = Properties.ReviveLootData;
        _resourceItems.Show(grave);
        var price = grave.GraveLoots.Count > 0 ? ReviveLootController.RecoverAmount : 0;
        _gemButton.SetPrice(price, ReviveLootController.ReviveLootCurrency);
        _normalMessagePanel.SetActive(grave.IsTutorialComplete);
        _tutorialMessagePanel.SetActive(!grave.IsTutorialComplete);
        MenusQueueController.instance.AddMenu(Object, over: false);
        GiveTimeToRead(Require<Group>());
    }

    protected override void OnClosed() => MenusQueueController.instance?.RemoveMenu(Object);

    private void Offer(PurchaseButton button, string description)
    {
        button.SetAnalyticsPlacement(new(Placement.revive_loot_graveyard, description));
        button.OnPurchaseComplete += () => AddLootsAndClose(isHalf: button == _halfButton, button.analyticsPlacement);
    }

    /// <param name="isHalf">Odd amounts are rounded up; the other half is lost.</param>
    private void AddLootsAndClose(bool isHalf, AnalyticsPlacement placement)
    {
        ZKAnalytics.TrackReviveLootClaimed();
        var types = Properties.ReviveLootData.GraveLoots.Keys.ToArray();
        foreach (var type in types)
        {
            Properties.ReviveLootData.RemoveGraveLoot(type, out var amount);
            Properties.LootContainer.AddLoot(type, isHalf ? (amount + 1) / 2 : amount, placement);
            var icons = isHalf ? _halfParticleCount : _fullParticleCount;
            UILootDropController.instance?.DropLootAfterDelay(type, icons, null, hasDropCountLimit: true, _delay)
                .Forget();
        }

        if (isHalf) Haptics.Light();
        else Haptics.Heavy();

        // Who had nothing to lose has not used the free recovery.
        Properties.ReviveLootData.IsTutorialComplete |= types.Length > 0;
        PlayerGraveSpawner.EmptyGrave();
        DataManager.Instance.SaveNextFrame(localOnly: true);
        _signalBus.Fire(new LostLootClaimedSignal());
        UI_Close();
    }
}
