namespace Grimhold.Meta;

/// <summary>The pictures that seasons put in the place of others, by name.</summary>
public sealed class SeasonalSpriteContainer : AssetReferenceContainer<StringAssetPair<Sprite>, Sprite>;

/// <summary>Gives the image of its object the picture of the first season that runs.</summary>
public sealed class ImageEventCustomizer : SceneComponent
{
    [Authored] public List<SpriteAssetEventReference> _eventReferences = [];
    [Authored] public SeasonalSpriteContainer _assetReferenceContainer = null!;

    [Inject] private readonly ITimeProvider _timeProvider = null!;

    private string? _keyInUse;

    public SpriteAssetEventReference? GetAsset(string eventId) =>
        _eventReferences.Find(reference => reference.EventID == eventId);

    protected override void OnWake()
    {
        if (!GlobalEventReference.Calendar.CustomizableImagesEnabled) return;

        _keyInUse = _eventReferences.Find(reference => reference.IsRunning(_timeProvider))?.AssetReference;
        if (_keyInUse is not null && _assetReferenceContainer.GetAsset(this, _keyInUse) is { } sprite)
            Require<Image>().Sprite = sprite;
    }

    protected override void OnGone()
    {
        if (_keyInUse is not null) _assetReferenceContainer.ReleaseAsset(this, _keyInUse);
    }

    public sealed record SpriteAssetEventReference(string EventID, string AssetReference)
        : GlobalEventReference(EventID);
}
