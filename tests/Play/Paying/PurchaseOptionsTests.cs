/*
 * Checks the handler that turns a list of purchase requests into buttons and reports on them by
 * option. Tests pass requests to Initialize, or set purchaseConfig on a template that builds its
 * buttons when copied into the scene. They then find the buttons below the handler and press them.
 * Request writes a name to Events when its option is bought, and Listen adds the handler's own
 * events, so a comparison of Events shows both what happened and in which order.
 */
using Grimhold.Content;

namespace Grimhold.Tests;

public sealed class PurchaseOptionsTests : Counter
{
    private static readonly PurchaseOption Free = new(PurchaseType.Free);
    private static readonly PurchaseOption Gems = new(PurchaseType.Loot, "Gem_1", 10);

    [Fact]
    public void Each_request_gets_a_button_that_reports_under_its_option()
    {
        var handler = Listen(Canvas.AddPurchaseOptions("Options"));
        handler.Initialize(Request(Free, "old"));
        handler.Initialize(Request(Gems, "bought"), Request(Free, "taken"));
        Give(LootType.Gem_1, 10);
        // Three requests were made over two calls, yet two buttons remain, because the second
        // Initialize discards the button of the first.
        Assert.Equal(2, handler.FindAllBelow<PurchaseButton>().Count);

        // The lookup succeeds with a cost of 99 although the button costs 10, so cost plays no
        // part in identifying an option.
        Assert.True(handler.TryGetPurchaseButton(Gems with { Cost = 99 }, out var button));
        Stage.Press(button);

        // The first entry comes from the discarded "old" request and the next two from the second
        // Initialize. Giving 10 gems makes Loot available, and the press spends them, so it turns
        // unavailable before "bought" is written. The handler is no longer in progress when the
        // end is reported.
        Assert.Equal(
            [
                "Free can True", "Loot can False", "Free can True", "Loot can True",
                "Loot starts True", "Loot can False", "bought", "Loot ends True False",
            ],
            Events);
    }

    [Fact]
    public void A_repeated_unknown_or_mistyped_option_is_skipped_and_the_rest_are_sold()
    {
        var handler = Canvas.AddPurchaseOptions("Options");
        Stage.ExpectError("Trying to register Loot twice!");
        Stage.ExpectError("Button prefab for None is null!");
        Stage.ExpectError("names nothing to pay with");

        // Of five requests two survive. The second Gems differs in cost alone and counts as a
        // repeat, default has no button prefab, and "Gme" names no loot. None of them may stop
        // Free, which comes last.
        handler.Initialize(
            Request(Gems), Request(Gems with { Cost = 3 }), Request(default), Request(Gems with { Identifier = "Gme" }),
            Request(Free));

        Assert.Equal([(Gems, 10u), (Free, 0u)], handler.FindAllBelow<PurchaseButton>().Select(Describe));
        handler.SetOptionEnableState(Free, false);
        Assert.Equal([true, false], handler.FindAllBelow<PurchaseButton>().Select(button => button.IsEnabled));

        // The cost is listed beside the option because options that differ in cost alone count as
        // the same one. The 10 shows that the first request won over the one that costs 3.
        static (PurchaseOption, uint) Describe(PurchaseButton b) => (b.PurchaseOption, b.PurchaseOption.Cost);
    }

    [Fact]
    public void A_button_of_the_scene_is_reused_without_its_earlier_offer_and_hidden_when_it_has_none()
    {
        var button = Canvas.AddFreePurchase("Take");
        var handler = Canvas.Object.Add(
            new PurchaseOptionsHandler { buttonPrefabs = new((PurchaseType.Free, button)) });
        // The scene's button is found under its option before any Initialize, so adding the
        // handler is enough to register it.
        Assert.True(handler.TryGetPurchaseButton(Free, out _));

        handler.Initialize(Request(Free, "old"));
        // The reused button must drop the callback of "old"; otherwise one press would write two
        // names and Assert.Single would fail.
        handler.Initialize(Request(Free, "new"));
        Stage.Press(button);
        // An empty request list hides the button but must not destroy it, since it belongs to the
        // scene and may be offered again.
        handler.Initialize();

        Assert.Equal(("new", true, false), (Assert.Single(Events), button.IsAlive(), button.Object.IsActive));
    }

    [Fact]
    public void A_template_with_options_of_its_own_builds_its_buttons_when_it_is_shown()
    {
        var template = SceneObject.Template("Offer").Rect.AddPurchaseOptions("Options");
        // The options have to be set on the template before Copy, because the copy builds its
        // buttons from them as it enters the scene.
        template.purchaseConfig = [new LootPurchaseOptionData(LootType.Gem_1, 10), new FreePurchaseOptionData()];

        var handler = template.Copy(Canvas.Object);
        Assert.Equal([Free], handler.FindAllBelow<PurchaseButton>().Select(button => button.PurchaseOption));

        Give(LootType.Gem_1, 10);
        // The gem button was missing from the first search while it could not be paid. Once 10
        // gems arrive it appears in front of Free, so it kept its configured place while hidden.
        Assert.Equal([Gems, Free], handler.FindAllBelow<PurchaseButton>().Select(button => button.PurchaseOption));
    }

    [Fact]
    public void Only_wallet_prices_and_videos_of_a_template_hide_while_they_cannot_be_paid()
    {
        PurchaseOptionData[] options =
        [
            new CurrencyPurchaseOptionData(CurrencyType.KeyRare, 3), new ShardPurchaseOptionData("Wall", 5),
            new IapPurchaseOptionData("pack"), new RewardedVideoPurchaseOptionData(AdsPlacementType.LuckyWheel),
        ];

        // Each text holds the type, identifier, cost, whether the button hides when it cannot be
        // paid, and the advert placement. Currency and video give True, shards and store packs
        // False.
        Assert.Equal(
            [
                "Currency KeyRare 3 True None", "Shard Wall 5 False None", "IAP pack 0 False None",
                "RewardedVideo  0 True LuckyWheel",
            ],
            options.Select(data => data.GetOption(null)).Select(it =>
                $"{it.Option.PurchaseType} {it.Option.Identifier} {it.Option.Cost} {it.DisableWhenNotEnough} "
                + it.AdsPlacementType));
    }

    [Fact]
    public void One_option_is_switched_off_or_relabelled_without_the_others()
    {
        var handler = Canvas.AddPurchaseOptions("Options");
        handler.Initialize(Request(Free, "taken"), Request(Gems, "bought"));
        Give(LootType.Gem_1, 10);
        var buttons = handler.FindAllBelow<PurchaseButton>();

        // Free is locked and Gems relabelled, so each change would show if it reached the other
        // button. Both are pressed, yet only "bought" is written.
        handler.SetOptionInteractionState(Free, false);
        handler.SetOptionText(Gems, "Deal");
        Stage.Step();
        buttons.ForEach(button => Stage.Press(button));

        Assert.Equal(["bought"], Events);
        Assert.Equal([false, true], buttons.Select(button => button.buttonTmp!.Text == "Deal"));
    }

    private PurchaseOptionRequest Request(PurchaseOption option, string name = "") =>
        new(option, Shop, () => Events.Add(name));

    /// <summary>
    /// IsPurchaseInProgress is read at the moment of each event, which makes the order of flag and
    /// event part of the expected text.
    /// </summary>
    private PurchaseOptionsHandler Listen(PurchaseOptionsHandler handler)
    {
        handler.OnOptionAvailabilityChanged += (option, can) => Events.Add($"{option.PurchaseType} can {can}");
        handler.OnPurchaseStart += option => Events.Add($"{option.PurchaseType} starts {handler.IsPurchaseInProgress}");
        handler.OnPurchaseConcluded += (option, isPaid) =>
            Events.Add($"{option.PurchaseType} ends {isPaid} {handler.IsPurchaseInProgress}");
        return handler;
    }
}
