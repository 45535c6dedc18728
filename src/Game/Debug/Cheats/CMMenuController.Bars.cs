/*
 * Backs the cheat menu's bars for level, prestige, damage, health, loot and language. The setter
 * of each number property writes the accepted value back into its text field, so typing or
 * stepping only moves a target until a separate press applies it. The Prepare coroutine fills the
 * bars from the running game, and the fight bars last, since they need a weapon and non-zero
 * health. Changing level, prestige or language ends in a restart.
 */
namespace Grimhold.Debug;

// The lines of the menu that take a number or a choice. Text that is not a number is replaced by the last valid value.
public sealed partial class CMMenuController
{
    private static readonly AnalyticsPlacement Cheat = new(Placement.debug, "CMMenu");

    [Authored] public TextField lvlInputField = null!;
    [Authored] public TextField prestigeInputField = null!;
    [Authored] public TextField damageInputField = null!;
    [Authored] public TextField healthInputField = null!;
    [Authored] public TextField lootInputField = null!;
    [Authored] public ChoiceStepper lootDropDown = null!;
    [Authored] public ChoiceStepper languageDropDown = null!;
    [Authored] public Label currLootValueText = null!;
    [Authored] public Label currLanguageValueText = null!;

    public int targetLvl
    {
        get;
        // The inner Math.Max keeps the upper bound at 1 or more, since Math.Clamp throws if it
        // falls below the lower one. With 12 worlds, 15 becomes 12 and 0 becomes 1.
        private set => lvlInputField.Text = $"{field = Math.Clamp(value, 1, Math.Max(1, Levels.worldsCount))}";
    }

    public int targetPrestige { get; private set => prestigeInputField.Text = $"{field = Math.Max(value, 1)}"; }

    public int damage { get; private set => damageInputField.Text = $"{field = value}"; }

    public int health { get; private set => healthInputField.Text = $"{field = value}"; }

    private static LevelController Levels => LevelController.instance;

    private static LootContainer Wallet => PlayerLootCollector.instance.lootContainer;

    /// <summary>
    /// Parsing works because PrepareLootBar uses the enum names as option texts. Null if the chosen
    /// text is no loot type.
    /// </summary>
    private LootType? ChosenLoot => Enum.TryParse(lootDropDown.Chosen, out LootType type) ? type : null;

    public void OnLvlInputFieldValueChanged(string text) => targetLvl = NumberOr(targetLvl, text);

    public void Pluslvl(int step) => targetLvl += step;

    public void GoLvl()
    {
        if (targetLvl == Levels.worldNum) return;
        // Must be stored before the restart: UpdateWeaponsAfterLevelChangeByCM reads and clears it
        // afterwards. A jump back leaves the weapons alone.
        if (targetLvl > Levels.worldNum) Prefs.SetBool(LevelChangeKey, true);

        Levels.SetWorld(targetLvl);
        DataManager.Instance.Get<RogueliteData>().ResetPlayer();
        GameController.instance.Restart();
    }

    public void OnPrestigeInputFieldValueChanged(string text) => targetPrestige = NumberOr(targetPrestige, text);

    public void PlusPrestige(int step) => targetPrestige += step;

    public void GoPrestige()
    {
        if (targetPrestige == PrestigeController.instance.currPrestiegeLvl) return;

        PrestigeController.instance.SetPrestigeLevelCM(targetPrestige);
        // The world comes from the level bar, so a level entered there but not yet applied takes
        // effect here too.
        Levels.SetWorld(targetLvl);
        GameController.instance.Restart();
    }

    public void OnDamageInputValueChanged(string text) => damage = NumberOr(damage, text);

    public void SetDamage() => SetCurrentWeaponDamage(damage);

    /// <summary>Lasts until the scene is built again.</summary>
    public void SetCurrentWeaponDamage(int value)
    {
        // The level data holds the damage in two forms, which must be set together to agree.
        if (WeaponsController.instance.currentWeapon?.weaponLevelData is { } level)
            (level.damage, level.CurrentDamage) = (new BigInt(value), value);
    }

    public void OnHealthInputValueChanged(string text) => health = NumberOr(health, text);

    public void SetHealth() => PlayerHealth.instance.SetHealth(health);

    /// <summary>
    /// Reads the stepper instead of the index, so other methods can call it just to refresh the
    /// amount.
    /// </summary>
    public void OnLootInputFieldValueChanged(int option) => currLootValueText.Text = ChosenLoot is { } type
        ? "Current value: " + StringFormats.FormatBigInt(Wallet.GetContainerLootData(type).amount)
        : "";

    public void AddLoot() => ChangeLoot((type, amount) => Wallet.AddLoot(type, amount, Cheat));

    public void WithdrawLoot() => ChangeLoot((type, amount) => Wallet.WithdrawLoot(type, amount, Cheat));

    public void OnLanguageClicked(int option)
    {
        // The index counts in the stepper's own order, which PrepareLanguageBar has changed from
        // that of Localization.LanguageCodes.
        Localization.forcedLanguage = languageDropDown.Options[option].Text;

        // The restart does not reach the screens that survive it.
        Localization.TranslateAll();
        GameController.instance.Restart();
    }

    /// <summary>
    /// Numbers beyond the range of int fail to parse as well, so 3000000000 brings back the last
    /// value.
    /// </summary>
    private static int NumberOr(int last, string text) => int.TryParse(text, out var number) ? number : last;

    private void ChangeLoot(Action<LootType, BigInteger> change)
    {
        // Amounts may exceed int here. Text that does not parse stays in the field and the wallet
        // is untouched.
        if (ChosenLoot is not { } type || !BigInteger.TryParse(lootInputField.Text, out var amount)) return;

        change(type, amount);
        OnLootInputFieldValueChanged(lootDropDown.Value);
    }

    private void PrepareProgressBars() =>
        (targetLvl, targetPrestige) = (Levels.worldNum, PrestigeController.instance.currPrestiegeLvl);

    private void PrepareFightBars()
    {
        damage = WeaponsController.instance.currentWeapon!.weaponLevelData.CurrentDamage.CastToIntMaxed();
        // Saturates, so health above int.MaxValue shows as 2147483647 instead of wrapping round.
        health = int.CreateSaturating(PlayerHealth.instance.currHealth);
    }

    private void PrepareLootBar()
    {
        var kinds = Enum.GetValues<LootType>().Where(type => Levels.currentWorld?.HasLootOnLevel(type) == true);
        lootDropDown.SetOptions(kinds.Select(type => ($"{type}", (Sprite?)type.Icon())));
        OnLootInputFieldValueChanged(lootDropDown.Value);
    }

    private void PrepareLanguageBar()
    {
        var current = Localization.LanguageCode;
        // False sorts before true and the sort is stable: the current language comes first, the
        // others keep their order.
        var codes = Localization.LanguageCodes.OrderBy(code => code != current);
        languageDropDown.SetOptions(codes.Select(code => (code, (Sprite?)null)));
        currLanguageValueText.Text = current;
    }
}
