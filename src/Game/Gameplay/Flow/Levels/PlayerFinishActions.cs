namespace Grimhold.Gameplay;

/// <summary>
/// The hero's way out of a finished world: prestige if it is due, the level count, his exit, the restart.
/// </summary>
public sealed class PlayerFinishActions : SceneService<PlayerFinishActions>
{
    private const string FloatingState = "Falling";
    private const int FloatingLayer = 9;
    private const float FloatingFade = 0.5f;
    private const float FallDepth = 3;
    private const float FallSpeed = 2;
    private const float RiseHeight = 10;
    private const float RiseSpeed = 5;
    private const int RogueliteResultsPriority = 3000;

    private bool _isRogueliteUiClosed;

    /// <summary>True from the moment the hero reaches the exit.</summary>
    public bool isOnFinish { get; private set; }

    private static Container Services => Scenes.Active.Container;

    /// <param name="id">The number of a <see cref="FinishKind"/>; any other leaves without a movement.</param>
    public void DoFinishAction(int id)
    {
        isOnFinish = true;
        // A death on the way out would end this sequence half done.
        PlayerHealth.instance.Protect(this);
        PrestigeController.instance.ProcessPrestige(() => Run(FinishActions((FinishKind)id)));
    }

    /// <summary>The last step: the scene is built again, for the next world or for the base.</summary>
    public void Restart()
    {
        PlayerSaveLoadPosition.instance.ResetSave();
        if (RemoteConfigLoader.BaseSystemConfig.IsEnable) GameModeController.GoToBaseMode();
        GameController.instance.Restart();
    }

    /// <summary>Shows how the run went, and ends when the player has closed that screen.</summary>
    public async Task ShowRogueliteResults(CancellationToken token)
    {
        using var linked = CancellationTokenSource.CreateLinkedTokenSource(token, LifeToken);
        try
        {
            await ScreenOwner.Turn(linked.Token);

            var screens = Services.Resolve<UIManager>();
            var properties = new RogueliteWinPanelProperties(Services.Resolve<RogueliteStateHandler>().LastWin!);
            await screens.OpenAndWaitTillClosed<IRogueliteWinPanel>(linked.Token, properties);
            if (linked.IsCancellationRequested) screens.TryClose<IRogueliteWinPanel>();
        }
        finally
        {
            _isRogueliteUiClosed = true;
        }
    }

    private IEnumerator<Wait> FinishActions(FinishKind kind)
    {
        LevelController.instance.FinishLvl();

        // Now, so that the next world is never saved with this one's key items, and again below for any in the air.
        PlayerLootCollector.instance.RemoveAllQuestLoot();
        PlayerSaveLoadPosition.instance.StopSave();
        FollowCamera.instance.SetActiveFollower(false);
        PlayerController.instance.isControllEnabled = false;
        PlayerController.instance.EndInput();

        switch (kind)
        {
            case FinishKind.Fall: yield return Wait.For(Float(-FallDepth, FallSpeed)); break;
            case FinishKind.ShortWait: yield return Wait.Seconds(0.5); break;
            case FinishKind.Rise: yield return Wait.For(Float(RiseHeight, RiseSpeed)); break;
            case FinishKind.LongWait: yield return Wait.Seconds(2); break;
        }

        if (HeroStats.Run is not null && Services.TryResolve(out ActionQueue? queue))
        {
            _isRogueliteUiClosed = false;
            queue.AddAction(new ActionPair(ShowRogueliteResults, RogueliteResultsPriority));
            yield return Wait.Until(() => _isRogueliteUiClosed);
        }

        PlayerLootCollector.instance.RemoveAllQuestLoot();
        Restart();
    }

    private IEnumerator<Wait> Float(float height, float speed)
    {
        FindBelow<Animator>()?.Play(FloatingState, FloatingLayer, FloatingFade);
        Get<Body>()?.IsMovedByHand = true;
        // The marks that belong on the floor would float along.
        foreach (var mark in FindAllBelow<GroundDecal>()) mark.Enabled = false;

        var start = Transform.Position;
        var end = start + Vector3.UnitY * height;
        for (var share = 0f; share < 1;)
        {
            share = MathF.Min(share + Time.Delta * speed / MathF.Abs(height), 1);
            Transform.Position = Vector3.Lerp(start, end, share);
            yield return Wait.NextFrame();
        }
    }
}
