namespace Grimhold.Store;

/// <summary>Stand-in for the starter offer: it is never made.</summary>
public sealed class SpecialOfferController : StandIn<SpecialOfferController>
{
    /// <summary>The labels that count down its time.</summary>
    public readonly List<Label> timerTexts = [];

    public SpecialOfferButton? specialOfferButton;

    public void OpenMenu() { }
}
