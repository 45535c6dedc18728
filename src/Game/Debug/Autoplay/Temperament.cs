namespace Grimhold.Debug;

/// <summary>How well the scripted player plays.</summary>
/// <param name="ReactionTime">Seconds between two looks at the scene. Until the next he acts on what he saw.</param>
/// <param name="Distance">Metres that he tries to keep between himself and an enemy.</param>
/// <param name="Attention">The share of looks in which he minds the enemies, and of boss marks that he notices.</param>
/// <param name="Pondering">Seconds that he reads a screen before each press.</param>
/// <param name="ShoppingPause">The least seconds between two trips to a bench that lies out of his way.</param>
/// <param name="Caution">The share of his health below which he backs out of a fight.</param>
public sealed record Temperament(
    float ReactionTime, float Distance, float Attention, float Pondering, float ShoppingPause, float Caution)
{
    public static readonly Temperament Newcomer = new(0.3f, 3, 0.8f, 1.2f, 60, 0.35f);
    public static readonly Temperament Watchful = new(0.2f, 3, 1, 1, 60, 0.5f);
    public static readonly Temperament Careless = new(0.45f, 2, 0.45f, 1, 100, 0.2f);
}
