/*
 * Saves the player's ad state as JSON: VIP standing, a no-ads purchase, ad counts and whether
 * coffee time was introduced. AdsController reads and changes it through the properties, while
 * OnLoaded moves older preferences straight into the fields. GiveWay works on two serialized saves
 * and carries only no-ads rights from one into the other.
 */
using Newtonsoft.Json;

namespace Legacy.Ads;

/// <summary>The saved state of the ads: what the player has bought to be rid of them, and how many he saw.</summary>
public sealed class AdDataContainer : DataContainer
{
    /// <summary>
    /// Keeps the low 62 bits, which hold the ticks in a DateTime's binary form, and drops the two
    /// kind bits above them.
    /// </summary>
    private const long TicksMask = (1L << 62) - 1;

    [JsonProperty("is_vip")] private bool _isVip;
    [JsonProperty("bought_any_offer")] private bool _boughtAnyOffer;
    [JsonProperty("fs_count")] private uint _fsCount;
    [JsonProperty("rv_count")] private uint _rvCount;
    [JsonProperty("vip_end_date")] private string? _vipEndDate;
    [JsonProperty("is_coffee_time_introduced")] private bool _isCoffeeTimeIntroduced;

    public bool IsVip { get => _isVip; set => Set(ref _isVip, value); }

    public bool BoughtAnyOffer { get => _boughtAnyOffer; set => Set(ref _boughtAnyOffer, value); }

    public uint FsCount { get => _fsCount; set => Set(ref _fsCount, value); }

    public uint RvCount { get => _rvCount; set => Set(ref _rvCount, value); }

    public string? VipEndDate { get => _vipEndDate; set => Set(ref _vipEndDate, value); }

    /// <summary>The same as a date. The text holds its UTC ticks, with the top bit that marks a local time.</summary>
    public DateTime? VipEndUtc
    {
        // Missing or non-numeric text yields null, and the range check keeps the DateTime
        // constructor from throwing.
        get => long.TryParse(_vipEndDate, out var binary) && (binary & TicksMask) <= DateTime.MaxValue.Ticks
            ? new DateTime(binary & TicksMask, DateTimeKind.Utc)
            : null;
        // Ticks are written without conversion, so the date must already be UTC.
        set => VipEndDate = value is { } date ? $"{date.Ticks | long.MinValue}" : null;
    }

    public bool IsCoffeeTimeIntroduced
    {
        get => _isCoffeeTimeIntroduced;
        set => Set(ref _isCoffeeTimeIntroduced, value);
    }

    /// <summary>
    /// A stored date wins over the flag; a VIP without one ranks as permanent.
    /// </summary>
    private DateTime VipUntil => VipEndUtc ?? (IsVip ? DateTime.MaxValue : DateTime.MinValue);

    /// <summary>An end of the ads stays, and so does the longer VIP.</summary>
    public override string GiveWay(string own, string other)
    {
        if (!Json.TryRead<AdDataContainer>(own, out var mine) || !Json.TryRead<AdDataContainer>(other, out var copy))
            return other;

        var hasLongerVip = mine.VipUntil > copy.VipUntil && mine.VipUntil > Time.Device.GetUtcNow().UtcDateTime;
        if (!hasLongerVip && (copy._boughtAnyOffer || !mine._boughtAnyOffer)) return other;

        copy._boughtAnyOffer |= mine._boughtAnyOffer;
        // The flag is set even if it was off in own, because the date there still runs. The counts
        // stay those of the other save.
        if (hasLongerVip) (copy._isVip, copy._vipEndDate) = (true, mine._vipEndDate);
        return Json.Write(copy);
    }

    public override void OnLoaded()
    {
        var migrated = PlayerPrefsHelper.TryMigratePrefsBool("isVIP", ref _isVip);
        // Using |= rather than || lets each migration run even after an earlier one succeeded.
        migrated |= PlayerPrefsHelper.TryMigratePrefsBool("isNoAdsSimpleOrSpecialOffer", ref _boughtAnyOffer);
        migrated |= PlayerPrefsHelper.TryMigratePrefsUInt("fssCounter", ref _fsCount);
        migrated |= PlayerPrefsHelper.TryMigratePrefsUInt("rwsCounter", ref _rvCount);
        migrated |= PlayerPrefsHelper.TryMigratePrefsString("renewableVIPDate", ref _vipEndDate);
        migrated |= PlayerPrefsHelper.TryMigratePrefsBool("IsCoffeeMenuShown", ref _isCoffeeTimeIntroduced);
        if (migrated) SetDirty();
    }
}
