using Newtonsoft.Json;

namespace Meta.NakamaUserGifting;

/// <summary>The gifts whose claim the server has not confirmed yet. They are kept on this device only.</summary>
public sealed class NakamaGiftDataContainer : DataContainer
{
    [JsonProperty("pending_gifts")] private readonly List<NakamaGiftWrapper> _pendingGifts = new(16);
    [JsonProperty("unanswered_claims")] private readonly List<NakamaGiftWrapper> _unansweredClaims = [];

    public override bool SyncWithRemote => false;

    /// <summary>Gifts that hold nothing usable. They are claimed only so that the server stops offering them.</summary>
    public IReadOnlyList<NakamaGiftWrapper> PendingGifts => _pendingGifts;

    /// <summary>Gifts that are still to be granted. The server may count them as claimed already.</summary>
    public IReadOnlyList<NakamaGiftWrapper> UnansweredClaims => _unansweredClaims;

    public void RegisterPendingGift(NakamaGiftWrapper gift)
    {
        if (_pendingGifts.Contains(gift))
        {
            Log.Warning($"Gift {gift.NakamaId} is already pending!");
            return;
        }

        _pendingGifts.Add(gift);
        SetDirty();
    }

    public void GiftClaimed(NakamaGiftWrapper gift)
    {
        if (_pendingGifts.Remove(gift)) SetDirty();
        else Log.Error($"Couldn't remove gift {gift.NakamaId} from pending rewards!");
    }

    public void GiftClaimed(string giftID)
    {
        if (_pendingGifts.Find(gift => gift.NakamaId == giftID) is { } pending) GiftClaimed(pending);
        else Log.Error($"Couldn't find any reward with id {giftID}!");
    }

    public void RegisterClaim(NakamaGiftWrapper gift)
    {
        _unansweredClaims.Add(gift);
        SetDirty();
    }

    /// <summary>Returns false if the claim was settled before.</summary>
    public bool SettleClaim(NakamaGiftWrapper gift)
    {
        SetDirty();
        return _unansweredClaims.Remove(gift);
    }
}
