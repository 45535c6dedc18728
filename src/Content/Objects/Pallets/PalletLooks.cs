/*
 * Mirrors the state of a Pallet and its PalletTimer in the scene, frame by frame, without changing
 * either. Add builds the parts once, hands the amount labels and the buttons to the PalleteUI, and
 * keeps the rest in a PalletLooks. OnLateUpdate then switches stack, signs and offer, and writes
 * the countdown as the one text set here.
 */
namespace Grimhold.Content;

/// <summary>
/// Shows a pallet full or empty, with its amount or its waiting time, and its button while the hero is near.
/// </summary>
internal sealed class PalletLooks : SceneComponent
{
    private static readonly Vector3 SignPlace = new(0, 2.3f, 0);

    [Authored] public Pallet Pallet = null!;
    [Authored] public SceneObject Stack = null!, FarSign = null!;
    [Authored] public Label Countdown = null!;

    /// <summary>On a canvas of the screen, since the joystick takes every press that would reach the world.</summary>
    [Authored] public Rect Offer = null!;

    private PalletTimer _timer = null!;

    public static void Add(ObjectSite site, PalleteUI signs, LootType loot)
    {
        var root = site.Root;
        root.Adopt(Models.Create("Pallet", StoreMeshes.Pallet, shade: 1.1f));

        var far = root.AddWorldCanvas("Amount", SignPlace).AddCounter("Counter", Icons.Of(loot)).On(Anchor.Center);
        root.AddChild("Signs", (SignPlace + Vector3.Up) / 2).Add(new IndicatorObstacle { Size = 2.4f });
        var wait = root.AddWorldCanvas("Wait", Vector3.Up).AddCounter("Counter", Icons.Clock).On(Anchor.Center);
        signs.closedPalletAmountText = far.Label;

        // The offer hangs below the world, not below the pallet's root, so hiding the root does
        // not hide it; OnDisabled has to.
        var canvas = site.World.AddChild("Pallet offer").Add(new Canvas { Order = CanvasOrders.Main + 1 });
        var offer = canvas.AddPanel("Offer").Sized(440, 330).Hidden();
        offer.Object.Add(new PopIn());
        offer.Object.Add<SteersWhenDragged>();
        signs.openPalletAmountText = offer.AddLabel("Amount", "", TextStyles.Title).Stretch(160, 44, 44, 190);
        offer.AddIcon("Loot", Icons.Of(loot), 104).At(Anchor.TopLeft, 56, -40);
        signs.getButton = offer.AddButton("Get", "pallet_get").Sized(340, 130).At(Anchor.Bottom, 0, 46);
        signs.rvButton = offer.AddVideoPurchase("Video", AdsPlacementType.LootPallet).At(Anchor.Bottom, 0, 42);
        signs.rvButton.analyticsPlacement = new(Placement.loot_pallet);

        root.Add(new PalletLooks
        {
            Pallet = signs.pallet,
            Stack = AddStack(root, loot),
            FarSign = far.Object,
            Countdown = wait.Label,
            Offer = offer.Rect,
        });
        signs.pallet.onCollect.Wire(root, it =>
        {
            SharedEffects.Play(EffectKeys.UpgradeBurst, it.Transform.Position);
            Sound.Play(SoundKeys.Reward);
        });
    }

    /// <summary>
    /// PalletDescription puts the timer on the same object as the Pallet, and must do so before
    /// this runs.
    /// </summary>
    protected override void OnWake() => _timer = Pallet.Require<PalletTimer>();

    protected override void OnLateUpdate()
    {
        var isFull = Pallet.IsOffered;
        // While the pad's own object is active the offer stays hidden, and the far sign stays in
        // view even with the hero close by.
        var isNear = isFull && Pallet.isPlayerEnter && !Pallet.area.IsActiveSelf;
        // Must come before the stack is switched on below: an inactive stack on a full pallet
        // marks the one frame in which it fills, so the punch plays once.
        if (isFull && !Stack.IsActiveSelf) Stack.Transform.PunchScale(new Vector3(0.25f), 0.4f, vibrato: 2);

        Stack.SetActive(isFull);
        FarSign.SetActive(isFull && !isNear);
        Offer.Object.SetActive(isNear);
        Countdown.Object.Parent!.SetActive(!isFull);
        if (!isFull) Countdown.SetTimeLeft(TimeSpan.FromSeconds(_timer.SecondsLeft));
        // Without a main camera the offer keeps its last position. Z is set to 0 because only the
        // place on the screen counts.
        if (isNear && Camera.Main is { } camera)
            Offer.Transform.Position = camera.WorldToScreen(Transform.Position + SignPlace * 1.5f) with { Z = 0 };
    }

    protected override void OnDisabled() => Offer.Object.SetActive(false);

    private static SceneObject AddStack(SceneObject root, LootType loot)
    {
        var stack = root.AddChild("Stack", Vector3.Up * StoreMeshes.PalletHeight, active: false);
        var mesh = LootMeshes.For(loot);
        // Scales the longest side of the mesh to 0.56, so that loot of different sizes fits the
        // same grid.
        var scale = 0.56f / MathF.Max(mesh.Bounds.Size.X, MathF.Max(mesh.Bounds.Size.Y, mesh.Bounds.Size.Z));
        for (var layer = 0; layer < 3; layer++)
        {
            // The layers are 3, 2 and 1 columns wide and two rows deep, which makes 6 + 4 + 2 = 12
            // pieces.
            var across = 3 - layer;
            for (var i = 0; i < across * 2; i++)
            {
                // Layers rise by 85% of the scaled height, so they sink into each other a little,
                // but by at least 0.2 for flat loot. Subtracting the scaled Min.Y rests the lowest
                // layer on the pallet wherever the mesh has its origin.
                var y = layer * MathF.Max(0.2f, mesh.Bounds.Size.Y * scale * 0.85f) - mesh.Bounds.Min.Y * scale;
                // Whole division picks the column and the remainder the row. Three columns lie at
                // -0.58, 0 and 0.58, two at -0.29 and 0.29; the rows lie at -0.28 and 0.28.
                var place = new Vector3((i / 2 - (across - 1) / 2f) * 0.58f, y, (i % 2 - 0.5f) * 0.56f);
                stack.AddModel("Piece", mesh, place).Transform.LocalScale = new Vector3(scale);
            }
        }

        return stack;
    }
}
