/*
 * Takes camera settings and follower switches through one shared instance, keeping neither.
 */
namespace Grimhold.Gameplay;

public sealed class FollowCamera { public static FollowCamera instance = new(); public void SetActiveFollower(bool active) { } public void SetFollowCameraSettings(FollowCameraSettings settings) { } }
