namespace Grimhold.Gameplay;

/// <summary>A harmless enemy that carries boss tokens. An arrow at the edge of the screen points to it.</summary>
public sealed class EnemyBossAttackFlyingBox : SceneComponent
{
    private UIIndicator? uIIndicator;

    public void OnStartSpawn() => BossAttackFlyingBoxController.instance.OnBoxSpawned();

    public void OnKilled()
    {
        BossAttackFlyingBoxController.instance.OnBoxKilled();
        SetActiveIndicator(false);
    }

    public void SetActiveIndicator(bool value)
    {
        if (value)
            uIIndicator ??= UIIndicatorsController.instance.CreateNewIndicator(IndicatorType.FlyingBox, Transform);

        uIIndicator?.SetActive(value);
    }

    protected override void OnEnabled() => SetActiveIndicator(true);
}
