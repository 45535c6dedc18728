namespace Grimhold.Foundation;

/// <summary>Triggers the zones that its object enters, if they have one of its tags.</summary>
public sealed class TriggerEnterAgent : SceneComponent
{
    [Authored] public string targetTag = nameof(TriggerEnterZone);

    /// <summary>Further tags that count.</summary>
    [Authored] public List<string> otherTages = [];

    protected override void OnTriggerEnter(Collider other) => ZoneOf(other.Object)?.OnAgentEnter();

    protected override void OnTriggerExit(Collider other) => ZoneOf(other.Object)?.OnAgentExit();

    private TriggerEnterZone? ZoneOf(SceneObject other) =>
        other.Tag == targetTag || otherTages.Contains(other.Tag) ? other.Get<TriggerEnterZone>() : null;
}
