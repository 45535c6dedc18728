namespace Grimhold.Progression;

/// <summary>Shows the parts of a widget that belong to one of its states, and hides those of the others.</summary>
public sealed class GenericStatesHandler : SceneComponent
{
    [Authored] public List<SingleStateObjects> StateObjects = [];

    public enum State
    {
        Available = 0,
        Locked = 1,
        Maxed = 2,
    }

    public void Refresh(State state)
    {
        var shown = StateObjects.FindAll(entry => entry.State == state);

        // Parts that several states share stay on without flickering.
        foreach (var part in StateObjects.SelectMany(entry => entry.EnabledObjects))
            part.SetActive(shown.Exists(entry => entry.EnabledObjects.Contains(part)));
        foreach (var behaviour in StateObjects.SelectMany(entry => entry.OtherBehaviours))
            behaviour.Enabled = shown.Exists(entry => entry.OtherBehaviours.Contains(behaviour));

        foreach (var entry in shown)
        {
            foreach (var text in entry.Texts) text.Style = entry.FontMaterial ?? text.Style;
        }
    }
}

/// <summary>The parts of one state.</summary>
public sealed class SingleStateObjects
{
    public GenericStatesHandler.State State;
    public SceneObject[] EnabledObjects = [];

    /// <summary>Components that run only in this state, animations among them.</summary>
    public SceneComponent[] OtherBehaviours = [];

    /// <summary>They take <see cref="FontMaterial"/>, if there is one.</summary>
    public Label[] Texts = [];

    public TextStyle? FontMaterial;
}
