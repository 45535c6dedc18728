namespace Grimhold.Content;

/// <summary>
/// What the classic display has in place of the drawer: the end of the left column folds away, with all badges. A dot on
/// its toggle tells of them.
/// </summary>
public sealed class HudFold : SceneComponent
{
    private const float ToggleSize = 76;

    /// <summary>How far badges and countdowns reach beyond the sides of a button.</summary>
    private const float Overhang = 24;

    private readonly List<SceneObject> _badges = [];
    private UINotificLayout _layout = null!;

    /// <summary>Shown while a lit badge is folded away.</summary>
    public SceneObject Dot { get; private set; } = null!;

    public SceneObject Toggle { get; private set; } = null!;

    /// <summary>The part that folds.</summary>
    public Column Entries { get; private set; } = null!;

    internal static HudFold AddTo(Rect entry)
    {
        entry.Add(new Column { Align = Anchor.Top });
        var lit = entry.Put("Lit", new Column { Spacing = Widgets.Gap }).Sized(HudLayout.ButtonSize, 0);
        lit.Object.Add(new FitSize { FitsWidth = false });

        var hinge = entry.AddElement("Hinge").Sized(HudLayout.ButtonSize, 0);
        var folded = hinge.Put("Folded", new Column { Spacing = Widgets.Gap, Align = Anchor.Top })
            .Sized(HudLayout.ButtonSize + 2 * Overhang, 0).At(Anchor.Top);
        folded.Padding = new Padding(0, Widgets.Gap / 2, 0, 0);
        folded.Object.Add<Mask>();

        // The look of the folded state covers that of the open one, and vanishes when the column opens.
        var toggle = hinge.AddRoundButton("Fold", Icons.ArrowUp, ButtonColor.Violet, ToggleSize).On(Anchor.Top);
        var (face, arrow) = (toggle.Face.Copy(toggle.Object), toggle.Icon.Copy(toggle.Object));
        var layout = entry.Add(new UINotificLayout
        {
            AlwaysVisibleLayout = lit.Rect,
            HidableLayout = folded,
            ToggleButton = toggle.Rect,
            ArrowSprite = new(face, face.Sprite, face.Sprite),
            ArrowIcon = new(arrow, Icons.ArrowUp, Icons.ArrowDown),
            OpensDownwards = true,
        });
        toggle.OnClick.Wire(layout, column => column.OnLayoutClicked());
        var dot = toggle.AddBadge().Sized(46).On(Anchor.TopRight, -8, -8).Hidden().Object;
        return entry.Add(new HudFold { _layout = layout, Toggle = toggle.Object, Entries = folded, Dot = dot });
    }

    internal void Join(HudButton entry, HudSlot slot)
    {
        if (slot.LightsDot) _badges.Add(entry.Badge.notificObj);
    }

    protected override void OnUpdate() => Dot.SetActive(!_layout.IsOpened && _badges.Exists(static badge => badge.IsActive));
}
