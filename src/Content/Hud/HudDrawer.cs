/*
 * Builds the drawer and the button that opens it, then fades the sheet in and out. HudSlots places
 * entries in the grid, and Join ties each one to the closing, the dot and the lock. From then on
 * OnLateUpdate reads the state from the close button each frame and makes the sheet follow.
 */
using Gameplay.NewRoomEnemyConfig.UI;

namespace Grimhold.Content;

/// <summary>
/// The sheet of rarely used buttons. Closed, it is only invisible: its entries stay active and keep their badges up to
/// date, which the dot needs.
/// </summary>
internal sealed class HudDrawer : Element
{
    private const float FadeSeconds = 0.12f;
    private const float ClosedScale = 0.85f;
    private const int Columns = 3;

    /// <summary>The level at which the entries open that are locked at first.</summary>
    private const int FirstOpenLevel = 2;

    private static readonly Vector2 Cell = new(150, 148);

    private LeftHubButton _hub = null!;
    private HubLockedStatePanel _locks = null!;
    private Group _sheet = null!;

    /// <summary>The entry with the drawer's own button.</summary>
    public SceneObject Opener { get; private set; } = null!;

    public Grid Entries { get; private set; } = null!;

    /// <param name="opener">The entry that becomes the drawer's own button.</param>
    public static HudDrawer AddTo(Element parent, Rect opener)
    {
        // HudSlots builds a drawer for the classic display too, where its grid stays empty and the
        // opener therefore hidden.
        var drawer = parent.Put("Drawer", new HudDrawer()).Stretch();
        drawer.Object.Add(new Canvas { Order = CanvasOrders.Drawer });
        drawer.AddSheet();

        var open = opener.AddHudButton(Icons.Menu);
        var close = opener.AddRoundButton("Close drawer", Icons.Close, ButtonColor.Red, HudLayout.ButtonSize).Hidden();
        drawer.Opener = opener.Object;
        drawer._locks = drawer.Object.Add<HubLockedStatePanel>();
        // Both buttons share the opener's entry. The close button doubles as the record of the
        // state: the drawer counts as open while its object is active.
        drawer._hub = opener.Add(new LeftHubButton
        {
            _hubButton = open.Button,
            _hubCloseButton = close,
            _hubObject = close.Object,
            _notificationImage = open.Badge.notificObj,
        });
        return drawer;
    }

    public void Join(HudButton entry, HudSlot slot)
    {
        // A press on an entry also closes the drawer, besides what the feature wires to the
        // button.
        entry.Button.OnClick.Wire(_hub, hub => hub.OnHubCloseClick());
        if (slot.LightsDot) _hub._notifObjects.Add(entry.Badge.notificObj);
        if (slot.CaptionKey is { } key)
            entry.AddLabel("Caption", key, TextStyles.Heading with { Size = 27 }).AlongBottom(38);
        if (!slot.IsLockedAtFirstLevel) return;

        // Both lists grow together, so a look and its button have the same index. Keep the two
        // lines paired.
        _locks._lockedStates.Add(AddLockedLook(entry.Button));
        _locks._lockedButtons.Add(entry.Button);
    }

    protected override void OnLateUpdate()
    {
        // An empty drawer has no button.
        Opener.SetActive(HasEntries());

        var isOpen = _hub._hubObject.IsActive;
        // Set before the early return and not faded, so a closing sheet stops catching presses at
        // once.
        _sheet.CatchesInput = isOpen;
        // The exact comparison works because MoveTowards ends on its goal without overshooting.
        if (_sheet.Alpha == (isOpen ? 1 : 0)) return;

        // At 60 frames a second a step is 0.0167 / 0.12 = 0.139, so the fade takes 8 frames. Real
        // time is used, and the scale follows the alpha.
        _sheet.Alpha = Mathf.MoveTowards(_sheet.Alpha, isOpen ? 1 : 0, Time.RealDelta / FadeSeconds);
        _sheet.Transform.LocalScale = new Vector3(float.Lerp(ClosedScale, 1, Ease.OutBack.At(_sheet.Alpha)));
    }

    private void AddSheet()
    {
        // Right of the left column, at 14 + 104 = 118, and 140 - 28 = 112 below the top, so the
        // paper begins 28 above the column.
        var paper = this.AddPanel("Sheet")
            .At(Anchor.TopLeft, HudLayout.Edge + HudLayout.ButtonSize, 28 - HudLayout.ColumnTop);
        _sheet = paper.Object.Add(new Group { Alpha = 0, CatchesInput = false });
        Entries = paper.Object.Add(
            new Grid { Columns = Columns, CellSize = Cell, Spacing = new(4, 12), Padding = new(40, 44, 40, 48) });
        paper.Object.Add<FitSize>();
    }

    private static SceneObject AddLockedLook(IconButton button)
    {
        var look = button.Rect.AddElement("Locked").Stretch();
        look.AddIcon("Padlock", Icons.Lock, 60).On(Anchor.TopRight, -14, -16);
        var style = TextStyles.Caption with { Size = 26, Outline = 3 };
        look.AddRoundPill("Opens in", 140, 42).On(Anchor.Bottom, 0, 8)
            .AddLabel("World", LocaHelper.GetText("stage_number", FirstOpenLevel), style).Stretch(12, 0, 12, 2);

        look.Object.SetActive(false);
        return look.Object;
    }

    /// <summary>
    /// Asks for each entry's own switch, which its feature sets, whatever the state of its parents.
    /// Locked entries count as well.
    /// </summary>
    private bool HasEntries()
    {
        for (var i = 0; i < Entries.Object.ChildCount; i++)
        {
            if (Entries.Object.ChildAt(i).IsActiveSelf) return true;
        }

        return false;
    }
}
