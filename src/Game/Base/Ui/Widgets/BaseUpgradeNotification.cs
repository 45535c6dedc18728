namespace Grimhold.Base;

/// <summary>A dot that is lit while its target, or any target of a kind, can be upgraded.</summary>
public sealed class BaseUpgradeNotification : UpgradeWidget
{
    [Authored] public SceneObject _view = null!;

    /// <summary>With any of these it looks at all targets, and counts those that pass each.</summary>
    [Authored] public bool _isAnyDefenceUpgrade, _isAnyPlayerUpgrade, _isAnyUnitUpgrade;

    [Inject] private readonly BaseUpgradeHandler _upgradeHandler = null!;

    public void SetTarget(string value) => SetTargetId(value);

    public void UpdateView() => UpdateState();

    protected override void Refresh() => _view.SetActive(
        BaseTutorialSave.IsTutorialComplete()
        && (_isAnyDefenceUpgrade || _isAnyPlayerUpgrade || _isAnyUnitUpgrade
            ? CanUpgradeAnything()
            : TargetId != "" && _upgradeHandler.CanUpgrade(TargetId)));

    private bool CanUpgradeAnything() =>
        BaseDefence.Tables.GetAllUpgradeTargets().Where(Counts).Any(_upgradeHandler.CanUpgrade);

    private bool Counts(string targetId) =>
        (BaseDefence.AllPlayerUpgrades.Contains(targetId) ? !_isAnyDefenceUpgrade : !_isAnyPlayerUpgrade)
        && (!_isAnyUnitUpgrade || BaseDefence.Tables.IsBaseUnit(targetId));
}
