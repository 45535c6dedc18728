namespace Grimhold.Store;

/// <summary>A page of the shop.</summary>
public sealed class ShopMenu : SceneComponent
{
    [Authored] public ScrollView scrollRect = null!;

    /// <summary>Adds what the page shows. Null once that is done.</summary>
    public Action? Contents { get; set; }

    public bool IsBuilt => Contents is null;

    public void Build()
    {
        if (Contents is not { } fill) return;

        Contents = null;
        fill();
        Object.Scene!.Container.Inject(Object);
    }

    public void SetActive(bool value) => Object.SetActive(value);

    public void ResetScrollRect() => scrollRect.Position = new Vector2(0, 1);
}

/// <summary>The tab of a page.</summary>
public sealed class ShopMenuSwitchButton : SceneComponent
{
    /// <summary>Its look while the page is shown, and while it is not.</summary>
    [Authored] public SceneObject aBGObject = null!, dBGObject = null!;

    [Authored] public SceneObject notificObject = null!;

    public void SetActiveButton(bool value)
    {
        aBGObject.SetActive(value);
        dBGObject.SetActive(!value);
    }

    public void SetActiveNotific(bool value) => notificObject.SetActive(value);
}
