namespace Grimhold.Publisher;

/// <summary>The strip that says that any purchase ends the ads. Its button opens the explanation.</summary>
public sealed class NoAdsBannerPanel : SceneComponent
{
    [Authored] internal Button _infoButton = null!;

    [Inject] private readonly UIManager _uiManager = null!;

    public void OnInfoClick() => _uiManager.TryOpen<INoAdsInfoPanel>();

    protected override void OnWake() => _infoButton.OnClick.Add(OnInfoClick);
}
