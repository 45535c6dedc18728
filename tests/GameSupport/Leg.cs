using Grimhold.Debug;

namespace Grimhold.Tests;

/// <summary>A stretch of a play-through: from the opening of a room to that of the next.</summary>
/// <param name="world">Counted through all rounds of the chain, from 1.</param>
public sealed class Leg(int world, string room)
{
    private readonly int[] _frames = new int[Enum.GetValues<Purpose>().Length];
    private double _milliseconds;

    public int World => world;
    public string Room => room;
    public int Kills { get; set; }
    public int Deaths { get; set; }
    public int Perks { get; set; }
    public int Purchases { get; set; }
    public long Coins { get; private set; }
    public long Materials { get; private set; }

    /// <summary>Those that build the base.</summary>
    public long Components { get; private set; }

    /// <summary>The most enemies that were after him at once.</summary>
    public int Crowd { get; private set; }

    /// <summary>The damage taken, in whole health bars.</summary>
    public double Harm { get; private set; }

    /// <summary>The weapon in his hand at the end.</summary>
    public WeaponType Weapon { get; private set; }

    /// <summary>The level of the weapon bench at the end.</summary>
    public int Bench { get; private set; }

    /// <summary>Spent in a room with its living boss.</summary>
    public double BossSeconds { get; private set; }

    public double SlowestFrameInMs { get; private set; }

    public double Seconds => _frames.Sum() * Time.FrameLength;

    public double MeanFrameInMs => _milliseconds / Math.Max(1, _frames.Sum());

    public double SecondsOf(Purpose purpose) => _frames[(int)purpose] * Time.FrameLength;

    public void CountFrame(ScriptedPlayer player, double milliseconds)
    {
        _frames[(int)player.Purpose]++;
        Crowd = Math.Max(Crowd, player.Pursuers);
        _milliseconds += milliseconds;
        if (GameController.isOnLoading) return;

        SlowestFrameInMs = Math.Max(SlowestFrameInMs, milliseconds);
        Weapon = WeaponsController.instance.currWeaponType;
        Bench = NewUpgradeController.Instance.BenchUpgrades.MainLevel;
        if (player.IsInBossFight) BossSeconds += Time.Delta;
    }

    public void Hurt(float damage) => Harm += damage / (double)PlayerHealth.instance.totalHealth;

    public void Gain(LootType type, BigInteger amount)
    {
        if (type == LootType.Coin_1) Coins += (long)amount;
        else if (type == LootType.BaseComponent1) Components += (long)amount;
        else if (type != LootType.Gem_1) Materials += (long)amount;
    }
}
