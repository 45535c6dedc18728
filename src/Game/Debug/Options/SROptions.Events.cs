/*
 * Lists the configured infinite offers, edits the duration and cooldown of one, and restarts or
 * finishes it. EventID picks the offer that ChosenOffer looks up, and an unknown id makes the
 * options do nothing. ResetEvent and FinishEvent share FinishChosenOffer, which closes the screen
 * and ends a running offer. ResetEvent then starts a new one and reopens the screen if a manager
 * held it.
 */
using Meta.InfiniteOffer.Data;

namespace Grimhold.Debug;

public sealed partial class SROptions
{
    private const string OfferCategory = "InfiniteOffer";

    /// <summary>Reading it for the first time also selects the first id.</summary>
    [Option(OfferCategory)]
    public string AvailableIds
    {
        get
        {
            // The text is built once, as soon as the configuration holds an offer; until then each
            // read tries again. Keeping it also stops later reads from replacing an EventID that
            // the tester has typed.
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
        // The setting is unsigned, so a negative input is stored as 0.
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
        if (FinishChosenOffer(out var holder) is not { } offer) return;

        offer.EventData.StartNewOffer(offer.Configuration.OfferDurationInSeconds);
        Service<InfiniteOfferEventScheduler>()?.RefreshEventActivationStates(isInit: false);
        // Not awaited, because the reopening has to wait for the old screen and the option should
        // return at once.
        if (holder is not null) ReopenOffer(offer, holder).Forget();
    }

    [Option(OfferCategory)]
    public void FinishEvent() => FinishChosenOffer(out _);

    [Option("Level 11", 160)]
    public void ResetLevel11Announcement()
    {
        if (IsLoaded) Level11AnnouncementPopupState.Reset();
    }

    private static async Task ReopenOffer(InfiniteOfferScreenProperties offer, UIManager ui)
    {
        // TryClose may return before the screen is gone, and opening it again too early would meet
        // the one still closing.
        await Wait.Until(() => !ui.IsOpen(offer.AssetBundle.GetScreenType()));
        offer.OpenScreen(ui);
    }

    /// <param name="holder">The manager that holds the offer's screen, open or not.</param>
    private InfiniteOfferScreenProperties? FinishChosenOffer(out UIManager? holder)
    {
        holder = null;
        if (!IsLoaded || ChosenOffer is not { } chosen) return null;

        var offer = InfiniteOfferScreenProperties.For(chosen.Identifier, Assets.Get<InfiniteOfferAssetContainer>())!;
        if (SceneContextHelper.TryResolveUsingDi(SceneContextType.Latest, out UIManager? ui)
            && ui.TryGetScreen(offer.AssetBundle.GetScreenType(), out _)) holder = ui;
        holder?.TryClose(offer.AssetBundle.GetScreenType());

        // An offer that is not running is left alone, so its cooldown is not started again.
        if (offer.EventData.HasActiveOffer()) offer.EventData.FinishOffer(chosen.OfferCooldownInSeconds);
        return offer;
    }
}
