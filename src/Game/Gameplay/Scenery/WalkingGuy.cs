namespace Grimhold.Gameplay;

/// <summary>A figure that walks where it is sent.</summary>
public sealed class WalkingGuy : SceneComponent
{
    [Authored] public NavAgent navMeshAgent = null!;

    public void MoveToDestination(Transform target) => navMeshAgent.SetDestination(target.Position);

    public void SetToDestination(Transform target)
    {
        navMeshAgent.ClearDestination();
        if (!navMeshAgent.Warp(target.Position)) Transform.Position = target.Position;
    }
}

/// <summary>Tells a figure's animator how fast the navigation agent on its object or a parent walks.</summary>
public class WalkingGuyAnims : SceneComponent
{
    public const string Parameter = "Magnitude";

    /// <summary>The value at the agent's full speed.</summary>
    public const float FullStride = 1.5f;

    private const float ChangePerSecond = 6;

    private Animator anims = null!;
    private NavAgent navMeshAgent = null!;

    public float magnitude { get; private set; }

    protected override void OnStarted() => (anims, navMeshAgent) = (FindBelow<Animator>()!, FindAbove<NavAgent>()!);

    protected override void OnUpdate()
    {
        var share = navMeshAgent.Speed > 0 ? navMeshAgent.Velocity.Length() / navMeshAgent.Speed : 0;
        magnitude = Mathf.MoveTowards(magnitude, share * FullStride, ChangePerSecond * Time.Delta);
        anims.Set(Parameter, magnitude);
    }
}
