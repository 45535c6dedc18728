using Meta.NakamaUserGifting;
using NakamaHttp;
using Zentar.Nakama.Server;

namespace Grimhold.Meta;

/// <summary>
/// Fetches the server's gifts at the start and whenever the player returns. A gift is saved, then claimed, and only
/// then granted, so neither a lost response nor a killed program loses it. The server confirms a claim to the same device
/// again, and refuses it to all others.
/// </summary>
public sealed class NakamaGiftingManager(
    Container container, ITimeProvider timeProvider, TimedElementsManager timedElementsManager, NakamaServer server,
    DataManager dataManager, CloudSaveManager cloud) : IInitializableAfterData, IDisposable
{
    private static readonly TimeSpan GiftCheckInterval = TimeSpan.FromMinutes(10);

    /// <summary>The gifts that this run is claiming.</summary>
    private readonly List<NakamaGiftWrapper> _gifts = new(16);

    /// <summary>What this run has settled. A list that was on its way meanwhile still offers it.</summary>
    private readonly HashSet<string> _settledIds = [];

    private readonly CancellationTokenSource _lifetime = new();
    private GetPendingGiftsOperation? _getPendingGiftsOperation;
    private ClaimGiftsOperation? _claimGiftsOperation;
    private bool _isRequestRunning;

    private NakamaGiftDataContainer Data => dataManager.Get<NakamaGiftDataContainer>();

    public void OnInitFinishedFor(DataManager source)
    {
        _getPendingGiftsOperation =
            new(timeProvider, timedElementsManager, server, OnPendingGifts, () => _isRequestRunning = false);
        _claimGiftsOperation = new(timeProvider, timedElementsManager, server, OnBatchClaimed);
        App.Resumed += OnResumed;
        LookForPendingGifts();
        CheckRegularly(_lifetime.Token).Forget();
    }

    public void Dispose()
    {
        _lifetime.Cancel();
        App.Resumed -= OnResumed;
        _getPendingGiftsOperation?.Cancel();
        _claimGiftsOperation?.Cancel();
        foreach (var gift in _gifts) gift.StopClaiming();
    }

    /// <summary>Claims again the gifts that this device knows of and the server has not confirmed.</summary>
    public void CheckForGifts()
    {
        if (Data.PendingGifts.Count > 0)
            _claimGiftsOperation?.Execute(new ClaimGiftsReq([.. Data.PendingGifts.Select(gift => gift.NakamaId)]));

        foreach (var gift in Data.UnansweredClaims) Track(gift).TryClaim();
    }

    /// <summary>
    /// Grants everything claimed without showing it, since the device is about to leave the account. Returns false if
    /// the server does not tell which claims it has confirmed.
    /// </summary>
    public async Task<bool> GrantClaims()
    {
        var gifts = Data.UnansweredClaims.ToList();
        if (gifts.Count == 0) return true;

        await dataManager.SettleConflicts();
        if (!server.IsOnline) return false;

        Dictionary<string, bool> claimed;
        try
        {
            var response = await server.Client.ClaimGiftsAsync(new([.. gifts.Select(gift => gift.NakamaId)]));
            claimed = response.ClaimedGifts ?? [];
        }
        catch (Exception error) when (NakamaHttpClient.IsFailedCall(error))
        {
            Log.Warning($"The claimed gifts are not confirmed: {error.Message}");
            return false;
        }

        return await dataManager.SaveTogether(() =>
        {
            foreach (var gift in gifts.Select(Track))
            {
                if (Settle(gift) && claimed.GetValueOrDefault(gift.NakamaId)) gift.ClientRedeemSilently();
            }
        });
    }

    /// <summary>Rewards may depend on the world, and a closing window has sent its save already.</summary>
    private static bool IsPlaying() =>
        LevelController.IsInitialized && !GameController.isOnLoading && !App.IsClosing;

    private static Gift WithoutUnusableItems(Gift gift) =>
        gift with { Items = (gift.Items ?? []).Where(item => IsUsable(item.Key, item.Value)).ToDictionary() };

    private static bool IsUsable(string combinedId, int amount)
    {
        if (!RewardUtil.TryGetInstanceWith(combinedId, amount, out var reward))
            Log.Error($"Couldn't parse {combinedId} to a valid reward!");
        else if (!reward.IsValid()) Log.Error($"Couldn't get a valid reward for {combinedId}!");
        else return true;

        return false;
    }

    private async Task CheckRegularly(CancellationToken token)
    {
        await Wait.Until(IsPlaying, token);
        while (true)
        {
            CheckForGifts();
            await Wait.RealSeconds(GiftCheckInterval.TotalSeconds, token);
        }
    }

    private void OnResumed(TimeSpan away) => LookForPendingGifts();

    private void LookForPendingGifts()
    {
        if (_isRequestRunning) return;

        _isRequestRunning = true;
        _getPendingGiftsOperation!.Execute(new GetPendingGiftsReq());
    }

    private void OnPendingGifts(GetPendingGiftsResp response)
    {
        _isRequestRunning = false;
        foreach (var gift in response.Data?.Gifts ?? [])
        {
            if (!string.IsNullOrEmpty(gift?.Id)) Accept(gift, _lifetime.Token).Forget();
        }
    }

    private async Task Accept(Gift offered, CancellationToken token)
    {
        await Wait.Until(IsPlaying, token);
        if (_settledIds.Contains(offered.Id!)) return;
        if (Data.UnansweredClaims.Concat(Data.PendingGifts).Any(known => known.NakamaId == offered.Id)) return;

        var gift = Track(new NakamaGiftWrapper(WithoutUnusableItems(offered)));
        if (gift.IsEmpty)
        {
            Data.RegisterPendingGift(gift);
            gift.ServerRedeemWithRetryOnErrors();
            return;
        }

        // Saved before the claim is sent: after a claim the server no longer offers the gift.
        var isSaved = await dataManager.SaveTogether(() => Data.RegisterClaim(gift));
        if (isSaved && !token.IsCancellationRequested) gift.TryClaim();
    }

    private NakamaGiftWrapper Track(NakamaGiftWrapper gift)
    {
        if (_gifts.Contains(gift)) return gift;

        _gifts.Add(gift);
        container.Inject(gift);
        gift.OnServerClaim += () => Redeem(gift, _lifetime.Token).Forget();
        gift.OnServerClaimError += (error, _) => OnClaimError(gift, error);
        return gift;
    }

    private void OnClaimError(NakamaGiftWrapper gift, ClaimError error)
    {
        if (error == ClaimError.AlreadyClaimed) dataManager.SaveTogether(() => Settle(gift)).Forget();
        else gift.ServerRedeemWithRetryOnErrors();
    }

    private async Task Redeem(NakamaGiftWrapper gift, CancellationToken token)
    {
        gift.StopClaiming();
        await dataManager.SettleConflicts();

        // Behind a menu the player may be signing in, and give this save up. Once he is signed in, he may close the
        // window there and go on at another device.
        await Wait.Until(() => IsPlaying() && (ScreenOwner.IsTurnFree || cloud.LoginHandler.IsShared()), token);

        await dataManager.SaveTogether(() =>
        {
            if (Settle(gift)) gift.ClientRedeem().Forget();
        });

        // Another device may save before the next regular upload, and take the place of this one with the gift.
        await dataManager.SaveToCloudAsync();
    }

    /// <summary>Forgets a gift that the server has decided on. Returns whether its rewards were still owed.</summary>
    private bool Settle(NakamaGiftWrapper gift)
    {
        gift.StopClaiming();
        _gifts.Remove(gift);
        _settledIds.Add(gift.NakamaId);
        if (Data.PendingGifts.Contains(gift)) Data.GiftClaimed(gift);
        return Data.SettleClaim(gift);
    }

    private void OnBatchClaimed(ClaimGiftsResp response)
    {
        foreach (var id in response.ClaimedGifts?.Keys.AsEnumerable() ?? [])
        {
            if (Data.PendingGifts.Any(gift => gift.NakamaId == id)) Data.GiftClaimed(id);
        }
    }
}
