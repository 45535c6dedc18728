/*
 * Creates the indicator when first enabled, then reuses it, hiding it on disable and destroying it
 * when the component goes.
 */
namespace Grimhold.Ui;

/// <summary>Shows an indicator for its target while it is enabled.</summary>
public sealed class IndicatorActivator : SceneComponent
{
    [Authored] public IndicatorType indicatorType;
    [Authored] public Transform targetTransform = null!;

    private UIIndicator? _indicator;

    protected override void OnEnabled()
    {
        // Without a controller the field stays null, and the next enabling tries again.
        _indicator ??= UIIndicatorsController.instance?.CreateNewIndicator(indicatorType, targetTransform);
        _indicator?.SetActive(true);
    }

    protected override void OnDisabled() => _indicator?.SetActive(false);

    protected override void OnGone() => _indicator?.Object.Destroy();
}
