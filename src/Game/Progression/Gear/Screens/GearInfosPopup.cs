/*
 * Fills the popup from one piece and passes the presses on its buttons to that piece. Show stores
 * the piece in _currentGear and has to run before Refresh or a button handler, which all read it.
 * The handlers for wearing, taking off and upgrading change the piece first and then call Answer,
 * which redraws everything from the new state, so no handler updates a label itself.
 */
namespace Grimhold.Progression;

/// <summary>One piece, with the buttons that wear it, upgrade it and dismantle it.</summary>
public sealed class GearInfosPopup : PausingScreen, IGearInfoPopup
{
    private static readonly Color TooDear = 0xFF6B5E;

    [Authored] public GearItemView GearView = null!;
    [Authored] public Image RarityBackground = null!;
    [Authored] public Label Title = null!, RarityText = null!, Description = null!, Level = null!;
    [Authored] public Label UpgradePrice = null!, ShardCount = null!;

    /// <summary>What wearing it would change.</summary>
    [Authored] public Label Comparison = null!;

    [Authored] public Button SelectButton = null!, UnSelectButton = null!, UpgradeButton = null!;
    [Authored] public SceneObject MaxedButton = null!;

    /// <summary>Says that a merge would allow more levels.</summary>
    [Authored] public SceneObject RarityMaxText = null!;

    /// <summary>Further entries are copied from the first one as needed.</summary>
    [Authored] public List<GearStatsInfo> StatInfo = [];

    [Authored] public GearShardItemView ShardView = null!;
    [Authored] public ResetGearView ResetGearView = null!;
    [Authored] public Effect SelectFX = null!;

    /// <summary>
    /// Null until the first Show; it then stays set to the last piece shown.
    /// </summary>
    private GearInstance _currentGear = null!;

    /// <summary>
    /// Builds the text key from the enum name in lower case, so Rarity.Epic looks up "l_epic". A
    /// renamed or added rarity needs a text under the matching key.
    /// </summary>
    public static string RarityName(Rarity rarity) => LocaHelper.GetText($"l_{rarity}".ToLowerInvariant());

    public void Show(GearInstance gear)
    {
        _currentGear = gear;
        Title.Text = LocaHelper.LowerNoun(gear.Config.GetLocalizedName());
        Description.Text = LocaHelper.GetText(gear.Config.Description);
        // Puts away the dismantling view, which may still be open for the piece shown before.
        ResetGearView.OnCloseClicked();
        Refresh();
    }

    public void Refresh()
    {
        var (gear, config) = (_currentGear, GearsManager.Instance.Config);
        var look = config.LookOf(gear.Rarity);
        (RarityBackground.Sprite, RarityBackground.Color) = (look.InfoPopupSprite, look.Color);
        GearView.Refresh(gear.Config, gear.Rarity);
        RarityText.Text = RarityName(gear.Rarity);
        // Levels and their maximum are both counted from 0, so each gets one added: level 4 with a
        // maximum of 9 shows 5 and 10.
        Level.Text = $"{GearItemView.LevelTextOf(gear.GetLevel())}/{config.MaxLevelPerRarity[(int)gear.Rarity] + 1}";
        SelectButton.Object.SetActive(!gear.IsSelected());
        UnSelectButton.Object.SetActive(gear.IsSelected());
        Comparison.Text = Compare(gear);

        var stats = gear.Config.GetStats(gear.GetLevel(), gear.Rarity);
        StatInfo.Fill(stats, (line, stat) => line.Refresh(stat, useArrow: !gear.IsLevelMax()));
        ShowUpgrade(gear);
    }

    public void OnSelectClicked()
    {
        _currentGear.Select();
        Answer();
        SelectFX.Play();
        Sound.Play(SoundKeys.Switch);
    }

    public void OnUnSelectClicked()
    {
        _currentGear.Unselect();
        Answer();
    }

    public void OnUpgradeClicked()
    {
        // Has to come before DoUpgrade, so that a refused press changes nothing and plays no
        // effect.
        if (SecondTap.Refuse()) return;

        _currentGear.DoUpgrade();
        Answer();
        GearView.Rect.Celebrate(_currentGear.Rarity);
        Sound.Play(SoundKeys.Upgrade);
    }

    public void OnResetClicked() => ResetGearView.Show(_currentGear);

    private static string Compare(GearInstance gear)
    {
        if (gear.IsSelected()) return LocaHelper.GetText("gear_worn");

        // Without a rival each of its stats counts as 0, and the piece's full values appear as
        // gains.
        var worn = gear.Rival();
        // Subtracts the rival's value from the piece's, stat by stat: 0.12 against 0.10 leaves
        // 0.02, shown in green as +2. Differences under 0.0005 are dropped because, times 100,
        // they would round to zero in the one-decimal format. The type name below is qualified
        // because the StatInfo field hides it.
        var changes = Enum.GetValues<ShopBonusType>()
            .Select(stat => (stat, by: gear.GetStatImprovement(stat) - (worn?.GetStatImprovement(stat) ?? 0)))
            .Where(change => MathF.Abs(change.by) >= 0.0005f)
            .Select(change => $"<color={(change.by > 0 ? "#2E9E2A" : "#D8392F")}>"
                + $"{Progression.StatInfo.TitleOf(change.stat)}\u00A0{(change.by * 100).Percent("+0.#;-0.#")}</color>")
            .ToList();
        return changes.Count == 0
            ? LocaHelper.GetText("gear_same")
            : LocaHelper.GetText("gear_if_worn", string.Join(", ", changes));
    }

    private void ShowUpgrade(GearInstance gear)
    {
        var isMaxed = gear.IsLevelMax();
        UpgradeButton.Object.SetActive(!isMaxed);
        // A piece below its maximum keeps the button in view, but it cannot be pressed until
        // CanUpgrade agrees.
        UpgradeButton.Interactable = gear.CanUpgrade();
        MaxedButton.SetActive(isMaxed);
        // Ultimate is the last rarity, so a maxed piece of that rarity gets no hint about merging.
        RarityMaxText.SetActive(isMaxed && gear.Rarity < Rarity.Ultimate);

        ShardView.Refresh(gear.Kind);
        // The cost is left out at the maximum level: 12 shards read "12" there, and "12/20" while
        // an upgrade needs 20. The colour also stays white then, as nothing is left to pay for.
        ShardCount.Text = $"{gear.GetShardsAmount()}" + (isMaxed ? "" : $"/{gear.UpgradeShardsNeeded()}");
        ShardCount.Color = isMaxed || gear.HasEnoughShardsToUpgrade() ? Color.White : TooDear;
        UpgradePrice.Text = StringFormats.FormatBigInt(gear.UpgradePrice());
        UpgradePrice.Color = isMaxed || gear.HasEnoughMoneyToUpgrade() ? Color.White : TooDear;
    }

    private void Answer()
    {
        GearsManager.DoVibrate();
        Refresh();
    }
}
