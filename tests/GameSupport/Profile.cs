namespace Grimhold.Tests;

/// <summary>The remote settings that a test starts the game with.</summary>
public enum Profile
{
    /// <summary>The core game alone; see <see cref="PlainSettings"/>.</summary>
    Plain,
    Shipped,
    Classic,
}
