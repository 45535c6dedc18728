namespace Grimhold.Content;

/// <summary>Celebrates a finished world, and ticks that world off in the chain.</summary>
public sealed class WorldCompleteView : SceneComponent
{
    private const float TickDelay = 0.45f;

    private static readonly Sprite Disc = Skin.RoundButton(Palette.Violet);

    [Authored] public Label Title = null!;
    [Authored] public Image Trophy = null!;

    /// <summary>The hidden mark that is copied for each world of the chain.</summary>
    [Authored] public ItemSlot Mark = null!;

    [Authored] public Effect[] Confetti = [];

    public static WorldCompleteView AddTo(Scene scene)
    {
        var screen = scene.AddScreenCanvas("WorldComplete", CanvasOrders.WorldComplete).Hidden().Rect;
        screen.AddImage("Dusk", null, Palette.Ink.Faded(0.3f)).Stretch().CatchesInput = true;
        Effect[] confetti = [AddCannon(screen, Anchor.Left, -25), AddCannon(screen, Anchor.Right, 25)];

        // Below the middle, so that the hero is seen rising above it.
        var banner = screen.AddElement("Banner").At(Anchor.Center, 0, -380).Sized(1000, 600);
        banner.Object.Add(new PopIn { From = 0.2f });
        banner.AddRays(1100).At(Anchor.Center, 0, 130);
        var trophy = banner.AddIcon("Trophy", Icons.Trophy, 330).At(Anchor.Center, 0, 170);
        var title = banner.AddRibbon("", width: 940);
        title.Object.Parent!.Rect.At(Anchor.Center, 0, -30);

        var chain = banner.AddGrid("Chain", columns: 6, cell: 130).At(Anchor.Center, 0, -280).Sized(860, 280);
        return screen.Object.Add(
            new WorldCompleteView { Title = title, Trophy = trophy, Mark = AddMark(chain), Confetti = confetti });
    }

    /// <summary>To be called while the level controller still names the finished world.</summary>
    public void Show()
    {
        var levels = LevelController.instance;
        Object.SetActive(true);
        Title.Text = LocaHelper.GetText("world_complete", levels.totalLvl);
        if (levels.worldNum == levels.worldsCount) ShowNewRound();

        // A later round counts on, as the display does.
        var before = levels.totalLvl - levels.worldNum;
        for (var world = 1; world <= levels.worldsCount; world++) ShowMark(before + world, levels.totalLvl);
        foreach (var cannon in Confetti) cannon.Play();
        Sound.Play(SoundKeys.WorldWon);
        Haptics.Success();
    }

    /// <summary>The prestige menu has just celebrated the round that is done: this looks ahead to the next.</summary>
    private void ShowNewRound()
    {
        var round = PrestigeController.instance.CurrentPrestiegeData();
        Title.Text = LocaHelper.GetText("round_begins", LocaHelper.GetText(round.modeName));
        Trophy.Sprite = Assets.Get<Sprite>(round.uiTopIcoSprite);
    }

    private void ShowMark(int world, int finished)
    {
        var mark = Mark.Object.Copy(Mark.Object.Parent, active: true).Require<ItemSlot>();
        mark.Amount.Text = world.ToString();
        mark.Icon.Object.SetActive(world <= finished);
        if (world != finished) return;

        mark.Icon.Transform.LocalScale = Vector3.Zero;
        mark.Icon.Transform.TweenScale(1, 0.35f).SetDelay(TickDelay).SetEase(Ease.OutBack, 4).InRealTime();
    }

    private static ItemSlot AddMark(Grid chain)
    {
        var mark = chain.Put("Mark", new ItemSlot()).Sized(130).Hidden();
        mark.AddImage("Disc", Disc).Stretch();
        mark.Amount = mark.AddLabel("Number", "", TextStyles.Title).Stretch(0, 0, 0, 12);
        mark.Icon = mark.AddIcon("Tick", Icons.Check, 96).On(Anchor.BottomRight, -16, 22);
        return mark;
    }

    private static Effect AddCannon(Rect screen, Vector2 edge, float angle)
    {
        var muzzle = screen.AddElement("Cannon").On(edge);
        muzzle.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(angle));
        return muzzle.AddEffect("Confetti", Effects.ScreenConfetti);
    }
}
