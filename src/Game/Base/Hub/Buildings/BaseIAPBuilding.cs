namespace Grimhold.Base;

/// <summary>The stall of the base's pack, which is shut while the pack cannot be bought.</summary>
public sealed class BaseIAPBuilding : SceneComponent
{
    [Authored] public List<SceneObject> ActiveObjects = [], InactiveObjects = [];

    protected override void OnWake() => BaseController.OnPurchaseDone += Refresh;

    protected override void OnEnabled() => Refresh();

    protected override void OnGone() => BaseController.OnPurchaseDone -= Refresh;

    private void Refresh()
    {
        var isAvailable = BaseController.Instance.IsAvailable();
        foreach (var part in ActiveObjects) part.SetActive(isAvailable);
        foreach (var part in InactiveObjects) part.SetActive(!isAvailable);
    }
}
