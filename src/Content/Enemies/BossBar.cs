namespace Grimhold.Content;

/// <summary>The name and health of a boss across the screen, and its music, while the hero faces it.</summary>
public sealed class BossBar : SceneService<BossBar>
{
    /// <summary>How fast the bar follows the health, in bar lengths per second.</summary>
    private const float FillSpeed = 1.2f;

    /// <summary>Seconds for which it outlasts a lull, or bar and music would flicker at the door of the room.</summary>
    private const float Linger = 1;

    /// <summary>Metres within which a boss that has left its room still counts as fighting the hero.</summary>
    private const float Reach = 11;

    [Authored] public FillBar Bar = null!;
    [Authored] public Label Title = null!;

    /// <summary>The element that is shown in its place while there is no fight.</summary>
    [Authored] public SceneObject? Replaces;

    /// <summary>The bosses that are awake. The hero may leave one alive, meet another, and return.</summary>
    private readonly List<BossFanfare> _awake = [];

    private BossFanfare? _boss;
    private float _secondsLeft;

    public bool IsShown => Bar.Object.IsActiveSelf;

    public static void AddTo(SceneObject parent)
    {
        var canvas = parent.AddCanvas("Boss bar", CanvasOrders.Fight).Require<Canvas>();
        var bar = canvas.AddBar("Bar", Palette.Red, height: 60).Sized(HudLayout.BarWidth, 60)
            .On(Anchor.Top, 0, -HudLayout.BarLine).Hidden();
        bar.Object.Add(new PopIn { From = 0.4f });
        bar.AddIcon("Skull", LootType.Skull_1.Icon(), 104).On(Anchor.Left, -6, 4);
        var plate = bar.AddImage("Plate", Skin.Pill).Sized(300, 82).On(Anchor.Bottom, 0, -44);
        plate.Object.Add(new Row { Align = Anchor.Center, Padding = new(36, 0, 36, 6) });
        plate.Object.Add(new FitSize { FitsHeight = false });
        var title = plate.AddLabel("Name", "", TextStyles.Amount);
        title.Object.Add(new FitSize { FitsHeight = false });
        foreach (var image in bar.FindAllBelow<Image>(includeInactive: true)) image.CatchesInput = false;
        canvas.Object.Add(new BossBar { Bar = bar, Title = title });
    }

    public void Follow(BossFanfare boss)
    {
        if (!_awake.Contains(boss)) _awake.Add(boss);
    }

    /// <summary>Called at its death, since its body goes back to the pool and may rise as another boss.</summary>
    public void Forget(BossFanfare boss) => _awake.Remove(boss);

    protected override void OnUpdate()
    {
        _awake.RemoveAll(static boss => !boss.IsAlive());
        if (_boss is not null && !_awake.Contains(_boss)) (_boss, _secondsLeft) = (null, 0);

        if (FindOpponent() is { } opponent) Face(opponent);
        else _secondsLeft -= Time.Delta;

        var isFighting = _secondsLeft > 0;
        if (isFighting != IsShown) Show(isFighting);
        if (!isFighting) return;

        var health = _boss!.Lair.enemie!.Require<Health>().healthBar.currFill;
        Bar.Filling.Fill = Mathf.MoveTowards(Bar.Filling.Fill, health, FillSpeed * Time.Delta);
    }

    private static bool IsAfterHero(Enemie boss) =>
        boss.IsRaged && Vector3.Distance(boss.Transform.Position, PlayerController.instance.Transform.Position) < Reach;

    /// <summary>The boss of the hero's room, otherwise one that has followed him.</summary>
    private BossFanfare? FindOpponent() =>
        _awake.Find(static boss => boss.Lair.IsPlayerInRoom) ?? _awake.Find(static it => IsAfterHero(it.Lair.enemie!));

    private void Face(BossFanfare boss)
    {
        _secondsLeft = Linger;
        if (boss == _boss) return;

        _boss = boss;
        Title.Text = LocaHelper.GetText(boss.NameKey);
        Bar.Filling.Fill = 0;
    }

    private void Show(bool isFighting)
    {
        Bar.Object.SetActive(isFighting);
        Replaces?.SetActive(!isFighting);
        EnemiesController.instance.IsBossFightOn = isFighting;
        if (isFighting) Music.Play(SoundKeys.MusicBoss);
        else AudioSettingsController.instance.PlayWorldMusic();
    }
}
