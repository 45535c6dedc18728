using Grimhold.Content;
using Grimhold.Debug;

namespace Grimhold.Tests;

/// <summary>The green world, which holds one of every kind of object.</summary>
public static class Lawn
{
    /// <summary>Boots into it. Its rooms stand, and the hero neither shoots nor gets hurt.</summary>
    /// <param name="change">Edits the description before the world is built.</param>
    public static Stage EnterLawn(
        Action<WorldDescription>? change = null, Action<DataManager>? save = null, Action? arrange = null,
        string? userFolder = null)
    {
        var stage = WorldPlay.Enter(_ =>
        {
            WorldPlay.SwitchObjectivesOff();
            CMMenuController.isOnGreenLevel = true;
            arrange?.Invoke();

            var world = DataFiles.Read<WorldDescription>(ObjectsContent.GreenWorldFile);
            change?.Invoke(world);
            var plan = new WorldPlan("green", world, isStory: false);
            Assets.Replace(ObjectsContent.GreenWorld, () => WorldBuilder.Build(plan, ObjectsContent.GreenWorld));
        }, userFolder, save: save);
        stage.Settle();
        return stage;
    }

    /// <summary>A part of the first object with this id.</summary>
    public static T Thing<T>(string id) where T : SceneComponent => Things<T>(id)[0];

    public static List<T> Things<T>(string id) where T : SceneComponent =>
        WorldPlay.Current.FindAllBelow<T>(includeInactive: true).FindAll(part =>
            part.Object.Path.Split('/').Any(name => name == id || name.StartsWith($"{id}_", StringComparison.Ordinal)));

    public static T Entry<T>(this WorldDescription world, string id) where T : ObjectDescription =>
        world.Rooms.SelectMany(room => room.Objects).Concat(world.Objects).OfType<T>().First(entry => entry.Id == id);

    /// <summary>Puts the hero on a spot, and steps for this many seconds.</summary>
    public static void StandAt(this Stage stage, Vector3 place, double seconds = 0.3)
    {
        HeroPlay.Hero.Position = place;
        stage.Run(seconds);
    }

    public static void StandAt(this Stage stage, SceneComponent thing, double seconds = 0.3) =>
        stage.StandAt(thing.Transform.Position, seconds);

    public static void Reload(this Stage stage)
    {
        stage.RestartWorld();
        stage.Settle();
    }

    public static void ResetLevel(this Stage stage)
    {
        GameController.instance.ResetAndRestart();
        stage.RunUntilPlayable();
        stage.Settle();
    }

    private static void Settle(this Stage stage)
    {
        PlayerShooter.instance.Enabled = false;
        PlayerHealth.instance.Protect(WorldPlay.Current);
        stage.RunUntil(() => !RoomDropController.instance.IsBuilding);
        stage.Step(2);
    }
}
