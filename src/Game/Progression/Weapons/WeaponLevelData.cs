namespace Grimhold.Progression;

/// <summary>One level of one weapon.</summary>
[Shared]
public sealed class WeaponLevelData
{
    public const float ShortestDelay = 0.001f;

    /// <summary>Bullets of one shot beyond this many come on top of the damage stat instead of sharing it.</summary>
    private const int SharingBullets = 5;

    private const double MinigunDelay = 0.1;

    /// <summary>The kind of bullet. It also decides how the weapon fires.</summary>
    public BulletType bulletType;

    public Sprite weaponSprite = null!;

    /// <summary>The large picture for offers.</summary>
    public Sprite specialSprite = null!;

    /// <summary>Seconds between two shots.</summary>
    public float shootDelay;

    /// <summary>The damage of one bullet, where no upgrades count.</summary>
    public BigInt damage = new();

    /// <summary>Bullets in one shot.</summary>
    public int shotsCount = 1;

    /// <summary>Degrees off the line of aim, from a shot's first bullet to its last.</summary>
    public (float minVal, float maxVal) angleRange;

    /// <summary>The bench level at which the hero gets it.</summary>
    public int NewUpgradeLevel;

    private (float Delay, int Shots)? _design;
    private int _hundredths;

    /// <summary>The damage of one bullet as things stand, without the fraction that the upgrades leave.</summary>
    public BigInteger CurrentDamage { get; set => (field, _hundredths) = (value, 0); }

    /// <summary>What it deals in a second, as a share of the damage stat.</summary>
    public double Strength { get; private set; }

    private float BulletsPerSecond => 1 / shootDelay * shotsCount;

    public BigInteger GetDPS() => CurrentDamage.MulByDouble(BulletsPerSecond);

    public BigInteger PrestigeBaseDamage() => PrestigeController.instance.prestigeBaseDPS.MulByDouble(BulletsPerSecond);

    /// <summary>The seconds between two shots, with the perks of a run.</summary>
    public float GetShootDelay() => HeroStats.Perk(RogueliteBuffType.FireRate) is { } perk
        ? (1 + HeroStats.Run!.BaseFireRateDecreasePercentage) * (shootDelay * (1 - Mathf.Clamp01(perk)))
        : shootDelay;

    /// <summary>Makes it deal the damage stat each second. It always starts from the design values.</summary>
    public void ApplyUpgrades(WeaponType weaponType, double damageStat, double spread)
    {
        (shootDelay, shotsCount) = _design ??= (shootDelay, shotsCount);
        var percent = new BigInteger(100 * (double)(shootDelay / Math.Min(shotsCount, SharingBullets)));
        CurrentDamage = BigInteger.DivRem(new BigInteger(damageStat) * percent, 100, out var rest);
        _hundredths = (int)rest;

        if (weaponType is WeaponType.Shotgun or WeaponType.Shotgun_Gold)
            shotsCount = (int)((spread - 1) * 10) + SharingBullets;
        else if (weaponType is WeaponType.Minigun or WeaponType.Minigun_Gold)
            shootDelay = MathF.Max((float)(((spread - 1) * -0.5 + 1) * MinigunDelay), ShortestDelay);

        Strength = (double)percent / 100 * BulletsPerSecond;
    }

    /// <summary>Changes the damage until it is this strong.</summary>
    public void Match(double strength)
    {
        if (Strength <= 0 || strength <= 0) return;

        var hundredths = (CurrentDamage * 100 + _hundredths).MulByDouble(strength / Strength, accuracy: 4);
        CurrentDamage = BigInteger.DivRem(hundredths, 100, out var rest);
        (_hundredths, Strength) = ((int)rest, strength);
    }

    /// <summary>
    /// The damage of the next bullet. Those of a fast weapon are so weak that a paid level often adds less than 1, so the
    /// fraction counts on average.
    /// </summary>
    public BigInteger RollDamage() =>
        _hundredths > 0 && Rng.Shared.Int(0, 100) < _hundredths ? CurrentDamage + 1 : CurrentDamage;

    public WeaponLevelData Clone() => (WeaponLevelData)MemberwiseClone();

    /// <summary>The angle of one of a shot's bullets, in degrees.</summary>
    public float AngleOf(int bullet) => shotsCount == 1
        ? (angleRange.minVal + angleRange.maxVal) / 2
        : angleRange.minVal + bullet * MathF.Abs(angleRange.maxVal - angleRange.minVal) / (shotsCount - 1);
}
