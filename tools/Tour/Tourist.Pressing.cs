using Grimhold.Debug;

namespace Grimhold.Tour;

// Finding controls and pressing them with the pointer.
internal sealed partial class Tourist
{
    /// <summary>Seconds without a new popup after which no more come by themselves.</summary>
    private const double Quiet = 2.3;

    private const int MostPopups = 40;

    /// <summary>
    /// Presses a control: by its name ("Close"), by the end of its path ("Sound card/End/Sound"), or by the key of the
    /// text on it ("shop_buy"). Of several, the first that can be reached.
    /// </summary>
    /// <param name="within">Looks only below this.</param>
    public void Press(string name, SceneComponent? within = null) =>
        PressAny(name, () => ControlsBelow(within).FindAll(control => IsCalled(control, name)));

    /// <summary>Presses the control that this is or, failing that, the first one below it.</summary>
    public void Press(SceneComponent element) => PressAny(element.Object.Path, () => ControlsBelow(element));

    /// <summary>Presses an entry of the heads-up display, opening the drawer or the fold for it.</summary>
    public void Press(HudSlot slot)
    {
        var hud = WaitFor<HudSlots>();
        if (slot.Area == HudArea.Drawer && !Entry().Exists(CanReach))
            Press(hud.Drawer is null ? "Fold" : "Drawer", within: hud);
        PressAny(slot.Name, Entry);

        List<Control> Entry() => ControlsBelow(hud).FindAll(control => control.Object.Path.Contains($"/{slot.Name}/"));
    }

    /// <summary>Whether a control of that name could be pressed right now, without scrolling.</summary>
    public bool CanPress(string name) => ControlsBelow(null).Exists(found => IsCalled(found, name) && CanReach(found));

    /// <summary>Closes whatever is open or opens by itself, until the hero can be steered in peace.</summary>
    public void Dismiss()
    {
        for (var count = 0; HoldsWithin(Quiet, () => ScriptedPlayer.IsScreenInTheWay); count++)
        {
            if (count == MostPopups) throw new TourException($"There is no way past {TopAt(Thumb.Home)}.");

            Rest();
            if (ScriptedPlayer.IsScreenInTheWay) CloseTopmost();
        }
    }

    /// <summary>Closes what opens by itself, until a certain screen does.</summary>
    public T DismissUntil<T>() where T : UIScreenBase
    {
        for (var count = 0; count < MostPopups && Scenes.Find<T>() is null; count++)
        {
            WaitUntil(() => ScriptedPlayer.IsScreenInTheWay || Scenes.Find<T>() is not null);
            Rest();
            if (Scenes.Find<T>() is null) CloseTopmost();
        }

        return WaitFor<T>();
    }

    /// <summary>By Escape if it takes that, otherwise by a button that costs nothing, or by a tap.</summary>
    private void CloseTopmost()
    {
        var controls = ControlsBelow(null).FindAll(CanReach);
        var wayOn = controls.Find(control => control is Button && control.FindAbove<PurchaseButton>() is null);

        if (controls.Exists(control => control.Get<EscapeAnswer>() is not null)) Stage.Press(Key.Escape);
        else Stage.Press(wayOn is null ? Thumb.Home : MiddleOf(wayOn));
        Stage.Run(0.4);
    }

    private void PressAny(string what, Func<List<Control>> find)
    {
        Control? chosen = null;
        if (!HoldsWithin(Patience, () => (chosen = Choose(find())) is not null))
            throw new TourException($"Cannot press {what}: {WhyNot(find())}.");

        Stage.Press(MiddleOf(chosen!));
        Stage.Run(Pointers.DoubleClickSeconds);
    }

    /// <summary>Returns one that can be pressed and stands still; otherwise scrolls a little towards one.</summary>
    private Control? Choose(List<Control> controls)
    {
        if (controls.Find(CanReach) is not { } control)
        {
            _ = controls.Where(control => control.IsInteractable).Any(TryScrollTowards);
            return null;
        }

        var before = MiddleOf(control);
        Stage.Step(2);
        return CanReach(control) && Vector2.Distance(before, MiddleOf(control)) < 3 ? control : null;
    }

    private bool TryScrollTowards(Control control)
    {
        var list = control.FindAbove<ScrollView>();
        for (; list is not null; list = list.Object.Parent?.FindAbove<ScrollView>())
        {
            var window = list.Viewport.ScreenBox;
            var way = MiddleOf(control) - window.Center;
            var (beside, half) = list.Vertical ? (way.Y, window.Size.Y / 2) : (-way.X, window.Size.X / 2);
            if (MathF.Abs(beside) < half / 2 || TopAt(window.Center)?.FindAbove<ScrollView>() is null) continue;

            Stage.MoveTo(window.Center);
            Input.Inject(InputEvent.Wheel(MathF.Sign(beside) * Math.Max(1, MathF.Abs(beside) / 170)));
            Stage.Run(0.3);
            return true;
        }

        return false;
    }

    private static List<Control> ControlsBelow(SceneComponent? root) =>
        root is null ? Scenes.FindAll<Control>() : root.FindAllBelow<Control>();

    private static bool IsCalled(Control control, string name) => control.Object.Path.EndsWith($"/{name}")
        || (LocaHelper.HasKey(name) && control.FindAllBelow<Label>()
            .Exists(label => label.Text.Equals(LocaHelper.GetText(name), StringComparison.OrdinalIgnoreCase)));

    private static bool CanReach(Control control) =>
        !Input.IsBlocked && control is { IsActiveAndEnabled: true, IsInteractable: true }
        && new Box2(Vector2.Zero, Screen.Size).Contains(MiddleOf(control))
        && TopAt(MiddleOf(control))?.FindAbove<Control>()?.Object == control.Object;

    private static string WhyNot(List<Control> controls) => controls switch
    {
        [] => "there is none. In reach are "
            + string.Join(", ", ControlsBelow(null).Where(CanReach).Select(control => control.Object.Name)),
        _ when Input.IsBlocked => "input is blocked",
        [{ IsInteractable: false } first, ..] => $"{first.Object} is not interactable",
        [var first, ..] => $"at {MiddleOf(first)}, the middle of {first.Object}, lies {TopAt(MiddleOf(first))}",
    };

    private static Vector2 MiddleOf(Control control) => control.Rect.ScreenBox.Center;

    private static SceneObject? TopAt(Vector2 pixel) => Pointers.HitsAt(pixel) is [var top, ..] ? top.Object : null;
}
