/*
 * Turns failed attacks from the revenge list into stones that can be tapped. The list is read once
 * the grid's save data is ready and again at each update signal, and each failed attack then waits
 * by itself for its start time and an active grid. A tap takes the stone out of the dictionary,
 * records the claim and pays the score before the animation plays. Dispose ends the waits and
 * destroys the stones still registered.
 */
using Gameplay.GridSystemAdapter.Save.Data.Base;
using Gameplay.GridSystemAdapter.Save.Data.Player;

namespace Gameplay.BaseAttackDefenceFeature.OpponentGravestones;

/// <summary>Puts a gravestone on the player's grid for each failed attack. A tap pays the attacker's loss.</summary>
public sealed class BaseOpponentGraveStoneHandler(
    Container container,
    DataManager dataManager,
    SignalBus signalBus,
    ITimeProvider timeProvider,
    IOpponentGraveStonePrefabProvider prefabs,
    IGridProvider gridProvider,
    GridTileAvailabilityManager availability) : IInitializableAfter<DefenceBaseGridSaveDataManager>, IDisposable
{
    /// <summary>How far a stone may be turned away from the camera, in degrees.</summary>
    private const float Skew = 30;

    /// <summary>
    /// Keyed by attacker, so one attacker has at most one registered stone, however many of his
    /// attacks failed.
    /// </summary>
    private readonly Dictionary<string, OpponentGravestoneView> _userIdToGrave = new(16);
    private readonly CancellationTokenSource _lifeTimeCts = new();
    private IDisposable? _subscription;

    private GraveStoneSaveDataContainer Claims => dataManager.Get<GraveStoneSaveDataContainer>();

    public void OnInitFinishedFor(DefenceBaseGridSaveDataManager source)
    {
        CheckForGraveOptions();
        _subscription = signalBus.Subscribe<BaseSignals.BaseUsersToRevengeUpdatedSignal>(CheckForGraveOptions);
    }

    /// <summary>
    /// May run repeatedly: a second wait for the same attack is harmless, because PlaceWhenDue
    /// checks for duplicates after waiting.
    /// </summary>
    public void CheckForGraveOptions()
    {
        foreach (var attack in dataManager.Get<BaseAttackDefenceCacheData>().UsersToRevenge)
        {
            if (attack.InvasionRating < 1) PlaceWhenDue(attack).Forget();
        }
    }

    public void Dispose()
    {
        _subscription?.Dispose();
        _lifeTimeCts.Cancel();
        foreach (var grave in _userIdToGrave.Values) grave.Object.Destroy();
        _userIdToGrave.Clear();
    }

    private async Task PlaceWhenDue(BaseDefenceData attack)
    {
        await Wait.Until(
            () => timeProvider.Instant >= attack.StartAttackTime && gridProvider.ActiveGrids.Count > 0,
            _lifeTimeCts.Token);
        // Checked after the wait, since meanwhile another wait may have placed this attacker's
        // stone, or the attack may have been claimed or expired. Nothing is awaited between here
        // and the entry in the dictionary.
        if (_userIdToGrave.ContainsKey(attack.BaseUserData.Identity) || Claims.IsClaimed(attack)) return;

        var grave = container.Copy(Rng.Shared.Pick(prefabs.GraveStones)).Require<OpponentGravestoneView>();
        // Flattened so that the stone stays upright when the camera looks down.
        var facing = (Camera.Main?.Transform.Forward ?? Vector3.Forward) with { Y = 0 };
        var skew = Quaternion.Euler(0, Rng.Shared.Float(-Skew, Skew), 0);
        grave.Transform.SetPose(ChooseSpot(), skew * Quaternion.LookAlong(-facing));

        grave.IsInteractable = true;
        grave.Initialize(attack);
        grave.OnClicked += _ => OnGraveClicked(grave, attack).Forget();
        _userIdToGrave[attack.BaseUserData.Identity] = grave;
    }

    /// <summary>A free tile without a stone if there is one, otherwise any tile.</summary>
    private Vector3 ChooseSpot()
    {
        var tiles = gridProvider.ActiveGrids
            .SelectMany(grid => Enumerable.Range(0, grid.Length).Select(index => (
                Place: grid.GetWorldPosition(index),
                IsFree: availability.IsAvailable(grid, grid.GetCoordinate(index)))))
            .ToList();
        // Stones are set exactly at a tile's position, so an equal position means that the tile
        // has one.
        var free = tiles.FindAll(
            tile => tile.IsFree && _userIdToGrave.Values.All(grave => grave.Transform.Position != tile.Place));
        return Rng.Shared.Pick(free.Count > 0 ? free : tiles).Place;
    }

    private async Task OnGraveClicked(OpponentGravestoneView grave, BaseDefenceData attack)
    {
        // Locked before anything else, so that a second tap during the animation cannot pay again.
        grave.IsInteractable = false;
        _userIdToGrave.Remove(attack.BaseUserData.Identity);
        Claims.LogClaim(attack);
        // A loss of -15 pays 15. The cast to long lets even the lowest int be negated without
        // overflow.
        dataManager.Get<PlayerBaseDataContainer>()
            .AddScore((uint)Math.Abs((long)attack.Stolen), attack.StartAttackTime);

        await grave.OnClaimed();
        grave.Object.Destroy();
    }
}
