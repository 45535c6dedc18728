namespace ZentarKitIntegration.Load;

/// <summary>The race for the piggy bank, run against simulated players.</summary>
public sealed class PiggyRaceConfig : DeserializedConfiguration<PiggyRaceConfigDeserialized>
{
    public bool IsEnabled = true;

    /// <summary>The level from which the player may join.</summary>
    public int LevelRequired = 3;

    /// <summary>Runners in one race, the player included.</summary>
    public int ParticipantsAmount = 50;

    /// <summary>Hours from joining to the finish.</summary>
    public float DurationHours = 52;

    /// <summary>The minimum hours between two races, and the largest random addition to them.</summary>
    public float AnticipationHours = 46, AnticipationHoursRandom = 12;

    /// <summary>Bots start with a random score below this.</summary>
    public int BotsStartScoreMax = 10;

    /// <summary>The most points that a level's bonus gives to a bot of the first tenth, and of the second.</summary>
    public float Top10PercentPlayerPrecisionHitPerLevel = 5, Top20PercentPlayerPrecisionHitPerLevel = 3;

    /// <summary>The minimum length of the queue before a race, and the largest random addition to it.</summary>
    public int QueueAmount = 2456, QueueAmountRandom = 805;

    /// <summary>The price of skipping the whole queue; a part of it costs its share.</summary>
    public int FullPriceSkipQueue = 1000;

    public float GetAnticipationRandom() => AnticipationHours + Rng.Shared.Float() * AnticipationHoursRandom;

    public int GetQueueAmountRandom() => QueueAmount + (int)MathF.Floor(Rng.Shared.Float() * QueueAmountRandom);
}
