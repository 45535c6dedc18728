/*
 * Builds the settings screen and hands its widgets to the objects that run it. AddTo makes the
 * menu with Fill as its builder and then puts a CanvasSettings on the menu's object; Fill asks the
 * menu for that component and wires the buttons to it. AddChoices also gives the switches and
 * labels to SettingsController and SettingsQualityController, whose instances must exist by then.
 * The class keeps no state of its own: what the player chooses lives in those controllers.
 */
namespace Grimhold.Content;

/// <summary>A card for each setting, and below them the two ways to begin again. The game waits meanwhile.</summary>
internal static class SettingsMenu
{
    public static UIMenu AddTo(Scene scene)
    {
        var menu = scene.AddMenu("CanvasSettings", "settings_title", Fill);
        // A UIManager has to be in the scene before this runs, for the result of Find is used
        // without a check and a null would throw here.
        scene.Find<UI.Legacy.UIManager>()!._settings = menu.Object.Add(new CanvasSettings());
        return menu;
    }

    private static void Fill(UIMenu menu, PopupFrame popup)
    {
        popup.Close.OnClick.Wire(menu, m => m.Close());

        var canvas = menu.Require<CanvasSettings>();
        // Both rows below are 840 wide and hold two buttons of 416 with a gap of 8: 416 + 8 + 416
        // = 840. Change one of these numbers and the others have to follow.
        var body = popup.Stacked(spacing: 10, fills: true).Body;
        AddChoices(body, canvas);
        AddPublisherLinks(body.AddRow("Publisher", spacing: 8).Sized(840, 116), canvas);
        AddWaysBack(body.AddRow("Ways back", spacing: 8).Sized(840, 150), canvas, menu);

        // The label starts empty and goes to UserInfoView twice, as the text to fill and, through
        // Pressable, as the copy button. That is why a plain label must catch input here.
        var info = body.AddLabel("Build", "", TextStyles.Note with { Size = 24 }).Sized(840, 40);
        info.CatchesInput = true;
        info.Object.Add(new UserInfoView { infoText = info, infoCopyButton = info.Pressable() });
    }

    /// <summary>
    /// The cards stand in the order in which they are added, with the account card last. Sound,
    /// music and vibration become two-state switches, while quality and language show their present
    /// value as the button's text.
    /// </summary>
    private static void AddChoices(Rect cards, CanvasSettings canvas)
    {
        var sound = AddChoice(cards, "Sound", Icons.Sound, "settings_sound");
        var music = AddChoice(cards, "Music", Icons.Music, "settings_music");
        var vibration = AddChoice(cards, "Vibration", Icons.Vibration, "settings_vibration");
        var quality = AddChoice(cards, "Quality", Icons.Quality, "settings_quality");
        var language = AddChoice(cards, "Language", Icons.Language, "settings_language");
        var account = AccountsContent.AddSettingsCard(cards);

        // A new language restarts the scene, which would begin a side mission again for free. A sign-out would end the
        // mission, and leave what was gathered there out of the account.
        var card = language.FindAbove<ListCard>()!.Object;
        // The toggler sits on the list and not on a card that it switches. Its language target is
        // the whole card, found by climbing from the button, so that no title without a button
        // stays behind.
        cards.Object.Add(new MissionToggler { _isActiveAtMissions = false, _targets = [card, account.Object] });

        sound.OnClick.Wire(canvas, c => c.SwitchSound());
        music.OnClick.Wire(canvas, c => c.SwitchMusic());
        vibration.OnClick.Wire(canvas, c => c.SwitchHaptics());
        quality.OnClick.Wire(canvas, c => c.SwitchQuality());
        language.OnClick.Wire(canvas, c => c.ChangeLanguage());

        // Apply comes after the three switches and the language label are assigned, because an
        // earlier call would see these fields as they were before this menu was built.
        var settings = SettingsController.instance;
        settings.soundButtonActiveSwitch = AsSwitch(sound);
        settings.musicButtonActiveSwitch = AsSwitch(music);
        settings.vibroButtonActiveSwitch = AsSwitch(vibration);
        settings.CurrentLanguageText = language.Label;
        settings.Apply();
        // AddChoice leaves the button's text empty, so the quality name is written once here,
        // besides giving the label to the controller.
        SettingsQualityController.instance.switchButtonText = quality.Label;
        quality.Label.Text = SettingsQualityController.instance.QualityName;
    }

    /// <summary>
    /// The name serves twice: "Sound" gives a card called "Sound card" with a button called "Sound"
    /// at its end. Only the title has a text key; the caller must see to the button's text.
    /// </summary>
    private static TextButton AddChoice(Rect cards, string name, Sprite icon, string titleKey)
    {
        var card = cards.AddListCard($"{name} card", icon, titleKey);
        card.Icon.Color = TextStyles.Note.Color;
        return Small(card.End.AddButton(name, "", ButtonColor.Blue)).Sized(260, 128);
    }

    /// <summary>
    /// Turns a plain button into an on/off switch by laying two labels over each other, one for
    /// each state, and pairing them with a green and a grey face.
    /// </summary>
    private static ButtonActiveSwitch AsSwitch(TextButton button)
    {
        // Copied before a Translator is added, so that each label ends up with one key of its own:
        // settings_on for the first, settings_off for the copy.
        var off = button.Label.Copy(button.Object);
        button.Label.Object.Add(new Translator { key = "settings_on" });
        off.Object.Add(new Translator { key = "settings_off" });

        return button.Object.Add(new ButtonActiveSwitch
        {
            spriteSwitchDatas = [new(button.Face, Skin.GreenButton, Skin.GreyButton)],
            aObjects = [button.Label.Object],
            dObjects = [off.Object],
        });
    }

    private static void AddPublisherLinks(Row row, CanvasSettings canvas)
    {
        Add("Restore", "settings_restore").OnClick.Wire(canvas, c => c.RestorePurchase());
        Add("Privacy", "privacy_title").OnClick.Wire(canvas, c => c.OpenPrivacy());

        TextButton Add(string name, string key)
        {
            var button = Small(row.AddButton(name, key, ButtonColor.Blue)).Sized(416, 116);
            // Set after Small, because the style that Small assigns brings its own size.
            button.Label.Size = 34;
            return button;
        }
    }

    /// <summary>
    /// Two separate conditions decide whether the restart button shows: a component on the button
    /// deals with the base, and a toggler on the row deals with side missions. The button to the
    /// start has neither.
    /// </summary>
    private static void AddWaysBack(Row row, CanvasSettings canvas, UIMenu menu)
    {
        // This button has two handlers with different targets: the canvas moves the player, and
        // the menu closes itself.
        var toStart = Add("To start", "settings_to_start", ButtonColor.Orange, Icons.Home);
        toStart.OnClick.Wire(canvas, c => c.ResetPlayerPosition());
        toStart.OnClick.Wire(menu, m => m.Close());

        var restart = Add("Restart", "settings_level_restart", ButtonColor.Red, Icons.Restart);
        restart.OnClick.Wire(canvas, c => c.ResetLevel());

        // In the base it would take away the rooms and buildings that the player has bought.
        restart.Object.Add(new BaseOnlyCondition { _isVisible = false });

        // In a side mission it would take the story's perks and materials, and begin the mission again for free.
        row.Object.Add(new MissionToggler { _isActiveAtMissions = false, _targets = [restart.Object] });

        TextButton Add(string name, string key, ButtonColor color, Sprite icon)
        {
            var button = Small(row.AddButton(name, key, color, icon)).Sized(416, 150);
            (button.Label.Wraps, button.Label.Size) = (true, 34);
            return button;
        }
    }

    /// <summary>
    /// Replaces the whole label style and returns the same button, so that calls can be chained.
    /// Changes to single style values belong after it.
    /// </summary>
    private static TextButton Small(TextButton button)
    {
        button.Label.Style = TextStyles.Amount;
        return button;
    }
}
