/*
 * Maintains the buffer of opponent scores, keyed by slot from 0, which the simulated backend uses
 * as a floor: it takes the higher of a slot's buffered score and its curve. Points added here
 * therefore show until the curve overtakes them. ClearBuffer replaces the buffer and forgets the
 * last rewarded level, after which AssignBonusToBotScores can pay for the current level again.
 */
using Meta.PiggyRace;

namespace Grimhold.Meta;

/// <summary>The points that opponents get outside their curves: a head start, and a bonus for each level.</summary>
public sealed class BotOpponentScoreBonusHandler(DataManager dataManager)
{
    private const string LevelsCacheKey = "LevelsCacheKey";
    private const int NoLevel = -1;

    private static PiggyRaceConfig Config => PiggyRaceManager.Config;

    private PiggyRaceDataContainer Data => dataManager.Get<PiggyRaceDataContainer>();

    /// <summary>Draws a new start score for every slot.</summary>
    public void ClearBuffer()
    {
        FillBuffer(() => Rng.Shared.Int(0, Config.BotsStartScoreMax));
        Prefs.SetInt(LevelsCacheKey, NoLevel);
    }

    /// <summary>Gives a random fifth of the opponents some points, at most once for each story level.</summary>
    public void AssignBonusToBotScores()
    {
        // Without slots there would be nobody to draw, so an empty buffer is first filled with
        // zeros.
        if (Data.OpponentsProgressBuffer.Count == 0) FillBuffer(() => 0);

        var level = dataManager.CurrentLevel;
        if (level == Prefs.GetInt(LevelsCacheKey, NoLevel))
        {
            Log.Info("Bonus for this level already assigned. Exiting method.");
            return;
        }

        Prefs.SetInt(LevelsCacheKey, level);
        var buffer = Data.OpponentsProgressBuffer;
        var slots = buffer.Keys.ToArray();
        // Shuffles the slots in place, so the leading ones form a random draw without repeats.
        for (var left = slots.Length; left > 1; left--)
        {
            var drawn = Rng.Shared.Int(0, left);
            (slots[drawn], slots[left - 1]) = (slots[left - 1], slots[drawn]);
        }

        Log.Info("Assigning bonus to bot scores for this level.");
        var (firstTenth, secondTenth) = PiggyRaceFakeBackend.OverWriteZDBotsBonus
            ? (PiggyRaceFakeBackend.BotsBonusOverrideForTop10Percent,
                PiggyRaceFakeBackend.BotsBonusOverrideForTop20Percent)
            : (Config.Top10PercentPlayerPrecisionHitPerLevel, Config.Top20PercentPlayerPrecisionHitPerLevel);
        // With 50 slots, i runs from 0 to 9: the first five draw up to firstTenth, the other five
        // up to secondTenth.
        for (var i = 0; i * 5 < slots.Length; i++)
            buffer[slots[i]] += Rng.Shared.Float(0, i * 10 < slots.Length ? firstTenth : secondTenth);
    }

    /// <summary>
    /// A negative participant count gives an empty buffer, where Range would throw.
    /// </summary>
    private void FillBuffer(Func<float> score) => Data.OpponentsProgressBuffer =
        Enumerable.Range(0, Math.Max(Config.ParticipantsAmount, 0)).ToDictionary(slot => slot, _ => score());
}
