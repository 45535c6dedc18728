using Meta.InfiniteOffer.Data;
using Meta.LuckyWheel;

namespace Grimhold.Debug;

/// <summary>
/// Stages the heaviest load of normal play: all rooms of a world stand open, and in the fullest of them the hero runs
/// in a ring and shoots at a crowd that never thins. Call <see cref="Act"/> before each frame.
/// </summary>
public sealed class Siege(int worldNumber)
{
    /// <summary>The number that stands for the green world. There the helpers and turrets join in.</summary>
    public const int GreenWorld = 0;

    public const int Crowd = 60;

    /// <summary>Enemies beyond the crowd, since a few are always off screen.</summary>
    private const int Spare = 4;

    /// <summary>Further stragglers are made up for slowly, since most of them are on their way.</summary>
    private const int FramesPerExtra = 90;

    private const float RingRadius = 2;

    /// <summary>Radians by which the place that he runs to moves on in a second.</summary>
    private const float RingSpeed = 1.5f;

    private readonly Thumb _thumb = new();
    private readonly List<Enemie> _enemies = [];
    private EnemieRoomSpawner? _spawner;
    private EnemySpawnData[] _kinds = [];
    private Vector3 _middle;
    private bool _isPrepared;

    /// <summary>The living enemies on screen.</summary>
    public int EnemiesInView { get; private set; }

    public void Act()
    {
        if (GameController.isOnLoading) return;

        if (!_isPrepared) Prepare();
        else if (_spawner is null) Begin();
        else Fight(_spawner);
    }

    private static Room[] Rooms => WorldsController.instance.currentWorld!.rooms.roomsArray;

    /// <summary>The final restart skips the rooms' build-up animation and the camera's visit to each.</summary>
    private void Prepare()
    {
        SilencePopups();
        var isGreen = worldNumber == GreenWorld;
        _isPrepared = isGreen ? CMMenuController.isOnGreenLevel : LevelController.instance.worldNum == worldNumber;
        if (_isPrepared) Array.ForEach(Rooms, room => room.OpenRoom());
        else if (isGreen) CMMenuController.isOnGreenLevel = true;
        else LevelController.instance.TransferToLevel(worldNumber);

        GameController.instance.Restart();
    }

    /// <summary>Any popup would pause the fight.</summary>
    public static void SilencePopups()
    {
        RemoteConfigLoader.SpecialOfferConfig.OpensByItself = false;
        ConfigManager.Instance.Get<PiggyRaceConfig>().IsEnabled = false;
        ConfigManager.Instance.Get<InfiniteOfferConfiguration>().IsEnabled = false;
        DataManager.Instance.Get<LuckyWheelDataContainer>().SetIntroduced(true);
        Level11AnnouncementPopupState.MarkAsSeen();
        BaseTutorialSave.SetBaseButtonAsShown();
    }

    private void Begin()
    {
        // The menu of a chest that the hero runs into would pause the fight too.
        Scenes.FindAll<Chest>().ForEach(chest => chest.Object.SetActive(false));
        _spawner = Rooms.SelectMany(room => room.FindAllBelow<EnemieRoomSpawner>())
            .MaxBy(spawner => spawner.enemySpawnDatas.Sum(kind => kind.maxCount))!;
        _spawner.OnEnemySpawned += Enlist;

        // The room would send its own enemies on top of the crowd.
        (_kinds, _spawner.enemySpawnDatas) = (_spawner.enemySpawnDatas, []);
        PlayerController.instance.Transform.Position = _middle = _spawner.FindAbove<Room>()!.Transform.Position;
        PlayerHealth.instance.SetHealth(10_000_000);
        if (worldNumber != GreenWorld) return;

        foreach (var data in HelpersController.instance.helperDatas) data.helper.OnTake(isFull: true);
    }

    private void Fight(EnemieRoomSpawner spawner)
    {
        var (x, z) = MathF.SinCos((float)Time.Game.Seconds * RingSpeed);
        var goal = _middle + new Vector3(x, 0, z) * RingRadius;
        _thumb.Steer((goal - PlayerController.instance.Transform.Position).Flat().Normalized());

        var isShort = CountEnemies() < Crowd + Spare || (EnemiesInView < Crowd && Time.Frame % FramesPerExtra == 0);
        if (!isShort || spawner.GetNextEnemieSpawner(out _) is not { } point) return;

        spawner.SpawnNewEnemie(_kinds[Rng.Shared.Int(0, _kinds.Length)].enemieType, point, imidiateSpawn: true);
    }

    private void Enlist(Enemie enemie)
    {
        enemie.Require<EnemieRaging>().constantRage = true;
        if (!_enemies.Contains(enemie)) _enemies.Add(enemie);
    }

    /// <returns>The number of living enemies, on screen or not.</returns>
    private int CountEnemies()
    {
        var view = Camera.Main!.View;
        var living = EnemiesInView = 0;
        foreach (var enemie in _enemies)
        {
            if (enemie.isDead) continue;

            living++;
            if (view.Sees(enemie.Transform.Position, radius: 0.5f)) EnemiesInView++;
        }

        return living;
    }
}
