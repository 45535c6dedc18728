/*
 * Pays out the configured number of first components when the tutorial's finish event arrives, and
 * listens for it only if the tutorial was incomplete at start-up.
 */
namespace Grimhold.Base;

/// <summary>Grants the first components when the tutorial ends.</summary>
public sealed class BaseTutorialHandler(DataManager dataManager) : IInitializableAfterAll, IDisposable
{
    public void OnAllInitFinished()
    {
        if (!BaseTutorialSave.IsTutorialComplete()) BaseTutorialSave.OnTutorialFinished += HandleTutorialFinished;
    }

    public void Dispose() => BaseTutorialSave.OnTutorialFinished -= HandleTutorialFinished;

    private void HandleTutorialFinished()
    {
        // Unsubscribed before the grant, so a repeated finish event cannot pay this instance's
        // reward twice.
        BaseTutorialSave.OnTutorialFinished -= HandleTutorialFinished;
        var amount = BaseDefence.Config.ResourcesAmountOnStart;
        if (amount < 1) return;

        dataManager.Get<LootDataContainer>()
            .AddLoot(LootType.BaseComponent1, amount, new(Placement.base_defence_tutorial));
    }
}
