namespace UI.Legacy;

/// <summary>Offers a fallen hero another life, for a video or for gems.</summary>
public sealed class CanvasRevive : VideoOrGemsOffer
{
    public void Revive() => ReviveController.instance.Revive();

    public void NoThanks() => ReviveController.instance.NoThanks();

    protected override void OnEnabled() => Offer(Gems.UseReviveRV(), Gems.ReviveGemsPrice, Revive);
}
