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

    /// <summary>Where the hero stands, from the middle of the room.</summary>
    private static readonly Vector3 Stand = new(0.8f, 0, -2.2f);

    public static void Save(ScriptedRun run, string folder)
    {
        Siege.SilencePopups();
        PlayerHealth.instance.Protect(run);
        run.Wait(BuildUp);
        foreach (var room in WorldsController.instance.currentWorld!.rooms.roomsArray)
        {
            run.CloseScreens();
            room.OpenRoom();
            run.Wait(BuildUp);
            run.PutHeroAt(room.Transform.Position + Stand);
            run.HoldKey(Key.W, 0.1f);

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
