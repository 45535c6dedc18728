namespace Grimhold.Gameplay;

/// <summary>The mission being played: timed survival, protection or boss attack.</summary>
public enum MissionMode
{
    None = 0,
    DM = 1,
    Protector = 2,
    BossAttack = 3,
}
