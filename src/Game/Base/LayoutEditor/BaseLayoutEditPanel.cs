/*
 * Shows either the template options or the bot options and swaps them with a single button. Each
 * opening starts with the template options, whichever were shown last.
 */
namespace Grimhold.Base;

public interface IBaseLayoutEditPanel : IScreen;

/// <summary>The options of the template, or those of the bot. Open it with the base's container.</summary>
public sealed class BaseLayoutEditPanel : UIScreen, IBaseLayoutEditPanel
{
    [Authored] public Button modeToggleButton = null!;
    [Authored] public Image modeIcon = null!;
    [Authored] public Sprite layoutModeSprite = null!;
    [Authored] public Sprite botModeSprite = null!;
    [Authored] public BaseLayoutOptionsPanel layoutOptionsEditPanel = null!;
    [Authored] public BaseLayoutBotOptionsPanel botOptionsPanel = null!;

    private bool _isLayoutMode;

    /// <summary>
    /// The handler is added here and not in OnOpening, which runs for each opening: a second
    /// handler would switch the panel back within the same click.
    /// </summary>
    protected override void OnCreated() => modeToggleButton.OnClick.Add(() => SwitchTo(!_isLayoutMode));

    protected override void OnOpening() => SwitchTo(isLayoutMode: true);

    private void SwitchTo(bool isLayoutMode)
    {
        _isLayoutMode = isLayoutMode;
        layoutOptionsEditPanel.Object.SetActive(isLayoutMode);
        botOptionsPanel.Object.SetActive(!isLayoutMode);
        // The icon shows where a click leads, not the current mode: the bot sprite stands for the
        // way out of layout mode.
        modeIcon.Sprite = isLayoutMode ? botModeSprite : layoutModeSprite;
    }
}
