namespace Grimhold.Gameplay;

/// <summary>Shows a large heart for each life that is lost or gained.</summary>
public sealed class FeedbackAnimations : SceneComponent
{
    /// <summary>Both are hidden; each change shows a copy.</summary>
    [Authored] public MinusAnimation minusObject = null!;

    [Authored] public PlusAnimation plusObject = null!;
    [Authored] public Rect parentObject = null!;
    [Authored] public Vector2 instancePosition = new(0, 400);

    /// <summary>In real seconds.</summary>
    [Authored] public float destroyDelay = 6;

    [Inject] private readonly LimitedLivesSystemController _limitedLivesSystemController = null!;

    /// <summary>The lives before the next change.</summary>
    private uint _currentLives;

    public static GameMode CurrentMode => GameModeController.currentGameMode;

    private uint TotalLives => _limitedLivesSystemController.GetTotalLives(CurrentMode);

    public void PlayMinusLives() => Show(minusObject);

    /// <summary>A refill from none shows all its lives.</summary>
    public void PlayPlusLives()
    {
        var isRefill = _currentLives == 0 && TotalLives == _limitedLivesSystemController.LifeCap;
        Show(plusObject)._livesCount.Text = isRefill ? $"+{TotalLives}" : "+1";
    }

    protected override void OnEnabled() => _currentLives = TotalLives;

    private T Show<T>(T template) where T : Element
    {
        _currentLives = TotalLives;
        var heart = template.Copy(parentObject.Object, active: true);
        heart.Rect.Position = instancePosition;
        Tween.Delay(destroyDelay, heart.Object.Destroy).InRealTime().EndWith(heart.Object);
        return heart;
    }
}
