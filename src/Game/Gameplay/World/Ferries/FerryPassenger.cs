namespace Grimhold.Gameplay;

/// <summary>
/// Teleports a helper on board beside the hero and ashore after him, since it finds no path onto a deck.
/// </summary>
public sealed class FerryPassenger : SceneComponent
{
    /// <summary>The share of a deck's half width at which the helper stands.</summary>
    private const float Spread = 0.65f;

    private FerryChecker _own = null!;
    private FerryChecker _hero = null!;

    protected override void OnStarted() =>
        (_own, _hero) = (Require<FerryChecker>(), PlayerController.instance.Require<FerryChecker>());

    protected override void OnUpdate()
    {
        if (_hero.Deck == _own.Deck) return;

        if (_hero.Deck is BoxCollider deck)
        {
            var way = Rng.Shared.OnCircle() * Spread / 2;
            Transform.Position = deck.Transform.ToWorld(new Vector3(way.X * deck.Size.X, 0, way.Y * deck.Size.Z));
            _own.Check();
        }
        else
        {
            // A helper that has walked onto a deck by itself also finds its own path off.
            var agent = Require<NavAgent>();
            if (agent.IsOnSurface || !agent.Warp(_hero.Transform.Position)) return;

            _own.Leave();
        }

        SharedEffects.Play(EffectKeys.SpawnDust, Transform.Position, scale: 0.6f);
    }
}
