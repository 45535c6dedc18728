/*
 * Moves the story on by opening rooms, completing quests, unlocking weapons or jumping to a level.
 * The room and quest options work on StoryWorld, which is null outside story mode, and they then
 * do nothing. CompleteWorld runs both, with a delay between them. JumpToLevel applies a
 * LevelPreset and then restarts the scene.
 */
namespace Grimhold.Debug;

public sealed partial class SROptions
{
    private const string ProgressCategory = "progress";
    private const string JumpCategory = "Jump To Level";

    /// <summary>Real seconds after which the rooms have been built, and their quests are there.</summary>
    private const float RoomsBuilt = 7.5f;

    /// <summary>
    /// Bounds the steps for one quest, so that a quest which never reports completion cannot hang
    /// the game.
    /// </summary>
    private const int MostQuestSteps = 128;

    [Option(ProgressCategory, 15)]
    public void OpenAllRooms()
    {
        foreach (var room in StoryWorld?.rooms.roomsArray ?? [])
        {
            if (!room.IsOpen) room.OpenRoom();
        }
    }

    [Option(ProgressCategory)]
    public void CompleteAllQuests()
    {
        if (StoryWorld is not { } world) return;

        foreach (var quest in world.FindAllBelow<Quest>(includeInactive: true))
            Complete(() => quest.isComplete, quest.OnComplete);
        foreach (var quest in world.FindAllBelow<StepsQuest>(includeInactive: true))
            Complete(() => quest.isComplete, quest.OnComplete);

        // One call may finish only one step, so it is repeated until the quest reports completion.
        // A quest that is complete already is not touched.
        static void Complete(Func<bool> isComplete, Action step)
        {
            for (var i = 0; i < MostQuestSteps && !isComplete(); i++) step();
        }
    }

    [Option(ProgressCategory)]
    public void CompleteWorld()
    {
        if (StoryWorld is not { } world) return;

        OpenAllRooms();
        // CompleteAllQuests looks up StoryWorld again when the delay is over. EndWith ties the
        // delay to this world, so that it is not spent on the next one.
        Tween.Delay(RoomsBuilt, CompleteAllQuests).InRealTime().EndWith(world);
    }

    [Option(ProgressCategory)]
    public void ResetCurrentLevelAndRestart() => GameController.instance?.ResetAndRestart();

    [Option(ProgressCategory)]
    public void UnlockAllWeapons()
    {
        if (DataManager.Instance is not { InitFinished: true } data)
        {
            Log.Error("Data manager is not yet initialized!");
            return;
        }

        if (WeaponsController.instance is not { } weapons)
        {
            Log.Error("Weapon controller is not yet initialized!");
            return;
        }

        foreach (var type in Enum.GetValues<WeaponType>())
        {
            // Weapons that are already unlocked are skipped, so they are not purchased twice.
            if (!data.Get<CoreWeaponProgressData>().IsWeaponUnlocked(type)) weapons.OnWeaponPurchased(type, 1);
        }
    }

    [Option(JumpCategory, 170)]
    public int Level { get; set; } = 1;

    [Option(JumpCategory)]
    public void JumpToLevel()
    {
        if (GameController.isOnLoading)
        {
            Log.Error("Required controllers not initialized!");
            return;
        }

        if (LevelPreset.Of(Level) is not { } preset)
        {
            Log.Error($"No preset configured for level {Level}");
            return;
        }

        // Worlds repeat when there are more levels than worlds: with 5 worlds, level 7 gives (7 -
        // 1) % 5 + 1 = 2. Counting from 0 inside the remainder keeps level 5 in world 5 instead of
        // 0.
        preset.Apply((Level - 1) % WorldsController.instance.GetNumberWorld() + 1);
        GameController.instance.Restart();
        Log.Info($"Jumped to level {Level} with preset applied");
    }

    private static World? StoryWorld =>
        GameModeController.isInStoryMode ? WorldsController.instance?.currentWorld : null;
}
