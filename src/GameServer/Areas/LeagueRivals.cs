namespace Grimhold.GameServer;

/// <summary>
/// The simulated players of a league. They are a function of the time, so nothing is stored: each seat's rival works
/// his way through the league at his own pace, is promoted, and leaves the seat to a newcomer.
/// </summary>
internal static class LeagueRivals
{
    private const int Seats = 100;
    private const int SeatsPerFirstWord = 4;
    private const int Portraits = 128;

    /// <summary>The stars a day of the slowest and of the fastest rival. A keen player earns about 60.</summary>
    private const double SlowestPace = 6, FastestPace = 40;

    private const double SecondsPerDay = 86_400;

    private static readonly string[] FirstWords =
    [
        "Rusty", "Swift", "Grumpy", "Lucky", "Frosty", "Tiny", "Wild", "Sleepy", "Iron", "Misty", "Brave", "Sneaky",
        "Jolly", "Stormy", "Dusty", "Fuzzy", "Crimson", "Mighty", "Quiet", "Spicy", "Nimble", "Mossy", "Turbo",
        "Copper", "Lunar",
    ];

    private static readonly string[] SecondWords =
    [
        "Otter", "Badger", "Pickle", "Wrench", "Falcon", "Goblin", "Noodle", "Rocket", "Yeti", "Lantern", "Walrus",
        "Biscuit", "Raven", "Cactus", "Gecko", "Anvil", "Moth", "Pirate", "Comet", "Turnip", "Lynx", "Wizard", "Beetle",
        "Mango",
    ];

    /// <param name="now">In Unix seconds.</param>
    public static List<PlayerData> Of(int league, long now) =>
        [.. Enumerable.Range(0, Seats).Select(seat => InSeat(league, seat, now))];

    private static PlayerData InSeat(int league, int seat, long now)
    {
        var isLast = league == LeagueLadder.LastLeague;
        if (isLast && seat < LeagueLadder.Champions.Count)
            return Rival(league, seat, 0, LeagueLadder.Champions[seat].Name, LeagueLadder.Champions[seat].Stars);

        var floor = league == 0 ? 1 : LeagueLadder.MaxScores[league - 1];
        var span = (isLast ? LeagueLadder.Champions[^1].Stars : LeagueLadder.MaxScores[league]) - floor;
        var pace = double.Lerp(SlowestPace, FastestPace, Scatter(league * Seats + seat));
        var earned = (long)(now / SecondsPerDay * pace + Scatter(seat * 7 + league) * span);
        var (turn, points) = long.DivRem(earned, span);
        return Rival(league, seat, turn, NameOf(seat, turn + league), floor + (int)points);
    }

    private static PlayerData Rival(int league, int seat, long turn, string name, int points) => new(
        UserId: $"rival-{league}-{seat}-{turn}",
        DisplayName: name,
        AvatarId: LeagueLadder.AvatarId((seat + league * 37) % Portraits),
        Points: points);

    /// <summary>The seats that share a first word take different second ones, so no name is in a list twice.</summary>
    private static string NameOf(int seat, long turn)
    {
        var (share, first) = int.DivRem(seat, FirstWords.Length);
        var second = SecondWords[((turn + first) * SeatsPerFirstWord + share) % SecondWords.Length];
        return ((seat + turn) % 5) switch
        {
            0 => $"{FirstWords[first]}{second}{10 + (seat * 13 + turn) % 90}",
            1 => $"{FirstWords[first]}_{second}".ToLowerInvariant(),
            2 => $"{FirstWords[first]} {second}",
            _ => FirstWords[first] + second,
        };
    }

    /// <summary>Spreads whole numbers evenly over 0 to 1, by the golden ratio.</summary>
    private static double Scatter(int number) => number * 0.6180339887498949 % 1;
}
