namespace UI.Legacy;

/// <summary>The bar of the attack on a boss, which that mission unlocks itself.</summary>
public sealed class UIMissionBossAttack : SceneComponent
{
    public void SetActiveMissionUI(bool active) => Require<MissionUI>().SetActiveMenuBar(active);
}
