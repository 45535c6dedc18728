/*
 * While enabled, runs one endless routine per platform that rests, raises the move's events and
 * feeds the platform its rising share of the move.
 */
namespace Grimhold.Gameplay;

/// <summary>Keeps its platforms moving. Switched on again, it begins with their first moves.</summary>
public sealed class AutoFerryPlatformsMover : SceneComponent
{
    [Authored] public AutoFerryPlatform[] autoFerryPlatforms = [];

    protected override void OnEnabled()
    {
        foreach (var platform in autoFerryPlatforms) Run(Cycle(platform));
    }

    protected override void OnDisabled() => StopRoutines();

    private static IEnumerator<Wait> Cycle(AutoFerryPlatform platform)
    {
        platform.onEnabled.Invoke();
        var moves = platform.autoFerryPlatformMoveDatas;
        for (var index = 0; ; index = (index + 1) % moves.Length)
        {
            var move = moves[index];
            platform.SetAutoFerryPlatformMoveData(move);
            if (move.stayOnStartTime > 0) yield return Wait.Seconds(move.stayOnStartTime);

            (platform.hasPlayer ? move.onBeginMoveWithPlayer : move.onBeginMoveAlone).Invoke();
            for (var share = 0f; share < 1;)
            {
                // A move of 2 seconds at 0.5 seconds a frame gives 0.25, 0.5, 0.75, 1; a moveTime
                // of 0 goes straight to 1.
                share = move.moveTime > 0 ? MathF.Min(1, share + Time.Delta / move.moveTime) : 1;
                platform.SetPosOnCurve(share);
                // Reached even at share 1, so moves with neither rest nor duration still let the
                // frame end.
                yield return Wait.NextFrame();
            }

            move.onEndMove.Invoke();
        }
    }
}
