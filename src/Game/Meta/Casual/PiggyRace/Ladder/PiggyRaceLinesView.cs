namespace Grimhold.Meta;

/// <summary>The ladder of a race: a row for each tier, and on them a marker for each participant.</summary>
public sealed class PiggyRaceLinesView : SceneComponent
{
    /// <summary>Markers whose progress differs by less than this are stacked.</summary>
    private const float SameProgress = 0.001f;

    [Authored] public PiggyRaceRaceTierView tierSample = null!;

    /// <summary>The markers are needed unless <see cref="ignoreUsers"/> is set.</summary>
    [Authored] public PiggyRaceRaceUserView userSample = null!, userPlayer = null!;

    [Authored] public ScrollView? scroll;
    [Authored] public SceneObject? usersContainer;

    /// <summary>Builds the row of the player's tier alone.</summary>
    [Authored] public bool playerTierOnly;

    [Authored] public bool ignoreUsers;

    [Inject] private readonly PiggyRaceManager _piggyRace = null!;
    [Inject] private readonly IPiggyRaceProfiles _profiles = null!;

    /// <summary>By tier, the lowest first. Null where a row is left out.</summary>
    private readonly List<PiggyRaceRaceTierView?> tiers = [];

    private readonly Dictionary<UserProfileData, PiggyRaceRaceUserView> users = [];
    private Routine? showRoutine;
    private PiggyRaceFetchedData? shownData;

    /// <summary>Raised with its gems for each tier that a moving marker completes.</summary>
    public event Action<int>? OnBankAdded;

    public event Action? OnRaceShownAndUpdated;

    /// <summary>Shows standings, and then moves the markers on to newer ones if there are any.</summary>
    public void Show(PiggyRaceFetchedData fetchedData, PiggyRaceFetchedData? updatedData)
    {
        Object.SetActive(true);
        showRoutine?.Stop();
        showRoutine = Run(AnimShow(fetchedData, updatedData));
    }

    /// <summary>Switching the view off ends its routine and stops the markers.</summary>
    public void Hide() => Object.SetActive(false);

    public void ClearData() => shownData = null;

    private IEnumerator<Wait> AnimShow(PiggyRaceFetchedData fetchedData, PiggyRaceFetchedData? updateData)
    {
        SetUpTiers(fetchedData, updateData ?? fetchedData);
        if (!ignoreUsers) PrepareUsersView();

        // The rows have their places only after the layout of this frame.
        yield return Wait.NextFrame();
        if (!ignoreUsers) SetUpUsers(fetchedData);
        yield return Wait.NextFrame();

        if (updateData is not null && !ReferenceEquals(updateData, shownData))
        {
            shownData = updateData;
            if (!ignoreUsers) yield return Wait.For(MoveUpdatedUsers(updateData));
        }

        if (!ignoreUsers) UpdateUsersSorting(updateData ?? fetchedData);
        OnRaceShownAndUpdated?.Invoke();
    }

    private void SetUpTiers(PiggyRaceFetchedData originData, PiggyRaceFetchedData latestData)
    {
        var playerTier = (int)ProgressOf(originData.GetPlayer(_profiles.GetPlayerProfile()));
        var bestTier = Math.Max(_piggyRace.DefinedTiersNum - 1, (int)latestData.playerPositions.Max(ProgressOf));

        tierSample.Object.SetActive(false);
        foreach (var row in tiers) row?.Object.Destroy();
        tiers.Clear();
        for (var index = 0; index <= bestTier; index++)
        {
            var row = playerTierOnly && index != playerTier ? null : tierSample.Copy(tierSample.Object.Parent);
            row?.SetUp(index + 1, _piggyRace.GetTierThreshold(index), index - bestTier);
            row?.Object.MoveToFirst();
            tiers.Add(row);
        }

        usersContainer?.MoveToLast();
    }

    private void PrepareUsersView()
    {
        userSample.Object.SetActive(false);
        userPlayer.Object.SetActive(false);
        foreach (var marker in users.Values.Where(marker => marker != userPlayer)) marker.Object.Destroy();
        users.Clear();
    }

    private void SetUpUsers(PiggyRaceFetchedData fetchedData)
    {
        foreach (var runner in fetchedData.playerPositions)
        {
            var marker = GetUser(runner.profileData);
            marker.TierProgress = ProgressOf(runner);
            Place(marker);
        }

        UpdateUsersSorting(fetchedData);
        FollowPlayer();
    }

    private PiggyRaceRaceUserView GetUser(UserProfileData profile)
    {
        if (users.TryGetValue(profile, out var known)) return known;

        var marker = profile == _profiles.GetPlayerProfile() ? userPlayer : userSample.Copy(userSample.Object.Parent);
        marker.Show(profile);
        return users[profile] = marker;
    }

    private void Place(PiggyRaceRaceUserView marker)
    {
        var tier = (int)marker.TierProgress;
        if (tier >= tiers.Count) return;

        if (tiers[tier] is { } row) marker.Transform.Position = row.GetProgressPosition(marker.TierProgress - tier);
        marker.Object.SetActive(tiers[tier] is not null);
    }

    /// <summary>Numbers the markers, draws the better over the worse, and stacks those on one spot.</summary>
    private void UpdateUsersSorting(PiggyRaceFetchedData target)
    {
        var ranked = Array.ConvertAll(target.playerPositions, runner => GetUser(runner.profileData));
        for (var index = ranked.Length - 1; index >= 0; index--)
        {
            var marker = ranked[index];
            marker.positionLabel?.SetNumber(index + 1);
            marker.Object.MoveToLast();
            if (marker == userPlayer) continue;

            marker.SetStack(ranked.Take(index)
                .Count(better => MathF.Abs(better.TierProgress - marker.TierProgress) < SameProgress));
        }

        userPlayer.Object.MoveToLast();
    }

    /// <summary>Marks the player's row and scrolls to it.</summary>
    private void FollowPlayer()
    {
        var playerTier = (int)userPlayer.TierProgress;
        scroll?.VerticalPosition = (float)playerTier / tiers.Count;
        if (playerTierOnly) return;

        foreach (var (index, row) in tiers.Index()) row!.SetCurrent(index == playerTier);
    }

    private IEnumerator<Wait> MoveUpdatedUsers(PiggyRaceFetchedData updateData)
    {
        foreach (var runner in updateData.playerPositions)
        {
            var (marker, target) = (GetUser(runner.profileData), ProgressOf(runner));
            if (marker.TierProgress < target) marker.TweenProgress(target, Place, OnTierUp);
        }

        // A marker that is hidden, from the start or on its way, does not count as moving.
        foreach (var marker in users.Values)
        {
            while (marker.IsMoving) yield return Wait.NextFrame();
        }
    }

    private void OnTierUp(PiggyRaceRaceUserView marker, int finishedTier)
    {
        if (marker == userPlayer) FollowPlayer();
        if (playerTierOnly) return;

        var reward = _piggyRace.GetTierUpReward(finishedTier);
        OnBankAdded?.Invoke(reward);
        tiers[finishedTier + 1]!.ShowReward(reward);
    }

    private float ProgressOf(PiggyRacePlayer? runner) => _piggyRace.GetTierProgress(runner?.promotionScoreValue ?? 0);
}
