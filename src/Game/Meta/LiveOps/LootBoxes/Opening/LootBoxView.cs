namespace Grimhold.Meta;

/// <summary>A box on its opening screen.</summary>
public abstract class LootBoxView : Element
{
    public virtual void SetIdle() { }

    /// <summary>Completes when the box is open.</summary>
    public abstract Task Open();

    public virtual void RewardClaimed() { }
}

/// <summary>A box that drops in, rattles and bursts open.</summary>
public sealed class ShardLootBoxView : LootBoxView
{
    private const float OpeningSeconds = 1.5f;

    /// <summary>When the lid flies off in the animator's clip.</summary>
    private const float BurstSeconds = 0.9f;

    [Authored] public Animator _animator = null!;
    [Authored] public Effect _burst = null!;

    /// <summary>The colours that the screen takes behind it, from the top down.</summary>
    [Authored] public Gradient BackgroundGradient = new();

    /// <summary>The colours of the screen's rays, from the top down.</summary>
    [Authored] public Gradient PatternGradient = new();

    private Tween? _arrival;

    public override async Task Open()
    {
        _animator.Trigger("Open");
        Sound.Play(SoundKeys.BuildUp);
        await Wait.RealSeconds(BurstSeconds);
        if (IsGone) return;

        _burst.Play();
        Sound.Play(SoundKeys.RoomOpens);
        await Wait.RealSeconds(OpeningSeconds - BurstSeconds);
    }

    protected override void OnEnabled()
    {
        _arrival?.Finish();
        _animator.Transform.LocalScale = Vector3.Zero;
        _arrival = _animator.Transform.TweenScale(1, 0.35f).SetDelay(0.1f).SetEase(Ease.OutBounce).InRealTime()
            .AsTransition();
    }
}
