namespace Grimhold.Content;

/// <summary>Lets a placed object come and go in a puff of dust. While the world loads it does so quietly.</summary>
internal sealed class ObjectPresence : SceneComponent
{
    /// <summary>False for rules and wide areas, which raise no dust.</summary>
    [Authored] public bool IsSeen;

    public void Show() => Object.SetActive(true);

    public void Hide()
    {
        if (Object.IsActive) Puff();
        Object.SetActive(false);
    }

    protected override void OnEnabled() => Puff();

    private void Puff()
    {
        if (!IsSeen || GameController.isOnLoading) return;

        SharedEffects.Play(EffectKeys.BuildUpDust, Transform.Position, scale: 1.2f);
        Sound.Play(SoundKeys.BuildUp, volume: 0.6f, pitch: 1.3f);
    }
}
