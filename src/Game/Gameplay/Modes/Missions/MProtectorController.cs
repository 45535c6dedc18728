namespace Grimhold.Gameplay;

/// <summary>Stand-in for the protector mission: should it run, enemies see everything and drop nothing.</summary>
public sealed class MProtectorController : StandIn<MProtectorController>
{
    public float rageRadius = float.MaxValue;
    public uint rageObstacleLayer;
    public DropLootData[] dropLootDatas = [];

    public void GoToMission() { }

    public void LeaveMission() { }

    public void OnAdsReset() { }
}
