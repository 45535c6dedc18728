namespace Grimhold.Content;

/// <summary>Keeps a group as opaque as an image that something else fades.</summary>
public sealed class FadeAlong : SceneComponent
{
    [Authored] public Image Leader = null!;
    [Authored] public Group Follower = null!;

    protected override void OnLateUpdate() => Follower.Alpha = Leader.Alpha;
}
