namespace Grimhold.Gameplay;

/// <summary>Fills over the time that the waves of a fight take, past a marker for each wave.</summary>
public sealed class EnemiesWaveSpawnUIBar : SceneComponent
{
    /// <summary>The visible part of the bar: a child, shown and hidden as a whole.</summary>
    [Authored] public SceneObject body = null!;

    /// <summary>The strip along which the markers stand.</summary>
    [Authored] public Rect wavePointsRectTransform = null!;

    /// <summary>The hidden marker that is copied, held by the middle of the strip.</summary>
    [Authored] public SceneObject waveSpawnPoint = null!;

    [Authored] public UIFIllBar uIFIllBar = null!;
    [Authored] public PointsOrientation pointsOrientation;

    /// <summary>The markers are laid out from the far end.</summary>
    [Authored] public bool reverseOrientation;

    [Authored] public bool showFirst = true;

    /// <summary>Factor on the size of the last marker.</summary>
    [Authored] public float lastScale = 1;

    [Authored] public readonly WiredEvent<bool> onShown = new();

    /// <summary>Raised with the marker that the fill has just reached.</summary>
    [Authored] public readonly WiredEvent<SceneObject> onMilestone = new();

    public readonly List<EnemiesWaveSpawnUIBarData> enemiesWaveSpawnUIBarDatas = [];

    private MinMaxSlider absoluteRange = new();

    public enum PointsOrientation { Horizontal, Vertical }

    /// <summary>Seconds from the first wave's delay to the start of the last wave.</summary>
    public float totalTime { get; private set; }

    public float currTime { get; private set; }

    /// <summary>How many markers the fill has passed.</summary>
    public int MileStone { get; private set; }

    private int Axis => (int)pointsOrientation;

    public void SetActiveBar(bool value)
    {
        if (!value) StopRoutines();
        body.SetActive(value);
        onShown.Invoke(value);
    }

    public void UpdateRanges()
    {
        var half = wavePointsRectTransform.Size[Axis] / 2;
        absoluteRange = new(-half, half);
    }

    public void SetNewData(EnemiesWavesData data)
    {
        foreach (var old in enemiesWaveSpawnUIBarDatas) old.wavePointObj.Destroy();
        enemiesWaveSpawnUIBarDatas.Clear();
        MileStone = 0;
        UpdateRanges();

        var waves = data.enemiesWaves;
        totalTime = waves.Sum(wave => wave.startSpawnDelay);
        var seconds = 0f;
        foreach (var (index, wave) in waves.Index())
        {
            seconds += wave.startSpawnDelay;
            if (index == 0 && !showFirst) continue;

            var fraction = totalTime > 0 ? Mathf.Clamp01(seconds / totalTime) : 0;
            var marker = GetNewWavePointObj(fraction);
            if (index == waves.Length - 1) marker.Transform.LocalScale *= lastScale;
            enemiesWaveSpawnUIBarDatas.Add(new(fraction, marker));
        }
    }

    public SceneObject GetNewWavePointObj(float targetFillTime)
    {
        var marker = waveSpawnPoint.Copy(waveSpawnPoint.Parent, active: true);
        var along = Mathf.Lerp(absoluteRange.minVal, absoluteRange.maxVal, targetFillTime);
        marker.Rect.Position = marker.Rect.Position.WithAxis(Axis, reverseOrientation ? -along : along);
        return marker;
    }

    public void BeginFill()
    {
        SetActiveBar(true);
        StopRoutines();
        Run(Fill());
    }

    protected override void OnWake()
    {
        waveSpawnPoint.SetActive(false);
        body.SetActive(false);
    }

    private IEnumerator<Wait> Fill()
    {
        currTime = 0;
        uIFIllBar.SetFill(0);
        while (currTime < totalTime)
        {
            yield return Wait.NextFrame();

            currTime += Time.Delta;
            uIFIllBar.SetFill(Mathf.Clamp01(currTime / totalTime));
            PassCheckPoint();
        }
    }

    private void PassCheckPoint()
    {
        if (MileStone == enemiesWaveSpawnUIBarDatas.Count) return;

        var next = enemiesWaveSpawnUIBarDatas[MileStone];
        if (uIFIllBar.currFill < next.targetFillTime) return;

        MileStone++;
        onMilestone.Invoke(next.wavePointObj);
    }

    /// <summary>A marker, and the share of the bar at which it stands.</summary>
    public readonly record struct EnemiesWaveSpawnUIBarData(float targetFillTime, SceneObject wavePointObj);
}
