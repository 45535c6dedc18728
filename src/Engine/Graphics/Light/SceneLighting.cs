namespace Grimhold.Engine;

/// <summary>Lights the world while it is enabled. Of several, the one enabled last counts.</summary>
public sealed class SceneLighting : SceneComponent
{
    private static readonly Latest<SceneLighting> All = new();

    [Authored] public Lighting Lighting = Lighting.Default;

    public static Lighting Current => All.Current?.Lighting ?? Lighting.Default;

    protected override void OnEnabled() => All.Add(this);

    protected override void OnDisabled() => All.Remove(this);
}
