/*
 * Labels a room for testers and registers itself with RoomNameViewRegistry for as long as it
 * lives. Initialize needs a world, so it runs at once if there is one and otherwise when
 * LevelController announces it. It then places the label and writes its text.
 */
namespace Gameplay.Core.Debug;

/// <summary>Floats a room's name over its floor, with both prices if its zone has an alternative one.</summary>
[HookOrder(1)]
public sealed class DebugRoomNameView : SceneComponent
{
    private const float Height = 2.375f;

    [Authored] public Label roomNameTmp = null!;
    [Authored] internal LootDropArea? _lootDropArea;

    protected override void OnWake() => RoomNameViewRegistry.Register(this);

    protected override void OnStarted()
    {
        if (LevelController.instance?.currentWorld is not null) Initialize();
        else LevelController.OnWorldCreated += Initialize;
    }

    protected override void OnGone()
    {
        RoomNameViewRegistry.UnRegister(this);
        // The event is static and would otherwise keep calling a view that is gone. Removing a
        // handler that was never added does nothing.
        LevelController.OnWorldCreated -= Initialize;
    }

    private static string Describe(LootDropArea.ReqLootData[] price) =>
        string.Concat(price.Select(part => $"{part.lootType} {part.reqAmount}"));

    private void Initialize()
    {
        // A label outside a room has nothing to name, so it removes itself.
        if (FindAbove<Room>(includeInactive: true) is not { } room)
        {
            Object.Destroy();
            return;
        }

        if (room.floorCollides.FindAllBelow<Collider>(includeInactive: true) is { Count: > 0 } floor)
        {
            // Centres at (0, 0, 0) and (4, 0, 2) give a mean of (2, 0, 1), raised to (2, 2.375,
            // 1). Without colliders the label stays where it was.
            var sum = floor.Aggregate(Vector3.Zero, (sum, collider) => sum + collider.Bounds.Center);
            Transform.Position = sum / floor.Count + Vector3.UnitY * Height;
        }

        var text = room.Object.Name;
        if (_lootDropArea is { useAlternativeCost: true } zone)
        {
            roomNameTmp.Color = new Color(0, 1, 0, 1);
            text += $"\nOLD: {Describe(zone.reqLootDatas)}\nNEW: {Describe(zone.alternateLootDatas)}";
        }

        roomNameTmp.SetPlain(text);
    }
}
