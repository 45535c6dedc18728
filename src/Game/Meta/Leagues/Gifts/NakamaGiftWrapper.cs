using Grimhold.Protocol;
using NakamaHttp;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Zentar.Nakama.Server;

namespace Meta.NakamaUserGifting;

/// <summary>Why the server has not handed a gift over.</summary>
public enum ClaimError
{
    AlreadyClaimed,
    GeneralError,
}

/// <summary>
/// One gift on this device: its rewards, and its claim on the server. It must be injected before it claims.
/// </summary>
public sealed class NakamaGiftWrapper : IEquatable<NakamaGiftWrapper>
{
    [Inject] private readonly RewardManager _rewardManager = null!;
    [Inject] private readonly NakamaServer _server = null!;
    [Inject] private readonly ITimeProvider _timeProvider = null!;
    [Inject] private readonly TimedElementsManager _timedElementsManager = null!;

    private readonly Gift _gift;
    private ClaimGiftsOperation? _claimOperation;
    private bool _isClaiming;

    public NakamaGiftWrapper(Gift gift) => _gift = gift;

    [JsonConstructor]
    private NakamaGiftWrapper([JsonProperty("nakama_gift")] JObject? saved)
        : this(Wire.TryRead<Gift>($"{saved}") ?? new Gift())
    {
    }

    /// <summary>The server has confirmed that the gift belongs to this device.</summary>
    public event Action? OnServerClaim;

    public event Action<ClaimError, string>? OnServerClaimError;

    public string NakamaId => _gift.Id ?? "";

    public string Message => _gift.Message ?? "";

    public bool IsEmpty => _gift.Items is not { Count: > 0 };

    public List<RewardData> RewardDefinitions => field ??= BuildRewardDefinitions();

    private AnalyticsPlacement Origin => new(
        _gift.Type == GiftType.WEB_STORE ? Placement.web_shop : Placement.customer_support,
        _gift.PurchaseData?.BundleSku ?? "");

    /// <summary>The gift is saved in the form in which the server sends it.</summary>
    [JsonProperty("nakama_gift")]
    private JObject Saved => JObject.Parse(Wire.Write(_gift));

    /// <summary>Does nothing while a claim is under way.</summary>
    public void TryClaim()
    {
        if (_isClaiming) return;

        _isClaiming = true;
        _claimOperation ??= new(
            _timeProvider, _timedElementsManager, _server, OnClaimGiftsSuccess, onError: () => _isClaiming = false);
        Log.Warning($"Trying to claim {NakamaId}!");
        _claimOperation.Execute(new ClaimGiftsReq([NakamaId]));
    }

    public void ServerRedeemWithRetryOnErrors()
    {
        Log.Error($"Server claim error for {NakamaId}!");
        TryClaim();
    }

    /// <summary>A single try, whose failure is reported instead of being retried.</summary>
    public void ServerRedeem()
    {
        _server.Client.ClaimGifts(new([NakamaId]), OnClaimGiftsSuccess, OnFailure, OnFailure);

        void OnFailure(Exception error) => OnServerClaimError?.Invoke(ClaimError.GeneralError, error.Message);
    }

    /// <summary>Grants the rewards before it returns. The task ends when their cards have closed.</summary>
    public Task ClientRedeem()
    {
        Log.Warning($"Server claimed {NakamaId}!");
        return _rewardManager.SaveRewardsWithCardsInTurn(RewardDefinitions, Origin);
    }

    public void ClientRedeemSilently() => _rewardManager.SaveRewardsSilently(RewardDefinitions, Origin);

    /// <summary>Drops a retry that waits, and all listeners.</summary>
    public void StopClaiming()
    {
        _claimOperation?.Cancel();
        (OnServerClaim, OnServerClaimError) = (null, null);
    }

    public bool Equals(NakamaGiftWrapper? other) => NakamaId == other?.NakamaId;

    public override bool Equals(object? obj) => Equals(obj as NakamaGiftWrapper);

    public override int GetHashCode() => NakamaId.GetHashCode();

    private List<RewardData> BuildRewardDefinitions()
    {
        var rewards = new List<RewardData>();
        foreach (var (id, amount) in _gift.Items ?? [])
        {
            if (RewardUtil.TryGetInstanceWith(id, amount, out var reward)) rewards.Add(reward);
            else Log.Warning($"Gift.BuildRewardDefinitions rewardsDefinition is null for {id}");
        }

        return rewards;
    }

    private void OnClaimGiftsSuccess(ClaimGiftsResp response)
    {
        _isClaiming = false;
        if (response.ClaimedGifts?.ContainsKey(NakamaId) != true)
            Log.Error("Gift.OnClaimGiftsSuccess got a response without the calling gift id on it!!!");
        else if (response.ClaimedGifts[NakamaId]) OnServerClaim?.Invoke();
        else OnServerClaimError?.Invoke(ClaimError.AlreadyClaimed, "");
    }
}
