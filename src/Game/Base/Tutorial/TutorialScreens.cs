namespace Grimhold.Base;

/// <summary>Stand-in for the panel that points at the profile button: no screen serves it yet.</summary>
public interface IProfileButtonIntro : IScreen
{
    ProfileButtonHandler ProfileButtonHandler { get; }
}

/// <summary>Stand-in for the profile button on that panel.</summary>
public sealed class ProfileButtonHandler : SceneComponent
{
    public event Action? OnClicked;

    public void Click() => OnClicked?.Invoke();
}

/// <summary>Stand-in for the panel that explains brain power: no screen serves it yet.</summary>
public interface IT1BrainPowerPanel : IScreen
{
    Button ContinueButton { get; }
}

/// <summary>Stand-in for the panel that points at the base button: no screen serves it yet.</summary>
public interface IBaseButtonIntro : IScreen;

/// <summary>Stand-in for the hints of the tutorial's raid: no screen serves it yet.</summary>
public interface IT2InGameTextsPanel : IScreen
{
    SceneObject HintText { get; }

    SceneObject DieText { get; }
}
