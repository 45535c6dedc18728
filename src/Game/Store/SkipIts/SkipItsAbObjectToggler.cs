namespace Grimhold.Store;

/// <summary>Hides its object unless skip-its are in use, or unless they are not.</summary>
[HookOrder(-1)]
public sealed class SkipItsAbObjectToggler : SceneComponent
{
    /// <summary>Whether the object belongs to the game with skip-its.</summary>
    [Authored] public bool shouldEnable;

    /// <summary>It also needs the base defence to be active.</summary>
    [Authored] public bool isBaseElement;

    protected override void OnEnabled() => ConfigManager.SubscribeOnInitFinished(Apply);

    private void Apply()
    {
        var configs = ConfigManager.Instance;
        var lacksBase = isBaseElement && !configs.Get<BaseDefenceConfig>().IsActive;
        if (configs.Get<SkipItsConfiguration>().IsActive != shouldEnable || lacksBase) Object.SetActive(false);
    }
}
