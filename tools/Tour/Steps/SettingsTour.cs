/*
 * Changes things from the settings menu and checks that they took effect. Language and restart
 * both ask for confirmation and reload the game, so their checks come after WaitForRestart.
 */
namespace Grimhold.Tour;

internal static class SettingsTour
{
    [Step(Profile.Shipped, Profile.Classic)]
    public static void SwitchSoundOff(Tourist tour)
    {
        tour.Start();
        tour.Press("Settings");
        tour.WaitForMenu("CanvasSettings");

        tour.Press("Sound");
        tour.Expect(Sound.Muted);
    }

    [Step]
    public static void ChangeLanguage(Tourist tour)
    {
        tour.Start();
        // Picks a language that differs from the current one: ES when it is FR, otherwise FR.
        // Without that the check could pass with nothing changed.
        var other = Localization.LanguageCode == "FR" ? "ES" : "FR";
        tour.Press("Settings");
        tour.Press("Language");
        tour.Press(other, within: tour.WaitForMenu("LanguageMenu"));
        tour.WaitForMenu("ActionPopup");
        tour.Press("ui_yes");

        tour.WaitForRestart();
        tour.ExpectEqual(other, Localization.LanguageCode);
    }

    [Step]
    public static void RestartLevel(Tourist tour)
    {
        tour.Start();
        tour.OpenAllRooms();
        tour.Press("Settings");
        tour.Press("Restart");
        tour.WaitForMenu("ActionPopup");
        tour.Picture("warning");
        tour.Press("ui_yes");

        tour.WaitForRestart();
        // All rooms were opened above, so a single open one shows that the level began afresh.
        tour.ExpectEqual(1, AllRooms.Count(room => room.IsOpen));
    }
}
