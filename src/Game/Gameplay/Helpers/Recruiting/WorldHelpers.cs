namespace Grimhold.Gameplay;

/// <summary>Activates one of a world's recruit spots, near the hero, some time after the last was used.</summary>
public sealed class WorldHelpers : SceneComponent, IWorldProgress
{
    /// <summary>Seconds without a spot before the next one comes.</summary>
    [Authored] public float respawnTime = 180;

    public AdsHelper[] adsHelpers { get; private set; } = [];

    /// <summary>Seconds counted since the last spot was used.</summary>
    public int timer
    {
        get => HelpersController.SaveData.GetAdTimer();
        private set => HelpersController.SaveData.SetAdTimer(value);
    }

    public int currActiveAdsHelpersCount
    {
        get => HelpersController.SaveData.GetAdHelperCount();
        private set => HelpersController.SaveData.SetAdHelperCount(value);
    }

    public void Init()
    {
        adsHelpers = [.. FindAllBelow<AdsHelper>(includeInactive: true)];
        SetActiveAllHelpers(false);
        for (var i = 0; i < currActiveAdsHelpersCount && NearestAvailable() is { } spot; i++) ActivateAdsHelper(spot);
        Run(CountSeconds());
    }

    public static void ActivateAdsHelper(AdsHelper spot) => spot.Activate();

    public void OnAdsHelperDeactivated(AdsHelper spot)
    {
        currActiveAdsHelpersCount--;
        HelpersController.instance.ActivateRandomHelper();
    }

    public void SetActiveAllHelpers(bool value)
    {
        foreach (var spot in adsHelpers) spot.SetActiveHelper(value);
    }

    public void ResetTimer() => timer = 0;

    public void ResetData()
    {
        WithdrawSpots();
        ResetTimer();
    }

    /// <summary>
    /// Forgets a spot that is out. Kept, it would hold back every other one in a world that has none for it yet.
    /// </summary>
    public void WithdrawSpots()
    {
        foreach (var spot in adsHelpers) spot.DeactivateNoRewards();
        currActiveAdsHelpersCount = 0;
    }

    private IEnumerator<Wait> CountSeconds()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            if (currActiveAdsHelpersCount > 0) continue;

            if (timer < respawnTime)
            {
                timer++;
            }
            else if (HelpersController.instance.HasAnyInactive() && NearestAvailable() is { } spot)
            {
                ActivateAdsHelper(spot);
                currActiveAdsHelpersCount++;
                ResetTimer();
            }
        }
    }

    private AdsHelper? NearestAvailable()
    {
        var (nearest, least) = ((AdsHelper?)null, float.PositiveInfinity);
        foreach (var spot in adsHelpers)
        {
            var distance = Vector3.Distance(spot.Transform.Position, HeroExposure.Position);
            if (spot.IsAvailable && distance < least) (nearest, least) = (spot, distance);
        }

        return nearest;
    }
}
