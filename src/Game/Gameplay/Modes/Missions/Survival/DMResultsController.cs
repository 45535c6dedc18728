/*
 * Passes the collected amount or the doubled claim to the results screen, reusing the open one or
 * opening it first; if none is returned, the call is dropped.
 */
namespace Grimhold.Gameplay;

/// <summary>Opens the results screen of the timed survival.</summary>
public sealed class DMResultsController : SceneService<DMResultsController>
{
    [Inject] private readonly UIManager _uiManager = null!;

    public void SetData(BigInteger collected) => EnableMenu()?.SetData(collected);

    public ICanvasDMResult? EnableMenu() => _uiManager.IsOpen<ICanvasDMResult>()
        ? _uiManager.GetScreen<ICanvasDMResult>()
        : _uiManager.TryOpen<ICanvasDMResult>();

    public void RewardedClaimX2() => EnableMenu()?.RewardedClaimX2();
}
