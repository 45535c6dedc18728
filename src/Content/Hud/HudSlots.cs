using Gameplay.NewRoomEnemyConfig.UI;
using UI.Menu;

namespace Grimhold.Content;

/// <summary>The areas of the heads-up display. Each lays out the entries that are shown, and leaves no gaps.</summary>
public sealed class HudSlots : Element
{
    /// <summary>Leaves space for the timer or multiplier that hangs below some buttons.</summary>
    public const float ButtonGap = 26;

    private readonly Dictionary<HudArea, Element> _areas = [];
    private readonly Dictionary<SceneObject, int> _orders = [];

    /// <summary>Never active: holds the entries of other modes, so that their features cannot show them.</summary>
    private Rect _otherModes = null!;

    /// <summary>Null in the classic display.</summary>
    internal HudDrawer? Drawer { get; private set; }

    /// <summary>Null in the display that has a drawer.</summary>
    internal HudFold? Fold { get; private set; }

    /// <summary>What the player presses to see the entries of <see cref="HudArea.Drawer"/>.</summary>
    internal SceneObject EntriesOpener => Drawer?.Opener ?? Fold!.Toggle;

    /// <summary>An empty entry of the size of a button.</summary>
    internal Rect Add(HudSlot slot)
    {
        var area = slot.ShowsIn(GameModeController.currentGameMode) ? _areas[slot.Area].Rect : _otherModes;
        var entry = area.AddElement(slot.Name).Sized(HudLayout.ButtonSize);
        entry.Object.SiblingIndex = area.Object.Children.Count(
            other => other != entry.Object && _orders.GetValueOrDefault(other, int.MaxValue) <= slot.Order);
        _orders[entry.Object] = slot.Order;
        if (slot.Area != HudArea.Drawer || Drawer is null) entry.Add(new IndicatorObstacle());
        return entry;
    }

    internal static void AddTo(CanvasMain main)
    {
        var slots = main.ButtonsLayout.Rect.Put("Slots", new HudSlots()).Stretch();
        slots._otherModes = slots.Rect.AddElement("Other modes");
        slots._otherModes.Object.SetActive(false);
        slots._areas[HudArea.Bar] = slots.Put("Bar", new Group()).Sized(0).On(Anchor.Top, 0, -HudLayout.BarLine);

        var rest = slots.Put("Entries", new Group()).Stretch();
        rest.Object.Add<HideAtUpgradeStationsUI>();
        slots.AddAreas(rest);

        var opener = slots.Add(HudSlot.Drawer);
        var (drawer, fold) = (HudDrawer.AddTo(rest, opener), HudFold.AddTo(slots.Add(HudSlot.Fold)));
        slots.Object.Add(new BurgerMenuToggler
        {
            _newUIElements = [drawer.Object, opener.Object],
            _legacyUIElements = [fold.Object],
        });

        var hasDrawer = CanvasMain.HubConfig.IsNewUIEnabled;
        if (hasDrawer) (slots.Drawer, slots._areas[HudArea.Drawer]) = (drawer, drawer.Entries);
        else (slots.Fold, slots._areas[HudArea.Drawer]) = (fold, fold.Entries);
    }

    private void AddAreas(Element parent)
    {
        _areas[HudArea.LeftColumn] = AddColumn("Left").At(Anchor.TopLeft, HudLayout.Edge, -HudLayout.ColumnTop);
        _areas[HudArea.RightColumn] = AddColumn("Right").At(Anchor.TopRight, -HudLayout.Edge, -HudLayout.ColumnTop);

        var rows = parent.Put("Rows", new Column { Spacing = 8, Align = Anchor.Top })
            .Sized(HudLayout.BarWidth, 0).At(Anchor.Top, 0, -HudLayout.RowsTop);
        _areas[HudArea.UnderBar] = rows;
        _areas[HudArea.StatusRow] = rows.AddRow("Status").Sized(HudLayout.BarWidth, HudLayout.StatusHeight);

        Column AddColumn(string name) =>
            parent.Put(name, new Column { Spacing = ButtonGap, Align = Anchor.Top }).Sized(HudLayout.ButtonSize, 0);
    }
}
