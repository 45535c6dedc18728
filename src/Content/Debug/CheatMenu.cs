/*
 * Builds the cheat menu and ties it to its controller. AddTo creates the controller first, because
 * Fill both hands its methods to the buttons and stores the fields and labels it makes back into
 * it. Fill adds the lines from top to bottom, so the order of its calls is the order on screen.
 * The parts of a titled line, with gaps of 8, add up to 830 of its 840 units, so a wider control
 * must take its room from a neighbour.
 */
using Grimhold.Debug;

namespace Grimhold.Content;

/// <summary>A line for each number and choice, and below them the cheats that take one press.</summary>
internal static class CheatMenu
{
    private const float LineHeight = 100, PressHeight = 94;

    public static void AddTo(Scene scene)
    {
        var cheats = scene.Add("Cheats").Add(new CMMenuController());
        // An existing group on the main canvas is reused. The scene must already hold the
        // CanvasMain, and the UIManager that receives the finished menu below.
        cheats.mainCanvasGroup = scene.Find<CanvasMain>()!.Object.GetOrAdd<Group>();
        cheats.cmUIMenu = scene.AddMenu(
            "CheatMenu", "Cheats", (_, popup) => Fill(popup, cheats), height: 1700, order: CanvasOrders.OverFrame);
        scene.Find<UI.Legacy.UIManager>()!._cheatMenu = cheats.cmUIMenu.Object;
    }

    private static void Fill(PopupFrame popup, CMMenuController cheats)
    {
        // Closing goes through the controller, the same object that is given the menu, and not
        // straight to the popup.
        popup.Close.OnClick.Add(() => cheats.SetActiveMenu(false));
        var lines = popup.Body.AddColumn("Lines", spacing: 4);

        cheats.lvlInputField = AddNumber(
            lines, "World", cheats.OnLvlInputFieldValueChanged, cheats.GoLvl, cheats.Pluslvl);
        cheats.prestigeInputField = AddNumber(
            lines, "Prestige", cheats.OnPrestigeInputFieldValueChanged, cheats.GoPrestige, cheats.PlusPrestige);
        cheats.damageInputField = AddNumber(lines, "Damage", cheats.OnDamageInputValueChanged, cheats.SetDamage);
        cheats.healthInputField = AddNumber(lines, "Health", cheats.OnHealthInputValueChanged, cheats.SetHealth);
        AddLoot(lines, cheats);

        var language = AddLine(lines, "Language");
        cheats.languageDropDown = AddChoice(language, width: 160);
        cheats.currLanguageValueText = language.AddLabel("Current", "", TextStyles.Note).Sized(90, LineHeight);
        // The choice is read when the button is pressed, not when the menu is built, so it is the
        // one shown at that moment.
        language.AddRowButton("Set", 170).OnClick.Add(() => cheats.OnLanguageClicked(cheats.languageDropDown.Value));

        var ads = lines.AddRow("Ads").Sized(840, 64);
        cheats.rwsCounterText = ads.AddLabel("Videos", "", TextStyles.Note).Sized(400, 64);
        cheats.fssCounterText = ads.AddLabel("Interstitials", "", TextStyles.Note).Sized(400, 64);
        AddPresses(lines, cheats);
    }

    private static void AddPresses(Column lines, CMMenuController cheats)
    {
        (string Text, Action Cheat)[] presses =
        [
            ("Immortal", cheats.MakeImmortal),
            ("No ads", cheats.DisableAllAds),
            ("All skins", cheats.UnlockAllSkinsInShop),
            ("Battle pass +10", cheats.AddBattlePassXP),
            ("All gear", GearsCheatButton.OnClicked),
            ("Gear screen", ToolDebugGears.ToggleGearsView),
            ("Reload scene", ToolDebugGears.ReloadScene),
            ("Boss: new day", cheats.ResetBossAttackPlayTimer),
            ("Boss: end season", cheats.FinishBossAttackSeason),
            ("Hide or show UI", cheats.SwitchActiveUI),
            ("Log pointer hits", cheats.SwitchPointerLog),
            ("Green level", cheats.SwitchGreenLevel),
            ("Test notification", cheats.SendTestNotification),
            ("Reset preferences", cheats.ResetData),
        ];

        // The height rounds an odd count up to a full row: 14 presses give 15 / 2 = 7 rows, and 15
        // would give 8. The division is between integers and has to come before the multiplication
        // by the row height.
        var grid = lines.AddGrid("Presses", columns: 2).Sized(840, (presses.Length + 1) / 2 * PressHeight);
        (grid.CellSize, grid.Spacing, grid.Align) = (new(410, PressHeight), new(8, 0), Anchor.Top);
        // A press runs its cheat at once, with no question in between, and that includes the reset
        // of the preferences.
        foreach (var (text, cheat) in presses) grid.AddRowButton(text, 410, ButtonColor.Violet).OnClick.Add(cheat);
    }

    private static void AddLoot(Column lines, CMMenuController cheats)
    {
        cheats.lootDropDown = AddChoice(AddLine(lines, "Loot"), width: 436);
        cheats.lootDropDown.OnValueChanged.Add(cheats.OnLootInputFieldValueChanged);

        var amount = AddLine(lines, "Amount");
        cheats.lootInputField = amount.AddRowField("Value", 256);
        cheats.lootInputField.Text = "100";
        amount.AddRowButton("Add", 170).OnClick.Add(cheats.AddLoot);
        amount.AddRowButton("Take", 170, ButtonColor.Red).OnClick.Add(cheats.WithdrawLoot);
        cheats.currLootValueText = lines.AddLabel("Balance", "", TextStyles.Note).Sized(840, 56);
    }

    /// <summary>
    /// Set passes no number along, so apply has to find it through what typed has stored or through
    /// the field returned here. Without a step the line has no arrows.
    /// </summary>
    private static TextField AddNumber(
        Column lines, string title, Action<string> typed, Action apply, Action<int>? step = null)
    {
        var line = AddLine(lines, title);
        if (step is not null) line.AddStepButton(-1).OnClick.Add(() => step(-1));
        // Both widths fill the same space: 258 plus two arrows of 80 and two gaps of 8 make 434. A
        // change to one has to be matched in the other.
        var field = line.AddRowField("Value", step is null ? 434 : 258);
        if (step is not null) line.AddStepButton(1).OnClick.Add(() => step(1));

        field.OnEndEdit.Add(typed);
        line.AddRowButton("Set", 170).OnClick.Add(apply);
        return field;
    }

    private static ChoiceStepper AddChoice(Row line, float width)
    {
        // The left arrow is added before the slot so that it stands to its left, but it can be
        // wired only once the choice exists.
        var less = line.AddStepButton(-1);
        var slot = line.AddImage("Choice", Skin.Slot).Sized(width, 88);
        var choice = slot.Object.Add(new ChoiceStepper
        {
            Icon = slot.AddIcon("Icon", null, 64).At(Anchor.Left, 14),
            Label = slot.AddLabel("Text", "", TextStyles.Heading with { Size = 34 }).Stretch(20, 8, 20, 8),
        });
        less.OnClick.Add(() => choice.Step(-1));
        line.AddStepButton(1).OnClick.Add(() => choice.Step(1));
        return choice;
    }

    private static Row AddLine(Column lines, string title)
    {
        var line = lines.AddRow(title, spacing: 8).Sized(840, LineHeight);
        line.AddLabel("Title", title, TextStyles.Heading, Anchor.Left).Sized(210, LineHeight);
        return line;
    }
}
