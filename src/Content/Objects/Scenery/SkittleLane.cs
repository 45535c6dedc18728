/*
 * Keeps one piece of state, whether the streak is active, and lets it guard the whole throw. Roll
 * sets it, a touch of the ball swaps the skittles only while it is set, and SetUp clears it.
 */
using Util.Helpers.PhysicsUtil;

namespace Grimhold.Content;

/// <summary>Runs one throw: the ball rolls, topples the skittle and fades, and then both are set up again.</summary>
internal sealed class SkittleLane : SceneComponent
{
    [Authored] public SceneObject Standing = null!;
    [Authored] public SceneObject Fallen = null!;
    [Authored] public SceneObject Streak = null!;
    [Authored] public CollisionDetector3D Touch = null!;
    [Authored] public MoveByBazier Mover = null!;
    [Authored] public MaterialColorChangeWithTime Cooling = null!;
    [Authored] public MaterialPropertyChangeWithTime Fading = null!;

    /// <summary>
    /// This is the streak's own flag, which stays set while the whole lane is hidden, so OnEnabled
    /// can tell that a throw was cut short.
    /// </summary>
    private bool IsThrown => Streak.IsActiveSelf;

    public void Roll()
    {
        // A call during a throw or a load is dropped, not kept for later.
        if (!Object.IsActive || IsThrown || GameController.isOnLoading) return;

        Streak.SetActive(true);
        Mover.BeginMovement();
        Cooling.BeginColorChange();
    }

    public void SetUp()
    {
        Streak.SetActive(false);
        Mover.Transform.Position = Mover.bezierCurve.PointAt(0);
        // Without this the next ball would start with the colour and opacity of the last throw.
        Mover.Require<Renderer>().OwnMaterial.Clear();
        ShowSkittle(isStanding: true);
    }

    protected override void OnWake() => Touch.TriggerEnter = OnBallTouched;

    // Hiding the lane has ended the routines of a throw under way.
    protected override void OnEnabled()
    {
        if (IsThrown) SetUp();
    }

    private void OnBallTouched(Collider other)
    {
        if (other.Object != Standing || !IsThrown) return;

        ShowSkittle(isStanding: false);
        Sound.Play(SoundKeys.Knock);
    }

    private void ShowSkittle(bool isStanding)
    {
        Standing.SetActive(isStanding);
        Fallen.SetActive(!isStanding);
    }
}
