/*
 * Lays out the level-up screen on a RogueliteBuffPanel. Build sets up a stage of fixed size, fills
 * it from top to bottom with title, level, perk cards and the offer to take all, and stores in the
 * panel's fields the parts it has to drive.
 */
using Zentar.BuiltInTransitions;

namespace Grimhold.Content;

/// <summary>The layout of a level-up: three cards over the dimmed game, and below them the offer to take all.</summary>
internal static class PerkChoiceScreen
{
    private const float Spacing = 24;

    public static void Build(RogueliteBuffPanel screen)
    {
        screen.transition = screen.Object.Add(new SimpleFadeTransition { openDuration = 0.4f });
        var stage = screen.Object.Rect.AddElement("Stage").Sized(1080, 1640);
        stage.AddRays(900).On(Anchor.Top, 0, -130);

        var title = stage.AddLabel("Title", "perks_level_up", TextStyles.Banner).AlongTop(140, 40, sides: 60);
        title.Object.Add(new PopIn { From = 1.8f, Sound = SoundKeys.Reward });
        screen._levelText = stage.AddLabel("Level", "", TextStyles.Amount).AlongTop(70, 180, sides: 60);

        // Three cards need 3 × (290 + 24) = 942 units and end at 1232. The offer starts at 1640 -
        // 110 - 230 = 1300, so a fourth card would run into it.
        var cards = stage.Put("Cards", new Column { Spacing = Spacing, Align = Anchor.Center })
            .AlongTop(RogueliteUtils.BuffShowCount * (PerkCards.Height + Spacing), 290);
        screen._rogueliteBuffViews =
            [.. Enumerable.Range(1, RogueliteUtils.BuffShowCount).Select(place => cards.AddPerkCard($"Card {place}"))];

        // Caption and buttons share this parent, so the panel can show or hide the whole offer
        // through one object.
        var all = stage.AddElement("Take all").AlongBottom(230, 110);
        all.AddLabel("Caption", "perks_take_all", TextStyles.Amount).AlongTop(70, sides: 60);
        var buttons = all.AddRow("Buttons").AlongBottom(PurchaseWidgets.Size.Y);
        screen._getAllObject = all.Object;
        // No price is set here; until the panel gives one, the button sells nothing.
        screen._gemButton = buttons.AddLootPurchase("Gems").Silent();
        screen._rewardedButton = buttons.AddVideoPurchase("Video", AdsPlacementType.RogueliteDoubleBuff).Silent();
    }
}
