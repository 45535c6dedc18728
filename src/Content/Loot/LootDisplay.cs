namespace Grimhold.Content;

/// <summary>The bars of loot at the top of the heads-up display, and the icons that fly into them.</summary>
public static class LootDisplay
{
    internal const float BarWidth = 172;
    internal const float BarHeight = 72;

    /// <summary>The most kinds that a world has.</summary>
    private const int BarCount = 8;

    /// <summary>From the left edge of the screen to the settings' button.</summary>
    private const float RowWidth = 908;

    /// <summary>Rewards fly to the bar of an open screen rather than to these.</summary>
    private const int Behind = 10;

    private const float BarSpacing = 8;

    /// <summary>A bar that follows one kind of the wallet by itself, unless a controller sets it up.</summary>
    public static LootBar AddLootBar(this SceneComponent parent, LootType type)
    {
        var pill = parent.AddCounter("Loot bar", Icons.Of(type));
        pill.Label.Size = 36;

        var attractor = pill.Icon.Object.Add(new Attractor());
        var bar = pill.Object.Add(new LootBar
        {
            lootType = type,
            lootImage = pill.Icon,
            amountText = pill.Label,
            lootAttractor = attractor,
            rewardReceiver = pill.Icon.AddRewardReceiver(),
        });
        attractor.OnArrived.Wire(bar, arrivedAt => arrivedAt.Punch());
        Spread(bar);
        return bar;
    }

    /// <summary>Puts the amount beside the icon.</summary>
    internal static void Spread(LootBar bar)
    {
        bar.Sized(BarWidth, BarHeight);
        bar.lootImage.Sized(BarHeight).On(Anchor.Left, 30, 2);
        bar.amountText.Stretch(64, 6, 20, 10).Align = Anchor.Right;
    }

    internal static void BuildPanel(LootBarsController screen)
    {
        var bars = screen.AddRow("Loot bars", BarSpacing, Anchor.Left)
            .Sized(RowWidth, BarHeight).At(Anchor.TopLeft, 24, -34);
        screen.lootBarsTransform = bars.Transform;
        var row = bars.Object.Add(new LootRow { width = RowWidth, spacing = BarSpacing });
        for (var i = 0; i < BarCount; i++)
        {
            var bar = bars.AddLootBar(LootType.Coin_1).Hidden();
            bar.rewardReceiver!._priority = Behind;
            bar.AddGraveLoss();
            row.bars.Add(bar);
        }
    }

    internal static void AddTo(Scene scene)
    {
        var bursts = scene.Add("Flying loot").AddCanvas("Canvas", CanvasOrders.FlyingLoot);
        bursts.Add(new UILootDropController
        {
            defaultAttractor = bursts.AddElement("Top").On(Anchor.Top, 0, -70).Add(new Attractor()),
            particleObj = bursts.AddEffect("Icons", Effects.FlyingIcons(Icons.Coin)),
            maxAmount = Assets.Get<LootTable>().iconsPerBurst,
        });
    }

    /// <summary>The bars lie at the top of the window, so the lost amount sinks instead of rising.</summary>
    private static void AddGraveLoss(this LootBar bar) => bar.Object.Add(new GraveCurrencyLoss
    {
        lootBar = bar,
        _bg = bar.Rect,
        _parentTransform = bar.lootImage.Rect,
        _textAmount = bar.amountText,
        _lostText = bar.AddLabel("Lost", "", TextStyles.Amount with { Color = Palette.Red })
            .Sized(BarWidth, BarHeight).At(Anchor.Center, 20).Hidden(),
        _currencyVfx = SceneObject.Template("Loss").Rect.AddEffect("Icons", Effects.SpilledIcons(Icons.Coin)),
        moveUpDistance = -70,
    });
}
