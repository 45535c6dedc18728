namespace Grimhold.Publisher;

public interface INoAdsInfoPanel : IScreen;

/// <summary>Explains that any purchase ends the ads. Both of its buttons close it.</summary>
public sealed class NoAdsInfoPanel : UIScreen, INoAdsInfoPanel
{
    public override ScreenType ScreenType => ScreenType.Panel;
}
