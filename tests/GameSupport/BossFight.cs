namespace Grimhold.Tests;

/// <summary>All the time that the scripted player has spent shooting at one boss, over all his attempts.</summary>
public sealed class BossFight(int world, string room)
{
    private const float SpeedHelperCadence = 1.5f;

    /// <summary>The mean <see cref="Boost"/> of a newcomer's fights.</summary>
    private const double UsualBoost = 1.5;

    private double _boostedSeconds;

    public int World => world;
    public string Room => room;
    public double Seconds { get; private set; }

    /// <summary>The mean factor by which luck raised his damage a second: perks, helpers and fever.</summary>
    public double Boost => _boostedSeconds / Seconds;

    /// <summary>Luck alone makes one fight three times as long as another, so a boss is tuned by this.</summary>
    public double SecondsWithUsualLuck => _boostedSeconds / UsualBoost;

    private static float CurrentBoost
    {
        get
        {
            var (helpers, fever) = (HelpersController.instance, PlayerFeverController.instance);
            return (1 + Perk(RogueliteBuffType.Damage)) / (1 - Perk(RogueliteBuffType.FireRate))
                * (helpers.isDamageActive ? helpers.GetHelperDataOfType(HelperType.Damage).bonusMul : 1)
                * (fever.isActive ? fever.DamageMul() * fever.GetShotSpeedMul()
                    : helpers.isSpeedActive ? SpeedHelperCadence : 1);
        }
    }

    public void CountFrame()
    {
        Seconds += Time.Delta;
        _boostedSeconds += Time.Delta * CurrentBoost;
    }

    private static float Perk(RogueliteBuffType perk) =>
        RogueliteUtils.Config.TryGetCurrentBuffValue(perk, out float value) ? value : 0;
}
