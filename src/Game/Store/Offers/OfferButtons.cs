namespace UI.ConfigTogglers;

/// <summary>Shows the offers' views for the hub in place of the older ones.</summary>
public sealed class OfferButtons : SceneComponent
{
    [Authored] internal SceneObject[] _legacyOfferViews = [];
    [Authored] internal SceneObject[] _hubOfferViews = [];

    protected override void OnStarted()
    {
        foreach (var view in _legacyOfferViews) view.SetActive(false);
        foreach (var view in _hubOfferViews) view.SetActive(true);
    }
}
