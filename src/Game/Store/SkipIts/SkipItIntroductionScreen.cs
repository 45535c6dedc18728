namespace Grimhold.Store;

public interface ISkipItIntroductionScreen : IScreen;

/// <summary>Explains skip-its after the first one has been spent. The game waits meanwhile.</summary>
public sealed class SkipItIntroductionScreen : UIScreen, ISkipItIntroductionScreen
{
    public override ScreenType ScreenType => ScreenType.Panel;
}
