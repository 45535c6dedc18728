namespace Grimhold.Gameplay;

/// <summary>One step of a <see cref="LineExchanger"/>.</summary>
/// <param name="linePointTransform">Where the line object travels when the step is paid.</param>
/// <param name="onEndLine">Raised when it is there.</param>
public readonly record struct LineExchangeStedData(
    LootDropArea lootDropArea, Transform linePointTransform, WiredEvent onEndLine);

/// <summary>
/// A chain of deposit zones. Each sends something further along a line, and the last one yields a product.
/// </summary>
public sealed class LineExchanger : SceneComponent
{
    /// <summary>The key of the saved step and count, unique within a world.</summary>
    [Authored] public string key = "";

    [Authored] public LineExchangeStedData[] lineExchangeStedDatas = [];
    [Authored] public Transform startLinePointTransform = null!;

    /// <summary>What travels. Without it each step ends at once.</summary>
    [Authored] public SceneObject? lineObj;

    /// <summary>Metres a second.</summary>
    [Authored] public float lineSpeed = 1;

    /// <summary>It stops permanently after <see cref="limitAmount"/> products.</summary>
    [Authored] public bool hasLimit;

    [Authored] public int limitAmount;

    /// <summary>Raised when the product is ready, and at the start if it has not been collected.</summary>
    [Authored] public readonly WiredEvent onFinished = new();

    [Authored] public readonly WiredEvent onLootCollected = new();

    /// <summary>The last step whose travel has ended.</summary>
    public int processStep { get; private set; }

    /// <summary>The last step that is paid.</summary>
    public int currStep { get; private set; }

    public int limitedAmount { get; private set; }

    public bool isOnLimit => hasLimit && limitedAmount >= limitAmount;

    public bool isFinished => processStep >= lineExchangeStedDatas.Length;

    private static CoreGameplayDataContainer Saved => GameModeController.SaveData;

    private bool IsTravelling => !isOnLimit && !isFinished && processStep < currStep;

    public void Load()
    {
        var world = this.WorldName;
        if (hasLimit)
        {
            if (PlayerPrefsHelper.TryMigratePrefsIntOut($"{key}limit{world}", out var count)) SaveCount(count);
            limitedAmount = Saved.GetLineExchangerLimit(world, key);
        }

        if (PlayerPrefsHelper.TryMigratePrefsIntOut($"{key}step{world}", out var step)) SaveStep(step);
        processStep = currStep = Math.Clamp(Saved.GetLineExchangerStep(world, key), 0, lineExchangeStedDatas.Length);
    }

    /// <param name="step">The number of the step that has been paid, from 1.</param>
    public void CompleteStep(int step)
    {
        SaveStep(currStep = step);
        OfferZone(none: true);
        CheckLineWithoutLineObj();
    }

    public void CheckLineWithoutLineObj()
    {
        if (lineObj is null && IsTravelling) EndLine();
    }

    /// <summary>Shows the zone of the step that is next, unless the limit is reached.</summary>
    public void OfferNextStep() => OfferZone(none: isOnLimit);

    public void OnLootCollected()
    {
        limitedAmount++;
        if (hasLimit) SaveCount(limitedAmount);
        foreach (var step in lineExchangeStedDatas) step.lootDropArea.ResetDatas();
        SaveStep(processStep = currStep = 0);
        OfferNextStep();
        onLootCollected.Invoke();
    }

    protected override void OnStarted()
    {
        Load();
        if (isFinished) onFinished.Invoke();

        if (currStep == 0 || isFinished) PutLineAway();
        else lineObj?.Transform.Position = lineExchangeStedDatas[currStep - 1].linePointTransform.Position;
        OfferNextStep();
    }

    protected override void OnUpdate()
    {
        if (lineObj is null || !IsTravelling) return;

        var goal = lineExchangeStedDatas[currStep - 1].linePointTransform.Position;
        lineObj.SetActive(true);
        lineObj.Transform.Position = lineObj.Transform.Position.MovedTowards(goal, lineSpeed * Time.Delta);
        if (Vector3.DistanceSquared(lineObj.Transform.Position, goal) < 1e-10f) EndLine();
    }

    private void EndLine()
    {
        processStep = currStep;
        OfferZone(none: true);
        lineExchangeStedDatas[currStep - 1].onEndLine.Invoke();
        if (!isFinished) return;

        PutLineAway();
        onFinished.Invoke();
    }

    private void PutLineAway()
    {
        lineObj?.Transform.Position = startLinePointTransform.Position;
        lineObj?.SetActive(false);
    }

    private void OfferZone(bool none)
    {
        for (var i = 0; i < lineExchangeStedDatas.Length; i++)
            lineExchangeStedDatas[i].lootDropArea.SetActive(!none && i == currStep);
    }

    private void SaveCount(int count) => Saved.SetLineExchangerLimit(this.WorldName, key, count);

    private void SaveStep(int step) => Saved.SetLineExchangerStep(this.WorldName, key, step);
}
