/*
 * Links a room to the drop areas that open it; ResetSave does not change isOpen.
 */
namespace Grimhold.Gameplay;

public sealed class Room : SceneComponent
{
    public bool isOpen;
    public OpenerData[] openerDatas = [];
    public void ResetSave() { }
    public sealed class OpenerData { public LootDropArea lootDropArea = null!; }
}
