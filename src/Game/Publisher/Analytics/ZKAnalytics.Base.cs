/*
 * Reports timers, upgrades and the state of the player's base, and the start and end of raids. The
 * public methods gather their own keys, chain the shared context blocks and pass the result to
 * Send, except that the base opening calls TrackCustomEvent itself and raids use the SDK's game
 * start and finish calls. Both ends of a raid build their context in Raid, which reads the
 * attacker's side from the save and the defender's from RaidOpponent. A caller supplies a
 * RaidOpponent at both ends, and its Rating is read differently at each.
 */
using Gameplay.GridSystemAdapter.Save.Data.Player;

namespace Grimhold.Publisher;

/// <summary>What is reported of the base that a raid goes to.</summary>
/// <param name="Units">The type and level of each placed unit.</param>
/// <param name="Rating">The defence rating of the base.</param>
/// <param name="Score">The score of its owner.</param>
public sealed record RaidOpponent(
    string UserId, int Stolen, IEnumerable<(string Type, int Level)> Units, long Rating, long Score, long BaseLevel);

// The events of the player's base and of his raids.
public static partial class ZKAnalytics
{
    /// <summary>
    /// Health is sent as a fraction cut to two decimals: multiplying by 100 before the division
    /// keeps them, so 1 of 3 becomes 33 and then 0.33.
    /// </summary>
    public static void TrackBaseOpening()
    {
        // The pattern covers both a missing player and a total of zero, which would otherwise be a
        // divisor. Either case reports 0.
        var health = PlayerHealth.instance is { totalHealth.IsZero: false } hero
            ? (float)(hero.currHealth * 100 / hero.totalHealth) / 100
            : 0;
        // The explicit null replaces the default custom family, which is why this event does not
        // go through Send.
        TrackCustomEvent("BaseAccessed", With(("player_core_hp", health)).AddPlayer(), family: null);
    }

    /// <summary>
    /// The base has no id of its own to pass, so the component type is a fixed text. The three
    /// methods below pass the id of what is upgraded.
    /// </summary>
    public static void SendBaseUpgradeStart(int duration, int upgradeLevel) =>
        SendTimerStart("base station", "BaseStation", duration, upgradeLevel);

    public static void SendUnitUpgradeStart(string unitID, int duration, int upgradeLevel) =>
        SendTimerStart("unit", unitID, duration, upgradeLevel);

    public static void SendPlayerUpgradeStart(string upgradeID, int duration, int upgradeLevel) =>
        SendTimerStart("attack upgrade", upgradeID, duration, upgradeLevel);

    public static void SendWeaponUpgradeStart(string weaponID, int duration, int upgradeLevel) =>
        SendTimerStart("weapon upgrade", weaponID, duration, upgradeLevel);

    /// <summary>
    /// The level is used twice: Expansion derives unlock or upgrade from it, and AddUpgrade sends
    /// the number itself along with the player block.
    /// </summary>
    public static void SendBaseStationUpgrade(
        string upgradeType, int upgradeLevel, string currencyType, string price, string balance, int duration,
        bool isSkipped, int skipPrice) =>
        Expansion(upgradeType, upgradeLevel)
            .AddUpgrade(upgradeLevel, currencyType, price, balance, duration, isSkipped, skipPrice).Send("BaseExpand");

    public static void SendBaseUnitUpgrade(
        string upgradeType, int upgradeLevel, string currencyType, string price, string balance, int duration,
        bool isSkipped, int skipPrice) =>
        Expansion(upgradeType, upgradeLevel)
            .AddUpgrade(upgradeLevel, currencyType, price, balance, duration, isSkipped, skipPrice).Send("UnitsExpand");

    /// <summary>
    /// Starts from With and not from Expansion, so this event has no expansion_type key, even at
    /// level 1.
    /// </summary>
    public static void SendBasePlayerUpgrade(
        string upgradeType, int upgradeLevel, string currencyType, string price, string balance, int duration,
        bool isSkipped, int skipPrice) =>
        With(("upgrade_type", upgradeType))
            .AddUpgrade(upgradeLevel, currencyType, price, balance, duration, isSkipped, skipPrice)
            .Send("PlayerAttackExpand");

    /// <summary>Reports the player's base as it stands at start-up.</summary>
    public static void TrackPlayerBaseProgress(
        IEnumerable<(string Type, int Level)> units, IEnumerable<(string Id, string GridId, int X, int Y)> layout) =>
        With(("base_upgrades_level", ListOf(units)),
                ("base_layout", layout.ToAnalyticsArray(unit => unit.Id, unit => $"{unit.GridId}_[{unit.X},{unit.Y}]")))
            .AddBase().AddLeague().Send("BaseProgress");

    /// <summary>
    /// The stolen amount is negated to become the bet, so 50 stolen is sent as a player_bet of -50.
    /// The start leaves _gameStartSent alone, so a raid does not hold back the start event of a
    /// world.
    /// </summary>
    public static void TrackInvasionStart(RaidOpponent opponentData, bool isRevenge) => ZentarKit.OnGameStarted(
        $"{StoryLevel}", null, Raid(opponentData, isRevenge, -opponentData.Stolen, opponentData.Rating));

    /// <summary>
    /// The bet is passed on with the sign the caller gives it, whereas the start negates its
    /// amount.
    /// </summary>
    public static void TrackInvasionEnd(
        long originalBet, IReadOnlyDictionary<string, int> destroyedUnits, RaidOpponent opponentData, bool isRevenge)
    {
        // Unlike at the start, the defender's power is his score here: the rating is sent as the outcome.
        var context = Raid(opponentData, isRevenge, originalBet, opponentData.Score);
        context["attack_outcome"] = opponentData.Rating;
        context["destroyed_units"] = destroyedUnits.ToAnalyticsArray();
        // A rating above zero makes the first argument true. A rating of exactly 0 gives false.
        ZentarKit.OnGameFinished(new GameFinishedParameters(opponentData.Rating > 0, Context: context));
    }

    /// <summary>
    /// The duration is sent as given, while AddUpgrade sends its absolute value.
    /// </summary>
    private static void SendTimerStart(string component, string componentType, int duration, int upgradeLevel) =>
        With(("component", component), ("component_type", componentType), ("upgrade_level", upgradeLevel),
            ("timer_length", duration)).AddPlayer().Send("TimerStart");

    /// <summary>
    /// Level 1 alone counts as an unlock. Level 2 is an upgrade, and so is 0.
    /// </summary>
    private static EventContext Expansion(string upgradeType, int upgradeLevel) =>
        With(("expansion_type", upgradeLevel == 1 ? "unlock" : "upgrade"), ("upgrade_type", upgradeType));

    private static EventContext Raid(RaidOpponent opponent, bool isRevenge, long bet, long defenderPower)
    {
        // Null before the save is loaded. The raid is still reported then, with the fallback
        // levels below.
        var own = Saved<PlayerBaseDataContainer>();
        // Lists each upgrade by its enum name, bought or not. Levels below 1 are raised to 1, so
        // an upgrade at level 0 and a missing save both give 1.
        var upgrades = Enum.GetNames<NewUpgradeEnum>()
            .ToAnalyticsArray(name => name, name => Math.Max(1, own?.GetLevel(name) ?? 0));
        // BaseScore and BaseLevel describe the attacker, who is the local player. The room keys
        // come last and are left out when there is no WorldsController.
        return With(
            ("attack_type", isRevenge ? "revenge" : "direct_attack"), ("attacked_user", opponent.UserId),
            ("player_bet", bet), ("player_upgrades", upgrades), ("defender_units", ListOf(opponent.Units)),
            ("base_defend_brain_power", defenderPower), ("attacker_brain_power", BaseScore),
            ("base_defend_base_level", opponent.BaseLevel), ("attacker_base_level", BaseLevel))
            .AddGameMode().AddRoomWithId();
    }

    /// <summary>A type that occurs twice keeps its first level.</summary>
    private static string ListOf(IEnumerable<(string Type, int Level)> units) =>
        units.DistinctBy(unit => unit.Type).ToAnalyticsArray(unit => unit.Type, unit => unit.Level);
}
