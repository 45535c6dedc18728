/*
 * Has no members; it only types the argument of the follow camera's settings call.
 */
namespace Grimhold.Gameplay;

public sealed class FollowCameraSettings;
