using Meta.LootBox;

namespace Grimhold.Meta;

/// <summary>When a box can next be had for free or for a video. The times of the last claims are preferences.</summary>
public static class LootBoxUtil
{
    public static string LastFreeKey(string id) => id + "_last_free";

    public static string LastRvKey(string id) => id + "_last_rv";

    public static TimeSpan GetRemainingTimeFree(LootBoxConfigData config, ITimeProvider timeProvider) =>
        GetRemainingTime(LastFreeKey(config.Identifier), config.FreeCooldownHrs, timeProvider);

    public static TimeSpan GetRemainingTimeRv(LootBoxConfigData config, ITimeProvider timeProvider) =>
        GetRemainingTime(LastRvKey(config.Identifier), config.RvCooldownHrs, timeProvider);

    /// <summary>Zero once the cooldown has passed, and for a claim that was never made.</summary>
    public static TimeSpan GetRemainingTime(string key, float cooldownHrs, ITimeProvider timeProvider)
    {
        // Older versions stored the local time, without its zone.
        var (stored, now) = (PlayerPrefsHelper.GetDateDirect(key, DateTimeKind.Local), timeProvider.UtcNow);
        if (stored?.ToUniversalTime() is not { } claimed) return TimeSpan.Zero;
        if (WrongDate.Explains(claimed - now)) PlayerPrefsHelper.SetDateDirect(key, claimed = now);

        var remaining = TimeSpan.FromHours(cooldownHrs) - (now - claimed);
        return remaining > TimeSpan.Zero ? remaining : TimeSpan.Zero;
    }

    public static bool CanGetForFree(LootBoxConfigData config, ITimeProvider timeProvider) =>
        config.CanGetFree && GetRemainingTimeFree(config, timeProvider) == TimeSpan.Zero;

    /// <summary>The video is offered only while the free box is not.</summary>
    public static bool CanGetForRv(LootBoxConfigData config, ITimeProvider timeProvider) =>
        !CanGetForFree(config, timeProvider)
        && config.CanGetWithRv
        && GetRemainingTimeRv(config, timeProvider) == TimeSpan.Zero;

    /// <summary>Whether the shop has some box for free or for a video. The shop need not be built for it.</summary>
    public static bool HasAnyClaim(ITimeProvider timeProvider) =>
        ConfigManager.Instance.Get<BaseDefenceConfig>().ShouldDisplayBaseItems
        && ConfigManager.Instance.Get<LootBoxConfiguration>().GetDeserialized().LootBoxConfigDatas
            .Any(box => CanGetForFree(box, timeProvider) || CanGetForRv(box, timeProvider));

    /// <summary>Until the sooner of the two claims that the box has; zero if one is due, or it has neither.</summary>
    public static TimeSpan GetTimeToNextClaim(LootBoxConfigData config, ITimeProvider timeProvider)
    {
        var (free, video) = (GetRemainingTimeFree(config, timeProvider), GetRemainingTimeRv(config, timeProvider));
        if (config.CanGetWithRv && (video < free || !config.CanGetFree)) return video;

        return config.CanGetFree ? free : TimeSpan.Zero;
    }
}
