namespace Grimhold.Ui;

/// <summary>Lights the badge of a button while any of the badges behind that button is lit.</summary>
public sealed class UINotificParent : SceneComponent
{
    /// <summary>Shared by the parents that have <see cref="enableOnce"/>, and kept across scenes.</summary>
    private static bool canBeEnabled = true;

    [Authored] public UINotific myUINotific = null!;

    /// <summary>After one such parent has been lit, all stay dark until <see cref="SetActiveCanBeEnabled"/>.</summary>
    [Authored] public bool enableOnce;

    /// <summary>It does not light while one of these is active.</summary>
    [Authored] public SceneObject[] reqDisabledObjects = [];

    private readonly HashSet<UINotific> notificChildren = [];

    static UINotificParent() => Statics.OnReset(() => canBeEnabled = true);

    public void AddNotificChild(UINotific child)
    {
        if (notificChildren.Add(child)) OnNotificChildrenChanged();
    }

    public void RemoveNotificChild(UINotific child)
    {
        notificChildren.Remove(child);
        OnNotificChildrenChanged();
    }

    public void SetActiveNotific(bool value)
    {
        if (value && enableOnce)
        {
            if (!canBeEnabled) return;

            canBeEnabled = false;
        }

        if (!value || ReqDisabledObjects()) myUINotific.SetActiveNotific(value);
    }

    public void SetActiveCanBeEnabled(bool value)
    {
        if (ReqDisabledObjects()) canBeEnabled = value;
    }

    public bool ReqDisabledObjects() => UINotific.NoneIsActive(reqDisabledObjects);

    protected override void OnStarted() => OnNotificChildrenChanged();

    private void OnNotificChildrenChanged() => SetActiveNotific(notificChildren.Count > 0);
}
