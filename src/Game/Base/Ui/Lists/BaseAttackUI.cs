namespace Grimhold.Base;

/// <summary>The list of opponents. In the tutorial only its first row can be pressed, and that is a free one.</summary>
public sealed class BaseAttackUI : BaseRowsUI<BaseAttackItemUI, BaseSignals.BaseUsersToAttackUpdatedSignal>
{
    private const int RowsInTutorial = 5;

    [Authored] public BaseAttackRefreshUI _refresh = null!;

    public void Show()
    {
        Object.SetActive(true);
        ShowCached();
    }

    public override void ShowCached()
    {
        if (BaseTutorialSave.IsInGameTutorialComplete()) ShowRows(Cache.UsersToAttack, (row, user) => row.SetUp(user));
        else ShowTutorialRows();

        _refresh.UpdateTimer(Cache.NextFreeList);
    }

    protected override void OnWake() =>
        _refresh.OnRefresh += isFree => SignalBus.Fire(new BaseSignals.BaseUsersToAttackRequestSignal(isFree));

    private void ShowTutorialRows()
    {
        var opponent = Assets.Get<UserBaseData>(BaseBotLayouts.TutorialKey).ToBot();
        UserBaseRankedData[] users = [opponent, .. Cache.UsersToAttack.Take(RowsInTutorial).Skip(1)];
        ShowRows(users, (row, user) =>
        {
            row.SetUp(user);
            if (user == opponent) row.SetFree();
            else row.DisableForTutorial();
        });
    }
}

/// <summary>Counts down to the next free list of opponents, and sells one before that.</summary>
public sealed class BaseAttackRefreshUI : SceneComponent
{
    [Authored] public Button _refreshButton = null!;
    [Authored] public ProgressTimerView _refreshTimer = null!;
    [Authored] public Label _refreshPriceLabel = null!;

    [Inject] private readonly ITimeProvider _timeProvider = null!;

    /// <summary>Raised with whether the new list is free.</summary>
    public event Action<bool>? OnRefresh;

    public void UpdateTimer(DateTimeOffset nextFreeList)
    {
        _refreshPriceLabel.SetNumber(BaseDefence.Config.RefreshUsersToAttackPrice);
        _refreshTimer.SetCountdown(_timeProvider.Instant, nextFreeList, () => OnRefresh?.Invoke(true));
    }

    protected override void OnWake() => _refreshButton.OnClick.Add(() => OnRefresh?.Invoke(false));
}
