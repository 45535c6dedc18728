namespace Grimhold.Gameplay;

/// <summary>Shows each breath of oxygen as a number that floats away from the hero.</summary>
public sealed class OxygenDropController : FloatingNumberController<OxygenDropController>
{
    [Authored] public OxygenDrop oxygenDropObj = null!;

    public void DropNew(Vector3 position, int amount)
    {
        var drop = (OxygenDrop)Take();
        drop.SetData(amount);
        drop.SetDrop(position);
    }

    protected override OxygenDrop Create() => oxygenDropObj.Copy(Object, active: false);
}
