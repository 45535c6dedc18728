namespace Grimhold.Ui;

/// <summary>The badge of a button, which says that something can be done behind it.</summary>
public sealed class UINotific : SceneComponent
{
    /// <summary>The picture that is shown while it is lit.</summary>
    [Authored] public SceneObject notificObj = null!;

    /// <summary>After it has been lit once it stays dark, until <see cref="SetActiveCanBeEnabled"/>.</summary>
    [Authored] public bool enableOnce;

    /// <summary>While one of these is active, the parent does not count this badge.</summary>
    [Authored] public SceneObject[] reqDisabledObjects = [];

    [Authored] public UINotificParent? uiNotificParent;
    [Authored] public bool canBeEnabled = true;

    /// <summary>The folding column in which <see cref="movingParent"/> stands, if any.</summary>
    [Authored] public UINotificLayout? uINotificLayout;

    [Authored] public Rect? movingParent;

    public bool IsLit => notificObj.IsActiveSelf;

    public void SetActiveNotific(bool value)
    {
        if (value && !canBeEnabled) return;
        if (value && enableOnce) canBeEnabled = false;

        notificObj.SetActive(value);
        if (!value) uiNotificParent?.RemoveNotificChild(this);
        else if (ReqDisabledObjects()) uiNotificParent?.AddNotificChild(this);

        if (movingParent is not null) uINotificLayout?.RefreshNotifyPosition(value || !Object.IsActive, movingParent);
    }

    public void SetActiveCanBeEnabled(bool value)
    {
        if (ReqDisabledObjects()) canBeEnabled = value;
    }

    /// <summary>Whether all of <see cref="reqDisabledObjects"/> are inactive.</summary>
    public bool ReqDisabledObjects() => NoneIsActive(reqDisabledObjects);

    internal static bool NoneIsActive(SceneObject[] objects) => !Array.Exists(objects, static one => one.IsActive);
}
