namespace Grimhold.Store;

public interface ISkipItIntroductionScreen : IScreen;

/// <summary>Explains skip-its after the first one has been spent. The game waits meanwhile.</summary>
public sealed class SkipItIntroductionScreen : UIScreen, ISkipItIntroductionScreen
{
    public override ScreenType ScreenType => ScreenType.Panel;

    protected override void OnOpening() => TimeManager.Pause(this);

    // The ticket may have paid for the last thing before a new scene, which begins unpaused.
    protected override void OnUpdate() => Time.KeepPaused(this);

    protected override void OnClosed() => TimeManager.Unpause(this);
}
