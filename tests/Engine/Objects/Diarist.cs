namespace Grimhold.Tests;

/// <summary>Writes each of its hooks into a diary, as "name.Hook", and does what the test wants done there.</summary>
internal class Diarist(List<string> diary) : SceneComponent
{
    public string? At { get; init; }

    public Action<Diarist>? Do { get; init; }

    protected override void OnWake() => Note("Wake");

    protected override void OnEnabled() => Note("Enabled");

    protected override void OnStarted() => Note("Started");

    protected override void OnUpdate() => Note("Update");

    protected override void OnDisabled() => Note("Disabled");

    protected override void OnGone() => Note("Gone");

    private void Note(string hook)
    {
        diary.Add($"{Object.Name}.{hook}");
        if (hook == At) Do?.Invoke(this);
    }
}
