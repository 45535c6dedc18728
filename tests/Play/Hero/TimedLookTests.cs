/*
 * Checks two looks that end by themselves, the health bar and the colour mask on the hero's body,
 * by measuring how long the stage runs until they change.
 */
namespace Grimhold.Tests;

public sealed class TimedLookTests : HeroTest
{
    [Fact]
    public void A_bar_that_is_shown_for_a_while_goes_by_itself_unless_a_hit_has_come_meanwhile()
    {
        var bar = PlayerHealth.instance.healthBar;

        bar.ShowForSeconds(1);
        // The time to hide is added to the second asked for.
        Assert.Equal(1 + bar.hideTime, Stage.RunUntil(() => !bar.bodyObj.IsActive), 0.05);

        bar.ShowForSeconds(1);
        // The new health has to call off the pending hide.
        bar.SetNewHealth(0.5f);
        Stage.Run(2);
        Assert.True(bar.bodyObj.IsActive);
    }

    [Fact]
    public void A_colour_change_fades_in_holds_and_is_taken_off()
    {
        var colours = PlayerController.instance.ColorController;
        var body = colours._playerRenderer;

        colours.ColorChange(BodyMasks.Feet, DebuffColors.Frozen, duration: 0.5f, overallDuration: 1);

        Assert.Equal(0.5, Stage.RunUntil(() => body.MaskParams.W == 1), 0.05);
        Assert.Equal(colours.GetColor(DebuffColors.Frozen), body.MaskColor);
        // The overall duration counts from full strength, so the whole change takes 0.5 + 1
        // seconds.
        Assert.Equal(1, Stage.RunUntil(() => body.MaskParams == Vector4.Zero), 0.05);

        colours.SetMask(BodyMasks.Feet, DebuffColors.Frozen);
        // Setting a mask directly skips the fade and has full strength at once.
        Assert.Equal((1, colours.GetColor(DebuffColors.Frozen)), (body.MaskParams.W, body.MaskColor));
    }
}
