/*
 * Pairs an authored virtual camera object with focus calls that leave it unchanged.
 */
namespace Grimhold.Gameplay;

public sealed class CameraFocuser : SceneComponent { [Authored] public SceneObject focusVirtualCam = null!; public void BeginFocus() { } public void StopFocus() { } }
