namespace Grimhold.Content;

/// <summary>Something that can be built on the grid.</summary>
/// <param name="Id">As in the base's tables.</param>
/// <param name="Dress">
/// Adds its models, standing on y = 0. It takes every tile that they touch, 1 m across and 1.075 m apart, with its
/// origin in the middle of the first; parts on <see cref="Layers.Overhang"/> may reach further.
/// </param>
/// <param name="Arm">Adds what only a raider meets: colliders, health and weapons.</param>
public sealed record BaseUnit(string Id, Action<SceneObject> Dress, Action<SceneObject> Arm)
{
    public GridObjectAssetData Build()
    {
        var armed = SceneObject.Template(Id);
        Dress(armed);
        var preview = armed.CopyAsTemplate();
        Arm(armed);

        var handler = preview.Add(new PreviewObjectVfxHandler());
        preview.Add(new GridPlacementAnimsHandler { _unit = preview.FindChild("Figure")?.Transform });
        handler.onUnPlaced.Wire(handler, _ => Sound.Play(SoundKeys.Pickup));
        handler.onPlaced.Wire(handler, placed =>
        {
            Sound.Play(SoundKeys.BuildUp);
            SharedEffects.Play(EffectKeys.SpawnDust, placed.Transform.Position);
        });
        return new GridObjectAssetData(Id, armed, preview, Icons.OfUnit(Id), HasThumbnail: true);
    }
}
