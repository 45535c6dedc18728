namespace UI.Vfx;

/// <summary>Sprays icons over the interface when a wired event asks for it.</summary>
public sealed class UiLootDropCaller : SceneComponent
{
    [Authored] public Sprite sprite = null!;

    /// <summary>How many icons. The controller has a limit of its own.</summary>
    [Authored] public uint amount = 50;

    public void MakeItRain() =>
        UILootDropController.instance.IfAlive()?.DropLoot(sprite, (int)Math.Clamp(amount, 1, int.MaxValue));
}
