namespace Grimhold.Gameplay;

/// <summary>
/// The triggers of one kind that the hero stands in, in the order in which he entered them. Pass it every stay and exit
/// event: it then also detects a zone in which he has died and revived.
/// </summary>
internal sealed class ZoneContacts(string tag)
{
    private readonly List<Collider> _triggers = new(4);

    public int Count => _triggers.Count;

    public Collider this[int index] => _triggers[index];

    public void Touch(Collider trigger)
    {
        if (trigger.Object.Tag == tag && HeroExposure.CanBeHurt && !_triggers.Contains(trigger)) _triggers.Add(trigger);
    }

    public bool Leave(Collider trigger) => _triggers.Remove(trigger);

    /// <summary>A trigger that is switched off causes no exit, and neither does the hero's death.</summary>
    public void Validate()
    {
        if (HeroExposure.CanBeHurt) _triggers.RemoveAll(static trigger => !trigger.IsActiveAndEnabled);
        else _triggers.Clear();
    }
}
