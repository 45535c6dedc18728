/*
 * Draws one upgrade and sells its next level. Refresh must run first: it stores the config, the
 * parent's callback and the state that OnUpgradeClicked relies on. A successful click buys through
 * the config and then calls the parent back, which is how new levels reach the screen.
 */
using static Grimhold.Progression.GenericStatesHandler;
using static Grimhold.Progression.NewUpgradeController;

namespace Grimhold.Progression;

/// <summary>One upgrade on a screen: what it gives now and next, and its price. Every part is optional.</summary>
public sealed class NewUpgradeElement : SceneComponent
{
    [Authored] public Label? Title;
    [Authored] public Label? Description;
    [Authored] public Label? StatsCurrent;
    [Authored] public Label? StatsUpgraded;
    [Authored] public Label? Level;
    [Authored] public Label? LockedLevel;

    /// <summary>Says whether a higher main level will bring more of it.</summary>
    [Authored] public Label? MaxedNote;

    /// <summary>The key of that note while one will.</summary>
    [Authored] public string MoreLaterKey = "bench_more_later";

    /// <summary>Its key once the upgrade has no further level.</summary>
    [Authored] public string MaxedKey = "bench_fully_upgraded";

    [Authored] public Image? IconCurrent;
    [Authored] public Image? IconNext;
    [Authored] public Image? BackgroundCurrent;
    [Authored] public Image? BackgroundNext;

    /// <summary>Filled by the share of its levels that is bought.</summary>
    [Authored] public Image? Slider;

    [Authored] public NewUpgradeCostsLayout? NewUpgradeCostsLayout;
    [Authored] public GenericStatesHandler? GenericStatesHandler;
    [Authored] public Effect? UpgradeFX;
    [Authored] public NewUpgradeGroupView? NewUpgradeGroupView;

    /// <summary>Celebrates a purchase.</summary>
    [Authored] public UpgradePopup? UpgradePopupWindow;

    private Action? _parentRefresh;
    /// <summary>
    /// Kept so that a quick second purchase can end the running animation before starting its own.
    /// </summary>
    private Tween? _punch;

    public NewUpgradeConfig? Config { get; private set; }

    public State State { get; private set; }

    public static string StatsFormat(double value, UpgradeType type) =>
        StringFormats.FormatDouble(value) + (type == UpgradeType.Multiply ? ScreenNumbers.Marks.PercentSymbol : "");

    /// <param name="currentMaxLevel">The highest level on sale; -1 for no limit.</param>
    /// <param name="unlockLevel">The main level that unlocks it.</param>
    public void Refresh(
        NewUpgradeConfig config, int currentMaxLevel, bool locked, int unlockLevel, Action parentRefresh)
    {
        (Config, _parentRefresh) = (config, parentRefresh);
        var level = config.CurrentLevel;
        // The limit is tested before the lock, so a locked upgrade already at level 3 of 3 counts
        // as maxed. Without the -1 test, level 0 would pass as having reached a limit of -1.
        State = currentMaxLevel != -1 && level >= currentMaxLevel ? State.Maxed
            : locked ? State.Locked
            : State.Available;

        Title?.Text = LocaHelper.GetText(config.LocTitle);
        Description?.Text = LocaHelper.GetText(config.LocDesc);
        Level?.Text = State == State.Locked ? "" : $"{level}/{currentMaxLevel}";
        // Main levels count from 0 but are displayed from 1, so unlock level 2 reads as 3. Levels
        // 0 and -1 leave the label empty.
        LockedLevel?.Text = unlockLevel >= 1 ? LocaHelper.GetText("bench_locked_level", unlockLevel + 1) : "";
        // Compares with the upgrade's own last level, not the current limit: at 3 of 3 with 10
        // levels in all, the note promises more.
        MaxedNote?.Text = LocaHelper.GetText(level < config.MaxLevel ? MoreLaterKey : MaxedKey);
        StatsCurrent?.Text = StatsFormat(config.CurrentValue, config.UpgradeType);
        // The cast avoids integer division: 3 of 4 fills 0.75, not 0. A limit of 0 or -1 gives an
        // empty bar.
        Slider?.Fill = currentMaxLevel > 0 ? (float)level / currentMaxLevel : 0;
        ShowPictures(config.Icon, level, IconCurrent, IconNext);
        ShowPictures(config.Backgrounds, level, BackgroundCurrent, BackgroundNext);
        GenericStatesHandler?.Refresh(State);
        // Past this point a next level is assumed; in the other states the upgraded value and the
        // costs keep what they last showed.
        if (State != State.Available) return;

        StatsUpgraded?.Text = StatsFormat(config.GetValueForLevel(level + 1), config.UpgradeType);
        NewUpgradeCostsLayout?.Refresh(config.UpgradeCost());
    }

    public void OnUpgradeClicked()
    {
        if (State != State.Available || Config is not { } config) return;
        if (!config.CanUpgrade(out var missing))
        {
            Shortage.Answer(missing, scrollValue: 0);
            return;
        }

        Celebrate();
        // The purchase must precede the parent's callback, or the redraw would read the old level.
        // The local config keeps the popup on the upgrade just bought, even if the callback
        // refreshes this element.
        config.Upgrade();
        SecondTap.Expect();
        _parentRefresh?.Invoke();
        if (NewUpgradeGroupView?.UpgradeGroupConfig is { } group) UpgradePopupWindow?.RefreshAndShow(config, group);
    }

    private static void ShowPictures(List<Sprite> byLevel, int level, Image? current, Image? next)
    {
        if (byLevel.Count == 0) return;

        current?.Sprite = byLevel[Math.Min(level, byLevel.Count - 1)];
        // The clamp repeats the last picture: with three pictures, level 2 shows index 2 as both
        // current and next.
        next?.Sprite = byLevel[Math.Min(level + 1, byLevel.Count - 1)];
    }

    private void Celebrate()
    {
        UpgradeFX?.Play();
        Sound.Play(SoundKeys.Upgrade);
        Haptics.Success();
        _punch?.Finish();
        _punch = IconCurrent?.Transform.PunchScale(new Vector3(0.45f), 0.4f, vibrato: 5).InRealTime().AsTransition();
    }
}
