namespace Grimhold.Content;

/// <summary>
/// Keeps a zone's button to the shop beside the zone. It lies on the screen and not in the world, where the joystick's
/// area would take its presses.
/// </summary>
public sealed class ZoneShopLink : SceneComponent
{
    /// <summary>From the middle of the zone, in metres.</summary>
    private static readonly Vector3 Offset = new(LootPieces.ZoneSize / 2, 0, LootPieces.ZoneSize / 2);

    [Authored] public Transform Zone = null!;
    [Authored] public Rect Button = null!;

    internal static GoToShop AddTo(SceneObject zone)
    {
        var canvas = zone.AddChild("Shop link").Add(new Canvas { Order = CanvasOrders.Fight }).Hidden();
        var (link, button) = (canvas.Object.Add<GoToShop>(), canvas.AddRoundButton("Shop", Icons.Shop, size: 104));
        button.OnClick.Wire(link, l => l.OnClicked());
        button.Object.Add<SteersWhenDragged>();
        canvas.Object.Add(new ZoneShopLink { Zone = zone.Transform, Button = button.Rect });
        return link;
    }

    protected override void OnLateUpdate()
    {
        if (Camera.Main is not { } camera) return;

        var place = camera.WorldToScreen(Zone.Position + Offset);
        Button.Object.SetActive(place.Z > 0);
        Button.Transform.Position = place with { Z = 0 };
    }
}
