namespace NakamaHttp;

public enum GiftType
{
    SUPPORT,
    WEB_STORE,
}

/// <summary>Its items are amounts by the combined id of a reward.</summary>
public sealed record Gift(
    PurchaseData? PurchaseData = null,
    Dictionary<string, int>? Items = null,
    string? Id = null,
    string? Message = null,
    int SentAtUnixSecs = 0,
    int ClaimedAtUnixSecs = 0,
    GiftType Type = default);

/// <summary>The web-store bundle behind a gift.</summary>
public sealed record PurchaseData(string? BundleSku = null);

public sealed record GiftsData(List<Gift>? Gifts = null);

public sealed record GetPendingGiftsReq;

public sealed record GetPendingGiftsResp(GiftsData? Data = null);

public sealed record ClaimGiftsReq(List<string>? GiftIds = null);

/// <summary>A gift is marked true if the calling device has claimed it, now or before.</summary>
public sealed record ClaimGiftsResp(GiftsData? Data = null, Dictionary<string, bool>? ClaimedGifts = null);
