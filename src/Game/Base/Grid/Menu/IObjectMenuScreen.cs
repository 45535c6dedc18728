namespace Grimhold.Base;

/// <summary>What a card of the menu shows. Name and category are in the player's language.</summary>
public sealed record ObjectPreviewBundle(
    string ObjectId, string ObjectName, string ObjectCategory, Sprite? ObjectPreview);

/// <summary>The cards of the menu. Its container must be that of the base.</summary>
public sealed class ObjectMenuScreenProperties(IReadOnlyList<ObjectPreviewBundle> objectData) : ScreenPropertiesBase
{
    public IReadOnlyList<ObjectPreviewBundle> ObjectData => objectData;
}

public interface IObjectMenuScreen : IScreen
{
    /// <summary>Raised with the id of the chosen object, or with null when none is.</summary>
    event Action<string?>? OnSelectionChanged;

    /// <summary>The strip: one child for each category, with its cards below it.</summary>
    Rect ObjectLayout { get; }

    Rect CategoryLayout { get; }

    void SetSelection(string? id);

    void AddSelection(ObjectPreviewBundle bundle);

    void ResetSelection();
}
