namespace Grimhold.Base;

public interface IProfileButtonIntro : IScreen
{
    ProfileButtonHandler ProfileButtonHandler { get; }
}

/// <summary>Flies the profile button to its place, and waits for a press on it.</summary>
public sealed class ProfileButtonIntro : UIScreen, IProfileButtonIntro
{
    [field: Authored] public ProfileButtonHandler ProfileButtonHandler { get; set; } = null!;
}

/// <summary>Reports a press on the introduced profile button.</summary>
public sealed class ProfileButtonHandler : SceneComponent
{
    [Authored] public Button _button = null!;

    public event Action? OnClicked;

    protected override void OnWake() => _button.OnClick.Add(() => OnClicked?.Invoke());
}

public interface IBaseButtonIntro : IScreen;

/// <summary>Flies the base button to its place. A press on it leads to the base.</summary>
public sealed class BaseButtonIntro : UIScreen, IBaseButtonIntro;

/// <summary>Takes the player to his base for the first time.</summary>
public sealed class GoToBaseButton : SceneComponent
{
    public void OnButtonClicked()
    {
        if (GameController.isOnLoading) return;

        GameModeController.GoToBaseMode();
        GameController.instance.Restart();
    }
}
