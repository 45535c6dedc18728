/*
 * Checks small display components: notification badges with their parents, fill bars, and a
 * two-colour material blend. Badges are switched by direct calls, and a parent shows its state
 * through a badge of its own. The colour blend needs the stage to run, since it moves with time.
 */
namespace Grimhold.Tests;

public sealed class BadgeTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_parent_is_lit_while_any_counted_child_is()
    {
        var (parent, openMenu) = (AddParent(), new SceneObject("Menu"));
        var (first, second, muted) = (AddBadge(parent), AddBadge(parent), AddBadge(parent));
        // An active object in this list keeps the badge from counting towards its parent, though
        // the badge itself still lights, as the last assertion shows.
        muted.reqDisabledObjects = [openMenu];

        // first is switched on twice but off only once. A parent that counted calls instead of
        // children would stay lit at the end.
        foreach (var badge in new[] { first, first, second, muted }) badge.SetActiveNotific(true);
        first.SetActiveNotific(false);
        Assert.True(parent.myUINotific.IsLit);

        second.SetActiveNotific(false);
        Assert.Equal((false, true), (parent.myUINotific.IsLit, muted.IsLit));
    }

    [Fact]
    public void A_badge_for_one_time_lights_again_only_when_allowed_while_nothing_blocks_it()
    {
        var (badge, openMenu) = (AddBadge(), new SceneObject("Menu"));
        (badge.enableOnce, badge.reqDisabledObjects) = (true, [openMenu]);
        // The menu is open already, yet the first flash works: the blocking object does not stop
        // the first showing, and only the second is refused.
        Assert.Equal([true, false], new[] { Flash(badge), Flash(badge) });

        // Permission asked for while the menu is open is lost, not remembered. It has to be asked
        // for again once the menu is inactive.
        badge.SetActiveCanBeEnabled(true);
        Assert.False(Flash(badge));

        openMenu.SetActive(false);
        badge.SetActiveCanBeEnabled(true);
        Assert.True(Flash(badge));
    }

    [Fact]
    public void A_parent_for_one_time_does_not_darken_ordinary_parents()
    {
        var (once, ordinary) = (AddParent(), AddParent());
        once.enableOnce = true;

        // The third value finds the single showing used up, so this parent stays dark while the
        // ordinary one lights.
        foreach (var value in new[] { true, false, true }) once.SetActiveNotific(value);
        ordinary.SetActiveNotific(true);
        Assert.Equal((false, true), (once.myUINotific.IsLit, ordinary.myUINotific.IsLit));

        once.SetActiveCanBeEnabled(true);
        once.SetActiveNotific(true);
        Assert.True(once.myUINotific.IsLit);
    }

    /// <summary>
    /// With a full size of 200 by 40, a fill of 0.25 gives a width of 50 or a height of 10.
    /// ImageFill leaves the size alone and sets only the image's fill.
    /// </summary>
    [Theory]
    [InlineData(UIFIllBar.FillType.RectWidth, 50, 40, 1)]
    [InlineData(UIFIllBar.FillType.RectHeight, 200, 10, 1)]
    [InlineData(UIFIllBar.FillType.ImageFill, 200, 40, 0.25f)]
    public void A_fill_bar_measures_its_full_size_once(UIFIllBar.FillType type, float width, float height, float fill)
    {
        var image = new SceneObject("Fill").Rect.Sized(200, 40).Add<Image>();
        var bar = image.Object.Add(
            new UIFIllBar { filLRectTransform = image.Rect, fillImage = image, fillType = type });

        // The first call shrinks the rectangle. If the second measured it again, the width would
        // be 100 × 0.25 = 25 instead of 50.
        bar.SetFill(0.5f);
        bar.SetFill(0.25f);

        Assert.Equal((width, height, fill), (image.Rect.Width, image.Rect.Height, image.Fill));
    }

    [Fact]
    public void Two_active_colours_blend_an_own_material_towards_their_mixture_at_a_steady_speed()
    {
        var shared = new Material { Tint = new Color(0, 0, 0, 1) };
        var renderer = new SceneObject("Lamp").Add(new MeshRenderer { Material = shared });
        var blend = renderer.Object.Add(
            new TwoColorsPropertyChange { color1 = new(1, 0, 0, 1), resultColor = new(0, 0, 1, 1), changeSpeed = 1 });

        // From black to red at speed 1, half a second brings red to about 0.5; the tolerance
        // allows for whole frames.
        blend.ActivateColor_1();
        _stage.Run(0.5);
        Assert.Equal(0.5, renderer.OwnMaterial.Tint.R, tolerance: 0.02);

        // With both colours active the target is resultColor, not a sum. Two seconds are more than
        // enough to reach it exactly, and the shared material must keep its blue at 0.
        blend.ActivateColor_2();
        _stage.Run(2);
        Assert.Equal((blend.resultColor, 0), (renderer.OwnMaterial.Tint, shared.Tint.B));
    }

    /// <summary>
    /// Reads the state before switching off again, so each call is one complete showing and leaves
    /// the badge dark.
    /// </summary>
    private static bool Flash(UINotific badge)
    {
        badge.SetActiveNotific(true);
        var wasLit = badge.IsLit;
        badge.SetActiveNotific(false);
        return wasLit;
    }

    /// <summary>
    /// The parent's own badge is made without a parent, so it reports to nobody.
    /// </summary>
    private static UINotificParent AddParent() =>
        new SceneObject("Parent").Add(new UINotificParent { myUINotific = AddBadge() });

    private static UINotific AddBadge(UINotificParent? parent = null) => new SceneObject("Button")
        .Add(new UINotific { notificObj = new SceneObject("Dot", active: false), uiNotificParent = parent });
}
