/*
 * Lays the effects out in a grid and hangs a trail on a turning pivot. Replay, added last to the
 * room that holds them, restarts the effects by a timer and turns the pivot.
 */
namespace Grimhold.Content;

/// <summary>
/// All ready effects side by side, played again every two seconds, and a trail that circles below them.
/// </summary>
internal static class EffectsShowcase
{
    private const int Columns = 3;
    private const float Spacing = 4;

    public static void Build(Scene scene)
    {
        Showcases.AddCamera(scene, Vector3.Zero, distance: 42);
        var room = scene.Add("Room");
        room.Add(new FloorRenderer { Tiles = Sprite.White, Size = new(20, 40) }).Values.Tint = 0x9CC4C0;

        foreach (var (index, (key, layers)) in Effects.All().Index())
        {
            // The effect at index 4 is in column 1 and row 1, so it lies at x = 0 and z = (3 - 1)
            // * 4 = 8.
            var place = new Vector3(index % Columns - 1, 0.1f, 3 - index / Columns) * Spacing;
            room.AddEffect(key, layers).Transform.LocalPosition = place;
        }

        var pivot = room.AddChild("Pivot", new Vector3(0, 0.5f, -11));
        pivot.AddChild("Comet", Vector3.Right * 1.2f)
            .Add(new Trail { Color = Palette.Orange, Seconds = 0.5f, Width = 0.4f });
        room.Add(new Replay { Pivot = pivot.Transform });
    }

    private sealed class Replay : SceneComponent
    {
        [Authored] public Transform Pivot = null!;

        protected override void OnStarted() => PlayAll();

        /// <summary>
        /// At 400 degrees a second a lap takes 0.9 seconds.
        /// </summary>
        protected override void OnUpdate() => Pivot.Rotate(Vector3.Up * (400 * Time.Delta));

        private void PlayAll()
        {
            // The pivot is a child too but has no effect, hence the null check.
            foreach (var child in Object.Children) child.Get<Effect>()?.Play();
            After(2, PlayAll);
        }
    }
}
