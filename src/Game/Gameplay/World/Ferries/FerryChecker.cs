namespace Grimhold.Gameplay;

/// <summary>
/// Checks the floor below an actor a few times a second, and makes him a child of the deck that he stands on.
/// </summary>
public sealed class FerryChecker : SceneComponent
{
    private const float RayHeight = 5;
    private const float RayLength = 10;

    [Authored] public CheckerType checkerType;
    [Authored] public uint ferryLayerMask = Layers.Mask(Layers.Deck);
    [Authored] public bool updateParent = true;

    private SceneObject? defaultParent;
    private Enemie? enemie;
    private float _untilCheck;

    public enum CheckerType
    {
        Player,
        Enemy,
        Helper,
    }

    public bool isOnFerry => Deck is not null;

    public FerryMover? ferryMover { get; private set; }

    public AutoFerryPlatform? autoFerryPlatform { get; private set; }

    /// <summary>The collider that the actor stands on.</summary>
    public Collider? Deck { get; private set; }

    private bool IsPlayer => checkerType == CheckerType.Player;

    private static bool HasWorldDecks => WorldsController.instance?.currentWorld is { hasDecks: true };

    /// <summary>Checks at once, and returns whether the actor is on board.</summary>
    public bool Check()
    {
        if (!HasWorldDecks) return false;

        var from = Transform.Position + Vector3.Up * RayHeight;
        if (!Physics.Ray(from, -Vector3.Up, RayLength, out var hit, ferryLayerMask)) Leave();
        else if (hit.Collider != Deck) Board(hit.Collider);
        return isOnFerry;
    }

    /// <summary>Detaches the actor from the deck without moving him.</summary>
    public void Leave()
    {
        if (!isOnFerry) return;

        if (IsPlayer) ferryMover?.OnPlayerExit();
        if (IsPlayer) autoFerryPlatform?.OnPlayerExit();
        (Deck, ferryMover, autoFerryPlatform) = (null, null, null);
        if (updateParent) Object.SetParent(defaultParent);
    }

    protected override void OnWake() => (defaultParent, enemie) = (Object.Parent, Get<Enemie>());

    // An enemy that was pooled on a deck must not still be its child when it is reused.
    protected override void OnEnabled() => Leave();

    protected override void OnUpdate()
    {
        if (!HasWorldDecks || (_untilCheck -= Time.Delta) > 0) return;

        _untilCheck = Rng.Shared.Float(0.1f, 0.2f);
        if (enemie is not { IsSpawning: true }) Check();
    }

    // Navigation keeps enemies and helpers on the floor under a lift, so they are put back on its deck in each frame.
    protected override void OnLateUpdate()
    {
        if (IsPlayer || autoFerryPlatform is not { isVertical: true } lift) return;
        if (enemie is { IsSpawning: true } or { isDead: true }) return;

        Transform.Position = Transform.Position with { Y = lift.platformTransform.Position.Y };
    }

    private void Board(Collider deck)
    {
        Leave();
        (Deck, ferryMover, autoFerryPlatform) =
            (deck, deck.FindAbove<FerryMover>(), deck.FindAbove<AutoFerryPlatform>());
        if (updateParent) Object.SetParent(deck.Object.Parent);
        if (IsPlayer) ferryMover?.OnPlayerEnter();
        if (IsPlayer) autoFerryPlatform?.OnPlayerEnter();
    }
}
