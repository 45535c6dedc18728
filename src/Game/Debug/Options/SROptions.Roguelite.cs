/*
 * Opens and closes the roguelite demo panel through UIManager, and changes experience and buff
 * levels in the saved RogueliteData. Until the saved game has loaded, both lookups give null and
 * the options do nothing.
 */
namespace Grimhold.Debug;

public sealed partial class SROptions
{
    private const string RogueliteOptionName = "Roguelite";

    [Option(RogueliteOptionName, 140)]
    public int RogueliteExpAmount { get; set; }

    [Option(RogueliteOptionName, 140)]
    public void OpenDemoPanel() => Service<UIManager>()?.TryOpen<IDemoBuffPanelView>();

    [Option(RogueliteOptionName, 140)]
    public void CloseDemoPanel() => Service<UIManager>()?.TryClose<IDemoBuffPanelView>();

    [Option(RogueliteOptionName, 140)]
    public void MaxAllBuffs()
    {
        foreach (var perk in Enum.GetValues<RogueliteBuffType>()) Saved<RogueliteData>()?.IncreaseBuffLevel(perk, 99);
    }

    /// <summary>
    /// RogueliteExpAmount is passed on as it is, and is 0 until set.
    /// </summary>
    [Option(RogueliteOptionName, 140)]
    public void AddExp() => Saved<RogueliteData>()?.GainExp(RogueliteExpAmount);

    [Option(RogueliteOptionName, 140)]
    public void ResetBuffs() => Saved<RogueliteData>()?.ResetBuffLevels();
}
