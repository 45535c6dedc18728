namespace Grimhold.Content;

/// <summary>The name and health of a boss across the screen, and its music, while the hero faces it.</summary>
public sealed class BossBar : SceneService<BossBar>
{
    /// <summary>Shares of the bar a second at which it follows the health.</summary>
    private const float FillSpeed = 1.2f;

    /// <summary>Seconds for which it outlasts a lull, or bar and music would flicker at the door of the room.</summary>
    private const float Linger = 3;

    [Authored] public FillBar Bar = null!;
    [Authored] public Label Title = null!;

    /// <summary>What has its place on the screen while there is no fight.</summary>
    [Authored] public SceneObject? Replaces;

    private BossRoomSpawner? _lair;
    private Health? _health;
    private float _secondsLeft;

    public bool IsShown => Bar.Object.IsActiveSelf;

    public static void AddTo(SceneObject parent)
    {
        var canvas = parent.AddCanvas("Boss bar", CanvasOrders.Fight).Require<Canvas>();
        var bar = canvas.AddBar("Bar", Palette.Red, height: 60).Sized(HudLayout.BarWidth, 60)
            .On(Anchor.Top, 0, -HudLayout.BarLine).Hidden();
        bar.Object.Add(new PopIn { From = 0.4f });
        bar.AddIcon("Skull", LootType.Skull_1.Icon(), 104).On(Anchor.Left, -6, 4);
        var title = bar.AddLabel("Name", "", TextStyles.Button).Sized(620, 70).On(Anchor.Bottom, 0, -38);
        foreach (var image in bar.FindAllBelow<Image>(includeInactive: true)) image.CatchesInput = false;
        canvas.Object.Add(new BossBar { Bar = bar, Title = title });
    }

    /// <param name="nameKey">The text key of the boss's name.</param>
    public void Follow(BossRoomSpawner lair, string nameKey)
    {
        (_lair, _health) = (lair, lair.enemie!.Require<Health>());
        Title.Text = LocaHelper.GetText(nameKey);
        Bar.Filling.Fill = 0;
    }

    protected override void OnUpdate()
    {
        if (_health is not { isDead: false } || !_lair.IsAlive()) _secondsLeft = 0;
        else if (_lair.IsPlayerInRoom || _lair.enemie!.IsRaged) _secondsLeft = Linger;
        else _secondsLeft -= Time.Delta;

        var isFighting = _secondsLeft > 0;
        if (isFighting != IsShown) Show(isFighting);
        if (isFighting)
            Bar.Filling.Fill = Mathf.MoveTowards(Bar.Filling.Fill, _health!.healthBar.currFill, FillSpeed * Time.Delta);
    }

    private void Show(bool isFighting)
    {
        Bar.Object.SetActive(isFighting);
        Replaces?.SetActive(!isFighting);
        if (isFighting) Music.Play(SoundKeys.MusicBoss);
        else AudioSettingsController.instance.PlayWorldMusic();
    }
}
