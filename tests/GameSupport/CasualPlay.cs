using Meta.LuckyWheel;
using Meta.PiggyRace;

namespace Grimhold.Tests;

/// <summary>Test shortcuts to the piggy race and the lucky wheel of a running game.</summary>
public static class CasualPlay
{
    public static PiggyRaceManager Race => TestGame.Service<PiggyRaceManager>();

    public static PiggyRaceDataContainer RaceSave => DataManager.Instance.Get<PiggyRaceDataContainer>();

    public static LuckyWheelDataContainer WheelSave => DataManager.Instance.Get<LuckyWheelDataContainer>();

    /// <summary>Keeps both from opening by themselves: the wheel is known, and the next race is a year away.</summary>
    public static void SkipIntroductions(DataManager data)
    {
        data.Get<LuckyWheelDataContainer>().SetIntroduced(true);

        var race = data.Get<PiggyRaceDataContainer>();
        race.JoinedStartTime = TestGame.Service<ITimeProvider>().Instant.AddDays(-7);
        (race.IsIntroduced, race.AnticipationDuration) = (true, 365 * 24);
    }
}
