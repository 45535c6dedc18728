namespace Grimhold.Base;

/// <summary>Stand-in for a building of the base: its room calls it, and it does nothing.</summary>
public sealed class Building : SceneComponent
{
    public void Init(Room room) { }

    public void UpdateOpeners() { }

    public void ResetSave() { }
}
