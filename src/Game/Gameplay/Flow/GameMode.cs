namespace Grimhold.Gameplay;

/// <summary>Where the player is: at the base, in the story, in its hardcore variant or on a mission.</summary>
public enum GameMode
{
    Base = 0,
    Story = 1,
    Hardcore = 2,
    Mission = 3,
}
