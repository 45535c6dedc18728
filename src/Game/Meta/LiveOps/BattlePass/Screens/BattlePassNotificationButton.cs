namespace Grimhold.Meta;

/// <summary>The badge of the battle pass's button.</summary>
public sealed class BattlePassNotificationButton : PolledBadge
{
    protected override bool HasNews() => BattlePassManager.instance.IsRewardAvailable;
}
