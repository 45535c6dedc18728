using Meta.InfiniteOffer.Data;

namespace Grimhold.Debug;

public sealed partial class SROptions
{
    private const string OfferCategory = "InfiniteOffer";

    /// <summary>The first reading also chooses the first of them.</summary>
    [Option(OfferCategory)]
    public string AvailableIds
    {
        get
        {
            if (field != "" || OfferEvents?.Select(offer => offer.Identifier).ToList() is not [var first, ..] ids)
                return field;

            EventID = first;
            return field = string.Join(" / ", ids);
        }
    } = "";

    [Option(OfferCategory)]
    public string EventID { get; set; } = InfiniteOfferEventConfiguration.DefaultIdentifier;

    [Option(OfferCategory)]
    public int InfiniteOfferDurationSeconds
    {
        get => int.CreateSaturating(ChosenOffer?.OfferDurationInSeconds ?? 0);
        set => ChosenOffer?.OfferDurationInSeconds = uint.CreateSaturating(value);
    }

    [Option(OfferCategory)]
    public int InfiniteOfferCooldownSeconds
    {
        get => int.CreateSaturating(ChosenOffer?.OfferCooldownInSeconds ?? 0);
        set => ChosenOffer?.OfferCooldownInSeconds = uint.CreateSaturating(value);
    }

    private static DataDictionary<InfiniteOfferEventConfiguration>? OfferEvents =>
        ConfigManager.Instance is { InitFinished: true } config
            ? config.Get<InfiniteOfferConfiguration>().GetDeserialized().EventData
            : null;

    private InfiniteOfferEventConfiguration? ChosenOffer => OfferEvents?.FirstOrDefault(EventID);

    [Option(OfferCategory)]
    public void ResetEvent()
    {
        if (FinishChosenOffer(out var closing) is not { } offer) return;

        offer.EventData.StartNewOffer(offer.Configuration.OfferDurationInSeconds);
        Service<InfiniteOfferEventScheduler>()?.RefreshEventActivationStates(isInit: false);
        if (closing is not null) ReopenOffer(offer, closing).Forget();
    }

    [Option(OfferCategory)]
    public void FinishEvent() => FinishChosenOffer(out _);

    [Option("Level 11", 160)]
    public void ResetLevel11Announcement()
    {
        if (DataManager.Instance is not null) Level11AnnouncementPopupState.Reset();
    }

    private static async Task ReopenOffer(InfiniteOfferScreenProperties offer, UIManager ui)
    {
        await Wait.Until(() => !ui.IsOpen(offer.AssetBundle.GetScreenType()));
        offer.OpenScreen(ui);
    }

    /// <param name="closing">The manager that is closing the offer's screen, if that was open.</param>
    private InfiniteOfferScreenProperties? FinishChosenOffer(out UIManager? closing)
    {
        closing = null;
        if (DataManager.Instance is null || ChosenOffer is not { } chosen) return null;

        var offer = InfiniteOfferScreenProperties.For(chosen.Identifier, Assets.Get<InfiniteOfferAssetContainer>())!;
        if (SceneContextHelper.TryResolveUsingDi(SceneContextType.Latest, out UIManager? ui)
            && ui.TryClose(offer.AssetBundle.GetScreenType())) closing = ui;

        if (offer.EventData.HasActiveOffer()) offer.EventData.FinishOffer(chosen.OfferCooldownInSeconds);
        return offer;
    }
}
