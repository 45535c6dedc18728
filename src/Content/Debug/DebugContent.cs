using Gameplay.Core.Debug;
using Grimhold.Debug;
using Zentar.BuildInfo;

namespace Grimhold.Content;

/// <summary>The debug console, the cheat menu and the overlays. They are for the team, in English only.</summary>
public sealed class DebugContent : IFeatureContent
{
    public void RegisterAssets()
    {
        SdkWindows.Add<DebugPanel>(ConsoleWindows.BuildPanel);
        SdkWindows.Add<PinEntry>(ConsoleWindows.BuildPinEntry);

        // The compiler derives this id from the code, so every change gives another.
        Assets.Register(() => new MobileBuildDetails
        {
            buildVersion = $"{typeof(DebugContent).Module.ModuleVersionId:N}"[..7],
        });
        App.AfterFirstScene += SROptions.OnStartup;
        App.AfterFirstScene += AddOverlay;
    }

    public void Connect(Scene scene)
    {
        if (!CMMenuController.IsAllowed) return;

        CheatMenu.AddTo(scene);

        // On a canvas of its own, since the menu can hide the main one.
        var button = scene.AddScreenCanvas("CanvasCheats", CanvasOrders.Main)
            .AddRoundButton("Cheats", Icons.Bolt, ButtonColor.Violet, size: 96).At(Anchor.BottomRight, -18, 130);
        button.OnClick.Wire(button.Object.Add<CMButton>(), entry => entry.OpenCMMenu());
    }

    internal static void AddRoomName(Room room)
    {
        var view = room.Object.AddChild("Name");
        view.Add(new DebugRoomNameView
        {
            roomNameTmp = view.AddWorldCanvas("Text", Vector3.Zero).Sized(900, 240)
                .Add(new Label { Style = TextStyles.Title with { LowerColor = null } }),
            _lootDropArea = room.openerDatas.FirstOrDefault().lootDropArea,
        });
    }

    private static void AddOverlay()
    {
        var overlay = new SceneObject("DebugOverlay");
        overlay.KeepAcrossScenes();
        var canvas = overlay.Add(new Canvas { Order = CanvasOrders.DebugOverlay, TakesInput = false });

        var frames = canvas.AddLabel("Frames", "", TextStyles.Amount, Anchor.Left).AlongBottom(60, 130, sides: 20);
        overlay.Add(new FrameRateCounter { Label = frames.Hidden() });

        var build = canvas.AddLabel("Build", "", TextStyles.Caption).AlongBottom(44, sides: 20).Hidden();
        overlay.Add(new DebugBuildInfo
        {
            debugInfo = build.Object,
            label = build,
            buildInfo = Assets.Get<MobileBuildDetails>(),
        });
    }
}
