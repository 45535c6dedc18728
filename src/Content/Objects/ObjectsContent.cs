namespace Grimhold.Content;

/// <summary>Chests, exchangers, ferries, quests and the other things that a world holds.</summary>
public sealed class ObjectsContent : IFeatureContent
{
    public ObjectKind[] ObjectKinds => [ObjectKind.Of<AreaDescription>("area")];
}
