namespace Grimhold.Base;

/// <summary>Stand-in for the button that upgrades a target. No panel has one yet.</summary>
public sealed class BaseUpgradeButton : SceneComponent
{
    public string TargetId { get; private set; } = "";

    public void SetTargetId(string id) => TargetId = id;
}
