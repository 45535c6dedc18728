/*
 * Builds the tutorial's panels in code and hands the finished widgets to the fields of each
 * screen's components. The advice, placement, name and brain power panels start from AddSheet, a
 * popup that cannot be closed, and end with AddContinue, which gives the panel its button. The
 * profile and base intros both start from the same button intro and differ in how a press is
 * handled. The raid texts are hidden cards, and the hand screen puts a spotlight and four hands on
 * one cover, so that they go wherever it goes.
 */
using Corvane.BuiltInTransitions;

namespace Grimhold.Content;

/// <summary>The tutorial's panels and its hand.</summary>
internal static class TutorialScreens
{
    /// <summary>Canvas units: more than any window has.</summary>
    private const float Far = 8000;

    private const float HandSize = 170;

    /// <summary>
    /// Adds a hidden hand that points at its parent from below, or turned by a number of quarter turns.
    /// </summary>
    public static SceneObject AddPointingHand(this SceneComponent parent, int quarters)
    {
        // The order follows the quarter turns, and a number outside 0 to 3 throws. One quarter
        // takes the left edge and turns the hand by -90 degrees, so that it points right, into the
        // parent.
        Vector2[] sides = [Anchor.Bottom, Anchor.Left, Anchor.Top, Anchor.Right];
        var holder = parent.Object.AddElement($"Hand {quarters}").Sized(0).On(sides[quarters]);
        holder.Transform.LocalRotation = Quaternion.Euler(0, 0, -90 * quarters);
        // The holder has no size, so the hand turns about a point on the parent's edge. The
        // picture's offset of 20 and -40 turns with it, which is why one offset serves all four
        // sides.
        holder.AddIcon("Picture", Icons.Hand, HandSize).On(Anchor.Center, 20, -40).Object.Add(IntroWidgets.Beckoning());
        holder.Object.SetActive(false);
        return holder.Object;
    }

    /// <summary>A sheet at the foot of the window, which leaves in view what it speaks of.</summary>
    public static void BuildAdvice(TutorialPanel panel, string topic, Sprite picture, bool dims)
    {
        var popup = AddAdvice(panel, topic, picture);
        // Only the two colours go to alpha 0. The curtain itself stays, but what lies behind it is
        // seen undimmed.
        if (!dims) popup.Curtain.LowerColor = popup.Curtain.Color = Color.White.WithAlpha(0);

        AddContinue(panel, popup);
    }

    /// <summary>Below the advice, a hand acts it out: a press on a unit's card, then one on a tile.</summary>
    public static void BuildPlacement(T4PlaceUnitsPanel panel)
    {
        // Half the way that the hand travels: from the card at -200 to the tile at 200 it covers
        // 400 of the strip's 832.
        const float reach = 200;

        var popup = AddAdvice(panel, "place", Icons.Of(LootType.Hammer_1));
        var strip = popup.Body.AddImage("Example", Skin.Plate, UpgradeWidgets.Velvet).Sized(832, 250);
        strip.AddSlot("Card", Icons.OfUnit(BaseDefence.StarterUnit)).Sized(170).On(Anchor.Center, -reach, 14);
        strip.AddIcon("Arrow", Icons.ArrowRight, 80).On(Anchor.Center, 0, 14);
        var tile = strip.AddImage("Tile", Skin.Plate, Palette.Leaf).Sized(150).On(Anchor.Center, reach, 14);

        // Added after the card and the tile so that it lies over them. The drag sits on the holder
        // without size, whose position is the point that presses, while the picture hangs beside
        // it.
        var hand = strip.Rect.AddElement("Hand").Sized(0).On(Anchor.Center, -reach, 14);
        hand.AddIcon("Picture", Icons.Hand, 130).On(Anchor.Center, 12, -66);
        hand.Add(new TutorialHandDrag { target = tile.Transform, scaleDuration = 0.25f, handScale = 0.8f });
        AddContinue(panel, popup);
    }

    public static void BuildName(T1BaseNamePanel panel)
    {
        var popup = AddSheet(panel, "tutorial_name_title");
        popup.Body.AddParagraph("Line", "tutorial_name").Sized(820, 170).Fitting().Style = TextStyles.Heading;
        popup.Body.AddElement("Naming").Sized(720, 180).AddBaseNameEditor(left: 0);
        AddContinue(panel, popup);
    }

    public static void BuildBrainPower(T1BrainPowerPanel panel)
    {
        var popup = AddSheet(panel, "base_brain_power").AtFoot();
        var plate = popup.Body.AddImage("Card", Skin.Plate, UpgradeWidgets.Velvet).Sized(832, 340);
        var stage = plate.Rect.AddElement("Station").Sized(260).At(Anchor.TopLeft, 20, -14);
        stage.AddRays(280);
        // The left inset of 300 clears the station, which ends at 20 + 260 = 280. The insets of 36
        // and 34 leave 270 of the plate's 340, just enough for three facts of 90.
        var facts = plate.Rect.AddElement("Facts").Stretch(300, 36, 30, 34);
        // The captions are set here from their keys, while the level, power and multipliers start
        // without values and are reached through this component's fields.
        plate.Object.Add(new BaseInfoTutorialUI
        {
            _baseIcon = stage.AddIcon("Icon", HubIcons.Station, 210).Object,
            _avatarWidget = stage.AddAvatar("Avatar", 180, isPlayers: true, canBePressed: false).Object,
            _baseLevelLabel = stage.AddLabel("Level", "", TextStyles.Button).AlongBottom(70, -40),
            _efficentPowerLabel =
                AddFact(0, "base_brain_power").AddLabel("Power", "", TextStyles.Amount, Anchor.Right).Stretch(),
            _multiplierCurrent = AddMultiplier(1, "base_multiplier"),
            _multiplierMaxCurrentLabel = AddMultiplier(2, "tutorial_highest"),
        });
        popup.Body.AddParagraph("Line", "tutorial_power").Sized(820, 340).Fitting().Style = TextStyles.Heading;
        AddContinue(panel, popup);

        Rect AddFact(int line, string key)
        {
            var row = facts.AddElement(key).AlongTop(90, line * 90);
            row.AddLabel("Caption", key, TextStyles.Caption, Anchor.Left).Stretch(0, 0, 220, 0);
            return row.AddElement("Value").AlongRight(210);
        }

        MultiplierUI AddMultiplier(int line, string key)
        {
            var multiplier = AddFact(line, key).AddMultiplier("Multiplier", size: 48);
            multiplier._label.Stretch().Align = Anchor.Right;
            return multiplier;
        }
    }

    public static void BuildProfileIntro(ProfileButtonIntro screen)
    {
        var intro = screen.AddButtonIntro(Icons.Of(LootType.BrainOrb), ButtonColor.Violet);
        // The handler gets the button itself and the screen keeps the handler, so no press is
        // wired here, unlike in the base's intro.
        screen.ProfileButtonHandler = screen.Object.Add(new ProfileButtonHandler { _button = intro.button });
    }

    public static void BuildBaseIntro(BaseButtonIntro screen)
    {
        var intro = screen.AddButtonIntro(HubIcons.Station, ButtonColor.Green);
        intro.isBaseButton = true;
        intro.button.OnClick.Wire(screen.Object.Add(new GoToBaseButton()), it => it.OnButtonClicked());
    }

    public static void BuildRaidTexts(T2InGameTextsPanel screen)
    {
        // These three share the default height, so two shown at once would cover each other. The
        // hint and the death text share a second spot, 280 higher.
        screen.InGameTexts =
        [
            AddText("tutorial_raid_goal", Icons.Of(LootType.Brain_1)),
            AddText("tutorial_raid_units", Icons.Warning),
            AddText("tutorial_raid_orbs", Icons.Of(LootType.BrainOrb)),
        ];
        screen.HintText = AddText("tutorial_raid_time", Icons.Info, height: 540);
        screen.DieText = AddText("tutorial_raid_death", Icons.Skull, height: 540);

        // They take no presses, so that the thumb can stay on the joystick.
        SceneObject AddText(string key, Sprite icon, float height = 260)
        {
            var card = screen.AddImage(key, Skin.Panel).Sized(960, 290).At(Anchor.Bottom, 0, height).Hidden();
            card.AddIcon("Icon", icon, 140).At(Anchor.Left, 60, 6);
            // The left inset of 226 clears the icon, which ends at 60 + 140 = 200.
            card.AddParagraph("Line", key, Anchor.Left).Stretch(226, 44, 56, 56).Style = TextStyles.Heading;
            card.Object.Add<SimpleScaleTransition>();
            card.Object.Add<TutorialAnimationPanel>();
            return card.Object;
        }
    }

    public static void BuildHand(TutorialHandPanel screen)
    {
        var clear = Color.White.WithAlpha(0);
        screen._raycaster = screen.Object.GetOrAdd<Group>();
        // Put before the cover so that it lies beneath it. It fills the screen, yet its alpha of 0
        // keeps it out of sight.
        screen._block = screen.Put("Block", new Image { Color = clear }).Stretch();

        var cover = screen.Put("Tutorial hand", new Image { Color = clear }).Sized(200).Hidden();
        var button = cover.Pressable();
        // The spotlight and the hands are children of the cover, so a press that shrank it would
        // shrink them too.
        button.PressedScale = 1;
        screen._spotlight = AddSpotlight(cover.Rect);
        // The hands stand in the order of their quarter turns, so index 0 is the one that points
        // from below. Each starts hidden. The rect is the cover's own: moving or resizing it takes
        // the spotlight and the hands along.
        screen.TutorialClick = cover.Object.Add(new TutorialHandButton
        {
            rect = cover.Rect,
            _button = button,
            _hands = [.. Enumerable.Range(0, 4).Select(quarters => cover.AddPointingHand(quarters))],
        });
    }

    /// <summary>Four shades that reach from its parent's edges beyond the window, and a frame between them.</summary>
    private static SceneObject AddSpotlight(Rect target)
    {
        // The hole is 6 wider than the target on each side, and the frame lies another 14 outside
        // it.
        var hole = target.AddElement("Spotlight").Stretch(-6);
        // A shade 8000 thick, set off by -8000, ends just on the hole's edge. The shades above and
        // below are also 8000 wider on each side and so cover the corners. Those at the left and
        // right keep to the hole's height, because two half-clear shades on one another would look
        // darker.
        AddShade("Above").AlongTop(Far, -Far, sides: -Far);
        AddShade("Below").AlongBottom(Far, -Far, sides: -Far);
        AddShade("Left").AlongLeft(Far, -Far);
        AddShade("Right").AlongRight(Far, -Far);
        hole.AddImage("Frame", Skin.Outline, Palette.Gold).Stretch(-14);
        return hole.Object;

        Image AddShade(string name) => hole.AddImage(name, null, Palette.Night.WithAlpha(0.5f));
    }

    /// <summary>
    /// The topic gives both text keys: "place" leads to tutorial_place_title and tutorial_place.
    /// Picture, gap and text fill the row exactly: 220 + 30 + 590 = 840.
    /// </summary>
    private static PopupFrame AddAdvice(TutorialPanel panel, string topic, Sprite picture)
    {
        var popup = AddSheet(panel, $"tutorial_{topic}_title").AtFoot();
        var advice = popup.Body.AddRow("Advice", spacing: 30).Sized(840, 220).Fitting();
        advice.AddSlot("Picture", picture).Sized(220);
        advice.AddParagraph("Line", $"tutorial_{topic}", Anchor.Left).Sized(590, 220).Fitting().Style =
            TextStyles.Heading;
        return popup;
    }

    private static PopupFrame AddSheet(TutorialPanel panel, string titleKey) =>
        panel.AddPopup(titleKey, closable: false).Stacked(spacing: 30);

    private static PopupFrame AtFoot(this PopupFrame popup)
    {
        popup.Sheet.At(Anchor.Bottom, 0, 60);
        return popup;
    }

    /// <summary>
    /// Call it last: the body is a stack, so the button lands below what is already there. The
    /// sheet has no close button, so a panel built without this call would offer no button to leave
    /// it.
    /// </summary>
    private static void AddContinue(TutorialPanel panel, PopupFrame popup)
    {
        panel.ContinueButton = popup.Body.AddButton("Continue", "ui_okay").Sized(480, 150);
        panel.ContinueButton.Object.Add<EscapeAnswer>();
    }
}
