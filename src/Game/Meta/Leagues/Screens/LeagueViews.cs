namespace Grimhold.Meta;

/// <summary>Shows the emblem of the player's league.</summary>
public sealed class LeagueTabIconView : SceneComponent
{
    [Authored] public Image _rankImage = null!;

    [Inject] private readonly LeagueManager _leagueManager = null!;

    protected override void OnEnabled() => _rankImage.Sprite = _leagueManager.CurrentSkin?.Sprite;
}

/// <summary>Lets a part of a screen arrive with a transition of its own.</summary>
public sealed class LeagueTransitionPlayer : SceneComponent
{
    [Authored] public UITransition transition = null!;

    protected override void OnStarted()
    {
        transition.Abort();
        transition.AnimateOpen(Transform, static () => { });
    }
}

/// <summary>The name of a league, in a label that holds a format string for it.</summary>
public sealed class LeagueNameView : SceneComponent
{
    [Authored] public Label _leagueName = null!;

    public void SetLeagueName(string leagueName) => _leagueName.Format(leagueName);
}

/// <summary>Tells in the prestige menu by how much stars are multiplied.</summary>
public sealed class PrestigeStarsInfoView : SceneComponent
{
    private const float Delay = 0.1f;

    [Authored] public Label _starAmount = null!;

    /// <summary>Holds a format string with one value.</summary>
    [Authored] public Label _starInfo = null!;

    public void SetStarInfo(float multiplier) => Show(multiplier.OnScreen("0.##")).Forget();

    private async Task Show(string multiplier)
    {
        Object.SetActive(true);
        _starAmount.Alpha = _starInfo.Alpha = 0;
        await Wait.RealSeconds(Delay, LifeToken);

        _starAmount.Text = "x" + multiplier;
        _starInfo.Format(multiplier);
        _starAmount.Alpha = _starInfo.Alpha = 1;
    }
}
