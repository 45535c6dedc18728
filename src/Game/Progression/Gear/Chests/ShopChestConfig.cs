namespace Grimhold.Progression;

/// <summary>Something that can be taken for free a few times a day, with a wait in between.</summary>
/// <param name="savePref">The prefix of its preference keys.</param>
public class FreeRecruitmentConfig(string savePref) : DataAsset
{
    public float FreeTimerMinutes;

    /// <summary>The number of free claims per day; 0 for none.</summary>
    public int FreeDailyCount;

    private readonly DailyCount _free = new(savePref + "_count", savePref + "_date");

    public string SavePref { get; } = savePref;

    public void OnFreeTaken() => _free.Raise();

    /// <summary>Negative while one can be taken.</summary>
    public TimeSpan NextFreeChestTimeSpan()
    {
        var wait = TimeSpan.FromMinutes(FreeTimerMinutes) - (LocalDay.Now - _free.Last);
        var restOfDay = LocalDay.End - LocalDay.Now;
        return _free.Today >= FreeDailyCount && restOfDay >= wait ? restOfDay : wait;
    }

    public bool IsFreeAvailable() => NextFreeChestTimeSpan() < TimeSpan.FromMilliseconds(1);

    public virtual void ResetTimer() => _free.Touch();

    /// <summary>A count that begins anew at local midnight, also in a game that is left running.</summary>
    protected sealed class DailyCount(string countKey, string dateKey)
    {
        public DateTimeOffset Last => LocalDay.Read(dateKey);

        public int Today => Last < LocalDay.Start ? 0 : Math.Max(0, Prefs.GetInt(countKey));

        public void Raise() => Write(Today + 1);

        public void Touch() => Write(Today);

        private void Write(int count)
        {
            Prefs.SetInt(countKey, count);
            LocalDay.Write(dateKey, LocalDay.Now);
        }
    }
}

/// <summary>A chest in the shop: free now and then, for a key, or for a price that rises through the day.</summary>
public sealed class ShopChestConfig(string savePref, ChestConfig chest) : FreeRecruitmentConfig(savePref)
{
    public readonly ChestConfig ChestConfig = chest;

    /// <summary>The day's first price, in <see cref="Currency"/>.</summary>
    public int GemsPrice;

    /// <summary>The factor from each purchase to the next.</summary>
    public int GemsPriceIncrease = 1;

    public LootType Currency = LootType.Gem_1;
    public bool UseSilverKey;
    public bool UseGoldKey;
    public string LocalizedDescKey = "";

    private readonly DailyCount _paid = new(savePref + "_paid_count", savePref + "_gemdate");

    /// <summary>The key that would open it now, if the player has one.</summary>
    public LootType? UsableKey =>
        UseSilverKey && ChestsManager.Instance.SilverKeys > 0 ? LootType.GearSilverKey
        : UseGoldKey && ChestsManager.Instance.GoldKeys > 0 ? LootType.GearGoldKey
        : null;

    public string GetLocalizedDescription() => LocaHelper.GetText(LocalizedDescKey);

    public void OnPurchaseTaken() => _paid.Raise();

    public BigInteger GemCalculatedPrice() => GemsPrice * BigInteger.Pow(GemsPriceIncrease, _paid.Today);

    public override void ResetTimer()
    {
        base.ResetTimer();
        _paid.Touch();
    }
}
