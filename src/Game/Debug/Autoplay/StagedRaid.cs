namespace Grimhold.Debug;

/// <summary>
/// Stages the heaviest raid: an invulnerable hero runs to and fro inside the strongest base, in reach of all its
/// defences. Call <see cref="Act"/> before each frame.
/// </summary>
public sealed class StagedRaid
{
    /// <summary>The hero's start position, relative to the brain.</summary>
    private static readonly Vector3 Start = new(0, 0, -3.2f);

    private readonly Thumb _thumb = new();
    private bool _isInside;

    public void Act()
    {
        if (GameController.isOnLoading) return;

        if (!BaseAttackController.IsInvasionState) Request();
        else if (!_isInside) Enter();
        else _thumb.Steer(Vector3.Right * MathF.Sign(MathF.Sin((float)Time.Game.Seconds * 6)));
    }

    private static void Request()
    {
        var strongest = Assets.Get<BaseBotLayouts>().botLayouts.MaxBy(layout => layout.CalculatePower())!;
        Scenes.Active.Container.Resolve<SignalBus>().Fire(new BaseSignals.InvadeBaseRequestSignal(strongest.ToBot()));
    }

    private void Enter()
    {
        _isInside = true;
        PlayerController.instance.Transform.Position = Scenes.Find<BrainTubeView>()!.Transform.Position + Start;
        PlayerHealth.instance.SetHealth(10_000_000);
    }
}
