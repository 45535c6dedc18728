namespace Grimhold.Gameplay;

/// <summary>The health that the boss carries over from one attempt to the next.</summary>
public static class BossAttackProgressController
{
    private const string HealthKey = "BossAttackProgress_HP";

    public static BigInteger SavedHealth
    {
        get
        {
            var total = BossAttackSettingsController.instance.GetTotalHealth();
            return BigInteger.TryParse(Prefs.GetString(HealthKey), out var left) && left > 0
                ? BigInteger.Min(left, total)
                : total;
        }

        set => Prefs.SetString(HealthKey, $"{value}");
    }

    public static void ResetHealth() => Prefs.Delete(HealthKey);
}
