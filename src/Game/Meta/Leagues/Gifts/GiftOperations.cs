/*
 * Ties two gift calls of the server client to the shared operation base, which gets the cooldowns
 * and callbacks. The gifting manager runs both, while a gift wrapper runs only the claim; each
 * cancels its operations when it stops.
 */
using HelperSystems.FeatureServerOperations;
using NakamaHttp;
using Zentar.Nakama.Server;

namespace Meta.NakamaUserGifting;

/// <summary>Asks for the gifts that the player has not claimed.</summary>
public sealed class GetPendingGiftsOperation(
    ITimeProvider time, TimedElementsManager timers, NakamaServer server, Action<GetPendingGiftsResp> onSuccess,
    Action onError)
    : Operation<GetPendingGiftsReq, GetPendingGiftsResp>(
        GetPendingGiftsCoolDown, GetPendingGiftsRetryCoolDown, time, timers, server, onSuccess, onError)
{
    private const int GetPendingGiftsCoolDown = 0;
    private const int GetPendingGiftsRetryCoolDown = 15;

    /// <summary>
    /// Read from the server at each access, so no client is captured at construction.
    /// </summary>
    protected override ServerCallDelegate ServerCall => Server.Client.GetPendingGifts;
}

/// <summary>Marks gifts as claimed on the server.</summary>
public sealed class ClaimGiftsOperation(
    ITimeProvider time, TimedElementsManager timers, NakamaServer server, Action<ClaimGiftsResp> onSuccess,
    Action? onError = null)
    : Operation<ClaimGiftsReq, ClaimGiftsResp>(
        ClaimGiftsCoolDown, ClaimGiftsRetryCoolDown, time, timers, server, onSuccess, onError)
{
    private const int ClaimGiftsCoolDown = 0;
    private const int ClaimGiftsRetryCoolDown = 15;

    /// <summary>
    /// The response maps gift ids to results: true leads to granting, false counts as already
    /// claimed.
    /// </summary>
    protected override ServerCallDelegate ServerCall => Server.Client.ClaimGifts;
}
