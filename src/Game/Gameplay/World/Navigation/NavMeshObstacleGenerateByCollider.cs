/*
 * Copies the collider's measures once, on waking, into a new NavObstacle; an obstacle already
 * there is kept, a box goes before a capsule, and without either nothing is added.
 */
namespace Grimhold.Gameplay;

/// <summary>Makes enemies walk round its object's box or capsule collider.</summary>
public sealed class NavMeshObstacleGenerateByCollider : SceneComponent
{
    protected override void OnWake()
    {
        if (Get<NavObstacle>() is not null) return;

        if (TryGet<BoxCollider>(out var box))
            Object.Add(new NavObstacle { Shape = ObstacleShape.Box, Size = box.Size, Center = box.Center });
        else if (TryGet<CapsuleCollider>(out var post))
            Object.Add(new NavObstacle { Shape = ObstacleShape.Capsule, Radius = post.Radius, Center = post.Center });
    }
}
