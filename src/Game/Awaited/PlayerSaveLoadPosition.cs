/*
 * Has a static instance that starts null, so it must be assigned before either method is called.
 */
namespace Grimhold.Gameplay;

public sealed class PlayerSaveLoadPosition : SceneComponent
{
    public static PlayerSaveLoadPosition instance = null!;
    public void ResetSave() { }
    public void SaveSpecificPosition(Vector3 position) { }
}
