using Meta.Leagues.Configuration;

namespace Grimhold.Meta;

/// <summary>How a source of stars is named and pictured.</summary>
public sealed record StarTaskEntry(StarUpgradeType type, Sprite icon, string textKey);

/// <summary>The names and pictures of the sources of stars.</summary>
[Shared]
public sealed class StarTasksData(List<StarTaskEntry> entries)
{
    public StarTaskEntry? GetEntry(StarUpgradeType type) => entries.Find(entry => entry.type == type);
}

/// <summary>The parts of one plate.</summary>
public sealed class LeagueInfoPlateHelper : Element
{
    [Authored] public Image taskIcon = null!;
    [Authored] public Label taskText = null!, taskNumberOfStars = null!;
}

/// <summary>Drops a plate into view that says what has just earned stars. Its times are real seconds.</summary>
public sealed class LeagueInfoPlateUI : SceneComponent
{
    /// <summary>Hidden; each gain shows a copy.</summary>
    [Authored] public LeagueInfoPlateHelper infoPlate = null!;

    [Authored] public Rect plateParent = null!;
    [Authored] public StarTasksData starTasksData = null!;
    [Authored] public float plateDuration = 2, fadeDuration = 0.3f, moveDuration = 0.5f;

    /// <summary>How far above and below its parent a plate begins and rests, and how far above it ends.</summary>
    [Authored] public float moveDistance = 200, upDistance = 200;

    /// <summary>Plates that are shown together rest one below the other.</summary>
    private readonly LeagueInfoPlateHelper?[] _lines = new LeagueInfoPlateHelper?[3];

    protected override void OnEnabled() => LeagueStateHandler.OnScoreChange += OnScoreChange;

    protected override void OnDisabled() => LeagueStateHandler.OnScoreChange -= OnScoreChange;

    private void OnScoreChange(bool isOverUi, int amount, StarUpgradeType source)
    {
        if (amount <= 0) return;

        var entry = starTasksData.GetEntry(source);
        var kills = ConfigManager.Instance.Get<LeagueConfiguration>().Stars.KillCount;
        var plate = infoPlate.Copy(plateParent.Object, active: true);
        (plate.taskIcon.Sprite, plate.taskIcon.Enabled) = (entry?.icon, entry is not null);
        plate.taskText.Text = LocaHelper.GetText(entry?.textKey ?? "unknown_task_key", kills);
        plate.taskNumberOfStars.SetNumber(amount);

        var line = Math.Max(0, Array.FindIndex(_lines, shown => !shown.IsAlive()));
        _lines[line] = plate;
        Animate(plate.Rect, plate.Object.GetOrAdd<Group>(), -moveDistance - line * plate.Rect.Height);
    }

    private void Animate(Rect plate, Group group, float restingY)
    {
        (plate.Position, group.Alpha) = (new Vector2(0, moveDistance), 0);
        new Sequence().InRealTime().EndWith(plate.Object)
            .Append(plate.TweenY(restingY, moveDuration).SetEase(Ease.OutBack))
            .Join(group.TweenAlpha(1, fadeDuration).SetEase(Ease.Linear))
            .Interval(plateDuration)
            .Append(plate.TweenY(upDistance, moveDuration).SetEase(Ease.InBack))
            .Join(group.TweenAlpha(0, fadeDuration).SetEase(Ease.Linear))
            .OnComplete(plate.Object.Destroy);
    }
}
