using HelperSystems.InitializationSystem.UI;
using Meta.Leagues.Configuration;

namespace Grimhold.Content;

/// <summary>
/// Makes the costliest assets of the core scene while the loader only waits for its services and its bar, so that
/// the scene finds them ready.
/// </summary>
public sealed class AssetWarmUp : SceneComponent
{
    private static readonly Func<object>[] Tables =
    [
        Assets.Get<EnemyTable>, Assets.Get<ProtectorTable>, Assets.Get<BossAttackTable>, Assets.Get<UpgradeTable>,
        Assets.Get<ChestTable>, Assets.Get<HubTable>, Assets.Get<WorldUpgradesLimitsSettings[]>,
    ];

    [Authored] internal LoadingController _loader = null!;

    protected override void OnStarted() => Run(MakeAssets());

    private IEnumerator<Wait> MakeAssets()
    {
        foreach (var read in Tables)
        {
            yield return Wait.NextFrame();
            read();
        }

        // The full bar is shown for a moment, and by then the saved game names the world.
        yield return Wait.Until(() => _loader.LoadingProgress >= 1);
        var world = DataManager.Instance.Get<ProgressData>().GetWorldIndex(GameMode.Story);
        Assets.TryGet<SceneObject>(WorldsContent.KeyOf(world - 1), out _);

        // The first kill and the first offer would otherwise be the longest frames of a new player's first minute.
        ConfigManager.Instance.Get<LeagueConfiguration>().GetDeserialized();
        Assets.Get<SceneObject>(ScreenCatalog.KeyOf<SkinsOfferScreen>());
    }
}
