namespace Grimhold.Store;

/// <summary>The hero's head. It makes each hat when it is first put on, and shows one at a time.</summary>
public sealed class PlayerHatsController : SceneService<PlayerHatsController>
{
    [Authored] public PlayerInGameHatsProvider hatsProvider = null!;

    private readonly Dictionary<int, PlayerHat> _spawnedHats = new(8);
    private int _selectedHat = -1;

    public void OnHatEquip(int hatID)
    {
        if (hatID == _selectedHat) return;

        _spawnedHats.GetValueOrDefault(_selectedHat)?.SetActive(false);
        _selectedHat = hatID;
        if (!_spawnedHats.TryGetValue(hatID, out var hat))
        {
            if (hatsProvider.GetPrefab(this, $"{hatID}") is not { } template)
            {
                Log.Error($"Hat {hatID} has no template.");
                return;
            }

            _spawnedHats[hatID] = hat = template.Copy(Object);
        }

        hat.SetActive(true);
    }

    protected override void OnGone()
    {
        foreach (var hat in _spawnedHats.Values) hat.Object.Destroy();
        _spawnedHats.Clear();
        hatsProvider.ReleaseAll();
        base.OnGone();
    }
}

/// <summary>A hat on the hero. The body draws it, so that it blinks and shows through enemies with the rest.</summary>
public sealed class PlayerHat : SceneComponent
{
    [Authored] public int hatID;
    [Authored] public Mesh mesh = null!;

    private PlayerSkinsController? _wearer;

    public void SetActive(bool value) => Object.SetActive(value);

    protected override void OnEnabled() => (_wearer = FindAbove<PlayerSkinsController>())?.Wear(mesh);

    protected override void OnDisabled() => _wearer?.Wear(null);
}
