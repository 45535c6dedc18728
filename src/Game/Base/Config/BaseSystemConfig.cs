namespace Grimhold.Publisher;

/// <summary>Which variant of the base the player has.</summary>
public sealed class BaseSystemConfig
{
    public bool IsEnable;

    /// <summary>Chooses the variant with an inventory.</summary>
    public bool UseInventory;

    /// <summary>Shows the button that leads to the base.</summary>
    public bool UIButton;
}
