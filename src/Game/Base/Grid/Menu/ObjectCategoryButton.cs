/*
 * Reports taps on a category's tab to the callback given in Initialize. A tap does not change the
 * tab's own look; the menu screen does that through SetSelectionState.
 */
namespace Grimhold.Base;

/// <summary>The tab of one category in the object menu.</summary>
public sealed class ObjectCategoryButton : SceneComponent
{
    [Authored] public Label categoryNameTmp = null!;
    [Authored] public Button button = null!;
    [Authored] public Image image = null!;
    [Authored] public Sprite activeSprite = null!;
    [Authored] public Sprite inactiveSprite = null!;

    private Action<ObjectCategoryButton>? _onClicked;

    public string CategoryName { get; private set; } = "";

    /// <summary>
    /// The sprite itself holds the state, so the two sprites must differ for this to tell them
    /// apart.
    /// </summary>
    public bool IsSelected => image.Sprite == activeSprite;

    public void Initialize(string categoryName, Action<ObjectCategoryButton> onClicked) =>
        (CategoryName, categoryNameTmp.Text, _onClicked) = (categoryName, categoryName, onClicked);

    public void SetSelectionState(bool isSelected) => image.Sprite = isSelected ? activeSprite : inactiveSprite;

    /// <summary>Does what a tap does.</summary>
    public void TutorialClick() => _onClicked?.Invoke(this);

    protected override void OnWake() => button.OnClick.Add(TutorialClick);
}
