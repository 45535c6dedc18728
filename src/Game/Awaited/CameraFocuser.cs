namespace Grimhold.Gameplay;

public sealed class CameraFocuser : SceneComponent { public void BeginFocus() { } public void StopFocus() { } }
