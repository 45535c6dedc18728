namespace Grimhold.Store;

/// <summary>Writes what is left of the current offer's turn into its label.</summary>
public sealed class SpecialOfferCountdown : SceneComponent
{
    [Authored] public Label Label = null!;

    protected override void OnUpdate() =>
        Label.SetTimeLeft(TimeSpan.FromSeconds(SpecialOfferController.instance?.lifetimeTimer.currSecs ?? 0));
}
