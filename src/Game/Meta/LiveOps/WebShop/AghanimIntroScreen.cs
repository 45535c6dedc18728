namespace Grimhold.Meta;

public interface IAghanimIntroScreen : IScreen;

/// <summary>Tells the player once that there is a web shop. The game stands still meanwhile.</summary>
public sealed class AghanimIntroScreen : UIScreen, IAghanimIntroScreen
{
    protected override void OnOpening() => TimeManager.Pause(this);

    protected override void OnClosed() => TimeManager.Unpause(this);
}
