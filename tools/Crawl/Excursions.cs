/*
 * Puts the running game into situations such as a raid, a mission or the hero's death, by calling
 * its controllers and signals directly. Begin draws a number, checks whether the world allows the
 * matching excursion, and returns a short text that tells which one was tried.
 */
using Grimhold.Content;

namespace Grimhold.Crawl;

/// <summary>What the crawler would reach only on foot, or by too long a row of presses.</summary>
internal static class Excursions
{
    /// <summary>Begins one that fits the running world, and returns what it was.</summary>
    public static string Begin(Rng chance)
    {
        // Raids, missions, exits and rooms need a living hero outside missions, invasions and
        // finishing moves. If a guard fails, the draw falls through to StepOnPad; only Die has no
        // guard.
        var isFree = !GameModeController.isInMissionMode && !BaseAttackController.IsInvasionState
            && !PlayerHealth.instance.isDead && !PlayerFinishActions.instance.isOnFinish;

        return chance.Int(0, 16) switch
        {
            0 or 1 when isFree => Raid(chance),
            2 when isFree && GameModeController.isInStoryMode => Mission(chance),
            3 when isFree && GameModeController.isInStoryMode => Leave(),
            4 when isFree && GameModeController.isInStoryMode => OpenRooms(),
            5 => Die(),
            _ => StepOnPad(chance),
        };
    }

    private static string StepOnPad(Rng chance)
    {
        if (Scenes.FindAll<ActionArea>() is not [_, ..] pads) return "no pad";

        var pad = chance.Pick(pads);
        // The hero moves only if floor is found near the pad, and lands on that floor, not at the
        // pad's own position.
        if (NavSurface.TryNearest(pad.Transform.Position, 1.5f, out var floor)) HeroPlay.Hero.Position = floor;
        return $"onto {pad.Object.Path}";
    }

    private static string Raid(Rng chance)
    {
        var target = chance.Pick(Assets.Get<BaseBotLayouts>().botLayouts).ToBot();
        TestGame.Service<SignalBus>().Fire(new BaseSignals.InvadeBaseRequestSignal(target));
        return "raid";
    }

    private static string Mission(Rng chance)
    {
        if (chance.Int(0, 2) == 0) DMController.instance.GoToDM();
        else MProtectorController.instance.GoToMission();
        return "mission";
    }

    private static string Leave()
    {
        // The exit appears where the hero stands, so no walk to it is needed.
        WorldPlay.Current.Object.Adopt(FlowPieces.Exit()).Transform.Position = HeroPlay.Hero.Position;
        return "exit";
    }

    private static string OpenRooms()
    {
        // Opens at most four closed rooms at a time.
        foreach (var room in WorldPlay.AllRooms.Where(room => !room.IsOpen).Take(4)) room.OpenRoom();
        return "more rooms";
    }

    private static string Die()
    {
        // A hundred times the total health: 50 gives a hit of 5000.
        HeroPlay.Strike(PlayerHealth.instance.totalHealth * 100);
        return "deadly hit";
    }
}
