namespace Grimhold.Content;

/// <summary>
/// A button in the floor. A red one is pressed once, stays down, and its lamp turns green; a blue one rises again.
/// </summary>
public sealed class ButtonDescription : ObjectDescription
{
    public bool Reusable;

    /// <summary>The guide's arrow leads to it for as long as it can be pressed.</summary>
    public bool Guided;

    public override Bounds? Footprint => Bounds.Around(default, 0.8f);

    public override void Build(ObjectSite site)
    {
        var button = site.Root.AddFloorButton(Vector3.Zero, site.Key, Reusable);
        if (Guided) button.Object.Add(new GuideMark { Button = button });
        site.Raises("pressed", button.onPressed);
        site.Role.Repeats = Reusable;
        if (Reusable) return;

        var foundPressed = button.Object.Add(new Relay());
        button.onPressed.Wire(button, it => it.SetActive(false));
        site.OnLoaded.Wire(button, it =>
        {
            if (it.IsUsedUp) it.Require<Relay>().Raise();
        });
        site.Reports("done", button.onPressed);
        site.Reports("done", foundPressed.OnRaised);

        var lamp = button.buttonTransform.Object.AddModel("Lamp", WayMeshes.CapLamp)
            .Add(new TwoColorsPropertyChange { color1 = Palette.Green, changeSpeed = 3 });
        button.onPressed.Wire(lamp, it => it.ActivateColor_1());
        foundPressed.OnRaised.Wire(lamp, it => it.ActivateColor_1());
    }
}
