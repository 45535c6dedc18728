namespace Grimhold.Gameplay;

/// <summary>Shows one of up to three versions of an effect, by its distance from the camera or the hero.</summary>
public sealed class DistanceLODParticles : SceneComponent
{
    private const int Culled = 3;

    [Authored] public ReferenceSource referenceSource;
    [Authored] public string playerTag = Tags.Player;
    [Authored] public int playerLayer = Layers.Player;
    [Authored] public Transform? customReference;

    /// <summary>It follows a change of the main camera.</summary>
    [Authored] public bool autoRefreshMainCamera = true;

    [Authored] public SceneObject? lodLevel0Object;
    [Authored] public SceneObject? lodLevel1Object;
    [Authored] public SceneObject? lodLevel2Object;

    /// <summary>Metres from which level 1 is shown.</summary>
    [Authored] public float lod1Distance = 28;

    /// <summary>Metres from which level 2 is shown.</summary>
    [Authored] public float lod2Distance = 55;

    /// <summary>Without a level 2, nothing is shown in its place; otherwise level 1 stays.</summary>
    [Authored] public bool cullBeyondLast = true;

    /// <summary>Seconds between two measurements.</summary>
    [Authored] public float checkInterval = 0.25f;

    private Transform? _reference;
    private double _nextCheck;

    public enum ReferenceSource { MainCamera, PlayerSingleton, Tag, Layer, CustomTransform }

    protected override void OnUpdate()
    {
        if (Time.Now < _nextCheck) return;

        _nextCheck = Time.Now + checkInterval;
        var mayHaveChanged = referenceSource == ReferenceSource.MainCamera && autoRefreshMainCamera;
        if (mayHaveChanged || _reference?.Object.IsAlive() is not true) _reference = FindReference();
        if (_reference is null) return;

        var level = LevelAt(Vector3.Distance(Transform.Position, _reference.Position));
        lodLevel0Object?.SetActive(level == 0);
        lodLevel1Object?.SetActive(level == 1);
        lodLevel2Object?.SetActive(level == 2);
    }

    private int LevelAt(float distance) =>
        distance < lod1Distance ? 0
        : distance < lod2Distance ? 1
        : lodLevel2Object is not null ? 2
        : cullBeyondLast ? Culled
        : 1;

    private Transform? FindReference() => referenceSource switch
    {
        ReferenceSource.MainCamera => Camera.Main?.Transform,
        ReferenceSource.PlayerSingleton => PlayerController.instance?.Transform,
        ReferenceSource.CustomTransform => customReference,
        _ => Search(),
    };

    private Transform? Search() => Scenes.FindAll<SceneComponent>()
        .Find(part => referenceSource == ReferenceSource.Tag
            ? part.Object.Tag == playerTag
            : part.Object.Layer == playerLayer)?.Transform;
}
