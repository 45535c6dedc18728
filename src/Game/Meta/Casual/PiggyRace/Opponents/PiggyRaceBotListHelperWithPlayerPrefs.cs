/*
 * Stores in the preferences where the race's run of bot profiles begins. The backend adds its slot
 * number to StartingIndex, so the index must stay unchanged during a race for bots to keep their
 * identities.
 */
namespace Grimhold.Meta;

/// <summary>Chooses which range of the bot list runs in a race.</summary>
public interface IPiggyRaceBotsListHelper
{
    int StartingIndex { get; }

    void StartEvent();

    void EndEvent();
}

/// <summary>Keeps that choice in the preferences.</summary>
public sealed class PiggyRaceBotListHelperWithPlayerPrefs(IPiggyRaceProfiles profiles) : IPiggyRaceBotsListHelper
{
    private const string EventOngoingKey = "event_ongoing_key";
    private const string StartingIndexKey = "starting_index_key";

    public int StartingIndex => Math.Max(Prefs.GetInt(StartingIndexKey), 0);

    public void StartEvent()
    {
        // With 300 profiles and 50 participants the start is drawn below 249, so the 49 bots never
        // wrap around the list.
        var choices = profiles.ProfilesAmount - PiggyRaceManager.Config.ParticipantsAmount - 1;
        Store(ongoing: 1, choices > 0 ? Rng.Shared.Int(0, choices) : 0);
    }

    public void EndEvent() => Store(ongoing: 0, startingIndex: 0);

    private static void Store(int ongoing, int startingIndex)
    {
        Prefs.SetInt(EventOngoingKey, ongoing);
        Prefs.SetInt(StartingIndexKey, startingIndex);
        Prefs.Flush();
    }
}
