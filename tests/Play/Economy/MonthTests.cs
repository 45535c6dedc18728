namespace Grimhold.Tests;

/// <summary>
/// Thirty days of an hour's play in the shipped game, from an empty save and without purchases. Each day's fighting is
/// an <see cref="HourOfPlay"/>, the survival is played once and counted twice a day, and everything else is really
/// claimed.
/// </summary>
public sealed class MonthTests
{
    private const int Days = 30;
    private const int SurvivalsPerDay = 2;
    private const double Lowest = 0.65, Highest = 1.4;

    /// <summary>160 from the hour of play, 300 from the rest. Videos and the prestige come on top.</summary>
    private const double GemsPerDay = 460;

    private readonly OrderedDictionary<string, Income> _incomes = [];

    private enum Kind
    {
        /// <summary>Only its gems count.</summary>
        Gems,

        /// <summary>All that it gives counts, of which about half may be gems.</summary>
        Mixed,

        /// <summary>It needs a video, and is no part of the day's total.</summary>
        Video,
    }

    private static long SkipIts => DataManager.Instance.Get<CurrencyData>().Skipits;

    [Fact]
    public void Every_source_of_income_stays_near_its_budget()
    {
        using var stage = Enter(profile: Profile.Shipped, save: FreeThings.Prepare);
        var (free, hour) = (new FreeThings(stage), new HourOfPlay());
        free.Arrive();

        // The first chests hold the gear that the story needs, which is no daily income.
        ChestsManager.Instance.TutorialIndex = ChestsManager.Instance.Config.TutorialChests.Count;
        for (var day = 0; day < Days; day++) LiveOneDay(stage, free, hour);

        _incomes["World wins"].Gems -= hour.PrestigeGems;
        Count("Survival", Kind.Gems, 15 * SurvivalsPerDay, () => HourOfPlay.Survive(stage));
        _incomes["Survival"].Gems *= SurvivalsPerDay * Days;

        var total = _incomes.Values.Where(income => income.Kind != Kind.Video).Sum(income => income.Gems);
        _incomes["All gems without videos"] = new Income(Kind.Gems, GemsPerDay) { Gems = total };
        Print(hour.PrestigeGems);
        Assert.Empty(_incomes.Where(entry => entry.Value.IsFarOff).Select(entry => entry.Key));
    }

    private void LiveOneDay(Stage stage, FreeThings free, HourOfPlay hour)
    {
        Count("Race", Kind.Gems, 30, free.RacePrize);
        Count("Kills", Kind.Gems, 70, hour.Fight);

        // Both pay only once: the pass has 840, and the nine leagues have 50 times their index.
        Count("Leagues", Kind.Mixed, 2250d / Days, free.LeagueRewards);
        Count("Daily tasks", Kind.Mixed, 80, free.DailyTasks);
        Count("Weekly tasks", Kind.Mixed, 280d / 7, free.WeeklyTasks);
        Count("Battle pass", Kind.Mixed, 840d / Days, free.BattlePass);
        Count("Task chests", Kind.Mixed, 30, free.TaskChests);
        Count("Achievements", Kind.Gems, 20, free.Achievements);
        Count("Login", Kind.Mixed, 420d / 7, free.Login);
        Count("Wheel", Kind.Mixed, 40, free.FreeSpins);
        Count("Wheel, videos", Kind.Video, 80, free.VideoSpins);
        Count("Box", Kind.Mixed, 40, free.FreeBoxes);
        Count("Box, video", Kind.Video, 40, free.VideoBoxes);
        Count("Gear chest, video", Kind.Video, 60, free.GearChests);
        Count("Free gems, videos", Kind.Video, 50, free.FreeGems);
        Count("Shelf gifts", Kind.Mixed, 40, free.ShelfGifts);
        Count("Offers", Kind.Mixed, 40, free.OfferSteps);
        Count("Protector", Kind.Mixed, 60, HourOfPlay.Protect);
        Count("World wins", Kind.Gems, 90, hour.WinWorlds);

        // A little over a day, so that what returns after exactly 24 hours is there.
        stage.SkipHours(24.05);
        stage.RestartWorld();
        free.Arrive();
    }

    private void Count(string source, Kind kind, double budgetPerDay, Action take)
    {
        // A video button would spend them, which is no loss of the source that it belongs to.
        DataManager.Instance.Get<CurrencyData>().Spend(CurrencyType.SkipIts, SkipIts, Gift);
        var (gems, worth) = (Holdings.Gems, Holdings.Worth);
        take();

        _incomes.TryAdd(source, new Income(kind, budgetPerDay));
        _incomes[source].Gems += Holdings.Gems - gems;
        _incomes[source].Worth += Holdings.Worth - worth;
    }

    private void Print(int prestigeGems)
    {
        Console.WriteLine($"{"Income a day",-26}{"gems",8}{"worth",8}{"budget",8}");
        foreach (var (source, income) in _incomes)
        {
            Console.WriteLine(
                $"{source,-26}{income.Gems / Days,8:0}{income.Counted / Days,8:0}{income.BudgetPerDay,8:0}"
                + (income.IsFarOff ? "  far off" : ""));
        }

        Console.WriteLine($"{"Prestige, on top",-26}{prestigeGems / Days,8}");
    }

    private sealed record Income(Kind Kind, double BudgetPerDay)
    {
        public double Gems { get; set; }

        public double Worth { get; set; }

        public double Counted => Kind == Kind.Gems ? Gems : Worth;

        public bool IsFarOff => Counted / (BudgetPerDay * Days) is < Lowest or > Highest
            || (Kind == Kind.Mixed && Gems > 0.6 * BudgetPerDay * Days);
    }
}
