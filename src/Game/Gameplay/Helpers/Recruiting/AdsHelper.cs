namespace Grimhold.Gameplay;

/// <summary>A spot at which the hero recruits a helper. It works only while its world has activated it.</summary>
public sealed class AdsHelper : SceneComponent
{
    /// <summary>Metres that the hero must be away before it shows up.</summary>
    private const float Clearance = 1.5f;

    [Authored] public Room roomOwner = null!;
    [Authored] public SceneObject body = null!;
    [Authored] public SceneObject actionAreaBody = null!;

    /// <summary>Raised when it has shown up.</summary>
    [Authored] public readonly WiredEvent onActivate = new();

    private UIIndicator? uIIndicator;

    public bool isActivated { get; private set; }

    /// <summary>It is not active yet, and its room is open and has finished its build-up.</summary>
    public bool IsAvailable => !isActivated && roomOwner.IsOpen && Object.Parent!.IsActive;

    public void Activate()
    {
        uIIndicator ??= UIIndicatorsController.instance.CreateNewIndicator(IndicatorType.AdsHelper, Transform);
        uIIndicator.SetActive(true);
        isActivated = true;
        ShowBody(false);
        SetActiveHelper(true);
        Run(ShowUp());
    }

    /// <summary>The hero has used it.</summary>
    public void Deactivate()
    {
        if (!isActivated) return;

        DeactivateNoRewards();
        WorldsController.instance.currentWorld?.worldHelpers?.OnAdsHelperDeactivated(this);
    }

    public void DeactivateNoRewards()
    {
        isActivated = false;
        uIIndicator?.SetActive(false);
        SetActiveHelper(false);
    }

    public void SetActiveHelper(bool value) => Object.SetActive(value);

    private IEnumerator<Wait> ShowUp()
    {
        // The hero is put in his place only while the world loads.
        yield return Wait.Until(static () => GameController.instance.loaded);
        while (HeroExposure.IsWithin(Clearance, Transform.Position)) yield return Wait.Seconds(1);

        ShowBody(true);
        onActivate.Invoke();
    }

    private void ShowBody(bool value)
    {
        body.SetActive(value);
        actionAreaBody.SetActive(value);
    }
}
