namespace Grimhold.Gameplay;

/// <summary>The ranking of the boss attack, with one bar for each range of places. It opens at the player's.</summary>
[HookOrder(1)]
public sealed class BossAttackRankBars : SceneComponent
{
    [Authored] public BossAttackRankBar[] bossAttackRankBars = [];
    [Authored] public ScrollView scrollView = null!;

    /// <summary>On the list's content. It is enabled first, so the bars are placed before the list scrolls.</summary>
    [Authored] public UpdateLayoutOnEnable layoutRefresher = null!;

    public void SetData(BossAttackRankData[] ranks, int score, int rank)
    {
        foreach (var (data, bar) in ranks.Zip(bossAttackRankBars)) bar.SetData(data, score, rank);
        layoutRefresher.UpdateLayout(0);
        if (Object.IsActive) FocusSelected();
    }

    protected override void OnEnabled() => FocusSelected();

    private void FocusSelected()
    {
        if (Array.Find(bossAttackRankBars, bar => bar.isSelected) is not { } own || scrollView.Range.Y <= 0) return;

        var aboveTheEnd = own.Transform.LocalPosition.Y + own.Object.Rect.Box.Center.Y - scrollView.Content.Box.Min.Y;
        var scrolled = aboveTheEnd - scrollView.Viewport.Height / 2;
        scrollView.VerticalPosition = Mathf.Clamp01(scrolled / scrollView.Range.Y);
    }
}
