namespace ZentarKitIntegration.Load;

/// <summary>The roulette that multiplies the reward of an attack.</summary>
public sealed class BaseMultiplyConfig
{
    public bool IsEnabled = true;

    /// <summary>Sets how long the cursor takes.</summary>
    public float Speed = 1;

    /// <summary>The factors, in their order on the roulette.</summary>
    public float[] Multipliers = [1.5f, 2, 3, 2, 1.5f];

    /// <summary>The draw weight of each factor.</summary>
    public int[] Weights = [20, 10, 6, 10, 20];

    /// <summary>Gems for one spin.</summary>
    public int MultiplyPrice = 10;

    /// <summary>Free spins of a VIP in one period.</summary>
    public float VipLimitAmount = 3;

    /// <summary>The length of that period.</summary>
    public float VipLimitResetHours = 24;

    internal TimeSpan VipPeriod => TimeSpan.FromHours(VipLimitResetHours);
}
