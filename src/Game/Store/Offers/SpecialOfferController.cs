namespace Grimhold.Store;

/// <summary>Stand-in for the starter offer: it is never made.</summary>
public sealed class SpecialOfferController : StandIn<SpecialOfferController>
{
    /// <summary>The labels that count down its time.</summary>
    public readonly List<Label> timerTexts = [];

    public SpecialOfferButton? specialOfferButton;

    /// <summary>Whether the offer has opened by itself in this run of the program.</summary>
    public static bool openedMenuOnStart => true;

    public static Task WaitForStartOffers() => Task.CompletedTask;

    public void OpenMenu() { }
}
