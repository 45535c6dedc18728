namespace Grimhold.GameServer;

/// <summary>What a client asks once at its start: whether it must update, and which features run for it.</summary>
internal sealed class ReleaseArea : IArea
{
    public void Map(Routes routes)
    {
        routes.Map(Endpoints.UpdateCheck, (call, _) => new UpdateCheckResponse("", call.Settings.UpdateAction));
        routes.Map(Endpoints.FeatureInstanceList, ListFeatures);
    }

    /// <summary>All features ship with the game, so the server runs none of its own.</summary>
    private static FeatureInstanceListResp ListFeatures(Call call, FeatureInstanceListReq body)
    {
        var player = body.ZdParams ?? new ZDParams();
        Require.InRange(player.AppOpenCount, 0, int.MaxValue);
        Require.InRange(player.GamesCount, 0, int.MaxValue);
        Require.InRange(player.SessionsCount, 0, int.MaxValue);
        return new FeatureInstanceListResp([]);
    }
}
