namespace Grimhold.Base;

public interface IBaseLeaderboardScreen : IScreen;

public interface IBaseLeaderboardInfoScreen : IScreen;

public interface IBaseLeaderboardRewardsScreen : IScreen;

/// <summary>The table of the defence league. Opening it starts a sync.</summary>
public sealed class BaseLeaderboardScreen : UIScreen, IBaseLeaderboardScreen
{
    [Authored] public Button _infoButton = null!, _rewardsButton = null!;

    [Inject] private readonly UIManager _uiManager = null!;

    public override ScreenType ScreenType => ScreenType.Popup;

    protected override void OnCreated()
    {
        _infoButton.OnClick.Add(() => _uiManager.TryOpen<IBaseLeaderboardInfoScreen>());
        _rewardsButton.OnClick.Add(() => _uiManager.TryOpen<IBaseLeaderboardRewardsScreen>());
    }

    protected override void OnOpening() => TimeManager.Pause(this);

    protected override void OnClosing() => TimeManager.Unpause(this);
}

/// <summary>Explains how the league works.</summary>
public sealed class BaseLeaderboardInfoScreen : UIScreen, IBaseLeaderboardInfoScreen
{
    public override ScreenType ScreenType => ScreenType.Popup;
}

/// <summary>Shows the rewards for each place in the league.</summary>
public sealed class BaseLeaderboardRewardsScreen : UIScreen, IBaseLeaderboardRewardsScreen
{
    /// <summary>One for each of the steps.</summary>
    [Authored] public Label[] Factors = [];

    public static IEnumerable<MultiplierConfig> Steps =>
        BaseDefence.Tables.MultiplierConfigs.Where(step => step.MultiplierValue > 1);

    public override ScreenType ScreenType => ScreenType.Popup;

    // The screen outlives a change of language.
    protected override void OnOpening()
    {
        foreach (var (label, step) in Factors.Zip(Steps)) label.Text = $"x{step.MultiplierValue.OnScreen()}";
    }
}

/// <summary>Opens the table. It hides itself while the base is locked.</summary>
public sealed class BaseLeaderboardButton : SceneComponent
{
    [Authored] public ClickableButton _button = null!;

    [Inject] private readonly UIManager _uiManager = null!;

    protected override void OnStarted()
    {
        if (BaseDefence.Config.IsActive) _button.OnClick.Add(() => _uiManager.TryOpen<IBaseLeaderboardScreen>());
        else _button.Object.SetActive(false);
    }
}
