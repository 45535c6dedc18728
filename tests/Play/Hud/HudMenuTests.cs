/*
 * Clicks through the buttons of the display in a late save, under two profiles, and compares those
 * that open a screen with those that pause the game.
 */
using Grimhold.Content;

namespace Grimhold.Tests;

public sealed class HudMenuTests
{
    [Theory]
    [InlineData(Profile.Shipped)]
    [InlineData(Profile.Classic)]
    public void Whatever_a_button_opens_holds_the_game_so_that_nobody_strikes_the_hero_behind_it(Profile profile)
    {
        using var stage = LateSave.Enter(profile);
        var (opened, held) = (new List<string>(), new List<string>());
        // Inactive entries are searched too, so that buttons inside a closed parent are tried;
        // those switched off themselves are skipped below.
        foreach (var entry in Scenes.FindAll<HudButton>(includeInactive: true))
        {
            // That one leads to the base, and not to a screen.
            var name = entry.Object.Name;
            if (name == HudSlot.Base.Name || !entry.Object.IsActiveSelf) continue;

            entry.Button.OnClick.Invoke();
            stage.Run(1);
            if (ScreenOwner.IsScreenTaken) opened.Add(name);
            if (Time.IsPaused) held.Add(name);
            stage.ReturnToPlay();
        }

        // Guards the comparison after it, which two empty lists would pass as well.
        Assert.Contains(HudSlot.Profile.Name, opened);
        Assert.Equal(opened, held);
    }
}
