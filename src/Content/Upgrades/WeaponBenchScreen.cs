/*
 * Builds the object tree of the bench popup and hands its images and labels to the components that
 * fill them later; nearly every text and picture starts empty. Build makes the showcase first,
 * then the offer, the buy button and the view for a maxed weapon, and ties these to the states
 * Available, Locked and Maxed. The element called main is the hub: the buy button, the maxed note,
 * the states and the celebration window are attached to it, so it has to exist before them. The
 * portrait of the held weapon is built three times, and each copy joins screen.HeldWeapon.
 */
using static Grimhold.Progression.GenericStatesHandler;

namespace Grimhold.Content;

/// <summary>The weapon bench: the held weapon beside the next one, and the upgrades between them.</summary>
internal static class WeaponBenchScreen
{
    private const float ShowcaseHeight = 620;
    private const float PortraitWidth = 370;
    private const float VisibleRows = 4.5f;
    private const int CelebratedStats = 3;

    private static readonly TextStyle Trait = TextStyles.Note with { Color = Palette.Cream };
    /// <summary>
    /// The styles are records in use: the celebration takes copies by "with", at size 56 here and
    /// 42 for the trait, so these shared ones stay as they are.
    /// </summary>
    private static readonly TextStyle Power = TextStyles.Amount with { Size = 36, Color = Palette.Gold };

    public static void Build(WeaponNewUpgradePopup screen)
    {
        var popup = screen.AsBench("bench_weapons", ShowcaseHeight + 10, VisibleRows);
        var view = screen.UpgradeGroupView;

        var showcase = popup.Body.AddImage("Showcase", Skin.Plate, UpgradeWidgets.Velvet)
            .AlongTop(ShowcaseHeight, sides: 4);
        // One element is stored in the view and kept in main, so what the helpers below set on
        // main is what the view sees.
        var main = view.MainUpgradeElement = showcase.Object.Add(new NewUpgradeElement { NewUpgradeGroupView = view });

        var offer = AddOffer(showcase, screen);
        var buy = showcase.AddBuyButton(main, ButtonColor.Orange).Sized(400, 140).At(Anchor.Bottom, 0, 18);
        buy.Label.Style = TextStyles.Button;
        // The costs layout is taken as set once AddBuyButton has been given main; without one this
        // line would throw, so it can't move above that call.
        main.NewUpgradeCostsLayout!.Notification = buy.AddBadge().Object;
        var best = AddBest(showcase, screen, main);

        // The offer belongs to two states: with the buy button when the upgrade is available, with
        // the progress bar when it is locked. The best view stands alone, so a new part must be
        // listed under each state that shows it.
        main.GenericStatesHandler = showcase.Object.Add(new GenericStatesHandler
        {
            StateObjects =
            [
                State.Available.Shows(offer, buy),
                State.Locked.Shows(offer, AddProgress(showcase, view)),
                State.Maxed.Shows(best),
            ],
        });
        main.UpgradePopupWindow = AddCelebration(screen);
    }

    private static Rect AddOffer(Image showcase, WeaponNewUpgradePopup screen)
    {
        var offer = showcase.Rect.AddElement("Offer").Stretch();
        // The centres are 430 apart and each portrait is 370 wide, which leaves a gap of 60. The
        // arrow of 90 therefore overlaps each frame by 15.
        var (held, heldLevel) = AddPortrait(offer, "Held", x: -215, shines: false);
        var (next, nextLevel) = AddPortrait(offer, "Next", x: 215, shines: true);
        offer.AddIcon("Arrow", Icons.ArrowRight, 90).On(Anchor.Top, 0, -170);
        // Of the two portraits only the next one gets a trait label; the held one is left without,
        // so code that fills portraits has to cope with that.
        next.Trait = offer.AddLabel("Trait", "", Trait).AlongTop(50, 400, sides: 30);

        // HeldWeapon is added to, not assigned, because the best view and the celebration
        // contribute portraits as well; NextWeapon has just this one.
        screen.HeldWeapon.Add(held);
        screen.NextWeapon = next;
        (screen.UpgradeGroupView.CurrentLevel, screen.UpgradeGroupView.NextLevel) = (heldLevel, nextLevel);
        return offer;
    }

    private static Rect AddProgress(Image showcase, NewUpgradeGroupView view)
    {
        // Height 140 and offset 18 are those of the buy button, so the progress takes over its
        // strip when the state changes. Change both together.
        var progress = showcase.Rect.AddElement("Progress").AlongBottom(140, 18, sides: 60);
        // The bar covers 14 to 74 from the top of the strip; the hint covers the lowest 48 above a
        // margin of 6, which is 86 to 134, so they stay 12 apart.
        var bar = progress.AddBar("Bar", Palette.Gold, height: 60).AlongTop(60, 14, sides: 30);
        bar.AddIcon("Lock", Icons.Lock, 88).On(Anchor.Right, -6, 4);
        progress.AddLabel("Hint", "bench_unlock_hint", TextStyles.Caption).AlongBottom(48, 6);
        (view.ProgressSlider, view.ProgressText) = (bar.Filling, bar.Label);
        return progress;
    }

    /// <summary>Takes the offer's place when there is no further weapon.</summary>
    private static Rect AddBest(Image showcase, WeaponNewUpgradePopup screen, NewUpgradeElement main)
    {
        var best = showcase.Rect.AddElement("Best").Stretch(0, 30, 0, 0);
        // Only the portrait is kept. Its level label is handed to nobody here, unlike those of the
        // offer, which become CurrentLevel and NextLevel.
        screen.HeldWeapon.Add(AddPortrait(best, "Held", x: 0, shines: true).Portrait);
        best.AddIcon("Crown", Icons.Crown, 90).At(Anchor.Bottom, 0, 96);
        main.MaxedKey = "bench_maxed";
        main.MaxedNote = best.AddLabel("Note", "", TextStyles.Amount).AlongBottom(60, 30, sides: 30);
        return best;
    }

    /// <summary>
    /// Returns the level label beside the portrait, since it goes to the upgrade view and not to
    /// the portrait. A shining portrait gets rays and a larger icon, 250 instead of 200.
    /// </summary>
    private static (WeaponPortrait Portrait, Label Level) AddPortrait(Rect parent, string name, float x, bool shines)
    {
        var frame = parent.AddElement(name).Sized(PortraitWidth, 380).At(Anchor.Top, x, -12);
        if (shines) frame.AddRays(PortraitWidth).On(Anchor.Top, 0, -160);

        // The name sits 52 above the lower edge, exactly the height of the power label below it; a
        // taller power label needs a larger offset here.
        var portrait = frame.Add(new WeaponPortrait
        {
            Icon = frame.AddIcon("Icon", null, shines ? 250 : 200).On(Anchor.Top, 0, -160),
            Name = frame.AddLabel("Name", "", TextStyles.Amount).AlongBottom(56, 52),
            Power = frame.AddLabel("Power", "", Power).AlongBottom(52),
        });
        return (portrait, frame.AddLabel("Level", "", TextStyles.Caption).AlongTop(44, 4));
    }

    private static UpgradePopup AddCelebration(WeaponNewUpgradePopup screen)
    {
        var celebration = screen.AddCelebration(UpgradePopup.UpgradeType.Weapon, "bench_new_weapon", "bench_take");
        var stage = celebration.Object.Rect;
        // This portrait has no icon of its own, only texts. As part of HeldWeapon it is filled
        // along with the other two.
        screen.HeldWeapon.Add(stage.Add(new WeaponPortrait
        {
            Name = stage.AddLabel("Name", "", UpgradeWidgets.PrizeName).Sized(980, 120).On(Anchor.Center, 0, -100),
            Trait = stage.AddLabel("Trait", "", Trait with { Size = 42 }).Sized(980, 70).On(Anchor.Center, 0, -195),
            Power = stage.AddLabel("Power", "", Power with { Size = 56 }).Sized(980, 90).On(Anchor.Center, 0, -290),
        }));

        var stats = stage.AddRow("Stats").Sized(960, 170).On(Anchor.Center, 0, -460);
        // The spread runs the Select at once and once only, so exactly three rows are built, side
        // by side. Their plates take 900 of the 960 units, which leaves 60 for spacing; a fourth
        // would not fit.
        celebration.StatInfos = [.. Enumerable.Range(0, CelebratedStats).Select(_ => AddStat(stats))];
        return celebration;
    }

    private static UpgradeStatRow AddStat(Row stats)
    {
        // The icon ends at 16 + 84 = 100, and both labels start at 112, so a larger icon means
        // moving them too.
        var plate = stats.AddImage("Stat", Skin.Plate, UpgradeWidgets.Velvet).Sized(300, 140);
        return plate.Object.Add(new UpgradeStatRow
        {
            Icon = plate.AddIcon("Icon", null, 84).At(Anchor.Left, 16),
            Title = plate.AddLabel("Title", "", Trait with { Size = 30 }, Anchor.Left).Stretch(112, 18, 12, 76),
            Value = plate.AddLabel("Value", "", TextStyles.Amount, Anchor.Left).Stretch(112, 62, 12, 18),
        });
    }
}
