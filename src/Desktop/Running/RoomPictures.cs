using Grimhold.Debug;
using Grimhold.Gameplay;

namespace Grimhold.Desktop;

/// <summary>Opens the rooms of the running world one by one, and saves a picture of the fight in each.</summary>
internal static class RoomPictures
{
    /// <summary>Seconds for the room to build itself up, and for the camera to return to the hero.</summary>
    private const float BuildUp = 4;

    private const float Fight = 2.8f;
    private const int BossPictures = 3;

    /// <summary>Where the hero is put, from the middle of the room. He walks a few steps north from there.</summary>
    private static readonly Vector3 Stand = new(1.6f, 0, -4);

    public static void Save(ScriptedRun run, string folder)
    {
        run.RestartAfter(Siege.SilencePopups);
        PlayerHealth.instance.Protect(run);
        foreach (var room in WorldsController.instance.currentWorld!.rooms.roomsArray)
        {
            run.CloseScreens();
            room.OpenRoom();
            run.Wait(BuildUp);
            run.PutHeroAt(room.Transform.Position + Stand);
            run.HoldKey(Key.W, 0.55f);

            var pictures = room.FindBelow<BossRoomSpawner>() is null ? 1 : BossPictures;
            for (var number = 1; number <= pictures; number++)
            {
                run.Wait(Fight);
                run.SavePicture(Path.Combine(folder, $"{room.roomNumber:00}-{room.Object.Name}-{number}.png"));
            }
        }

        PlayerHealth.instance.Unprotect(run);
    }
}
