namespace Grimhold.Gameplay;

/// <summary>How the hero leaves a finished world. A world's finish names one by its number.</summary>
public enum FinishKind
{
    Fall = 0,
    ShortWait = 1,
    Rise = 2,
    LongWait = 3,
}
