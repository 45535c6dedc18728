namespace Grimhold.Gameplay;

/// <summary>Takes an enemy off the layer that radar and bullets search while it arrives and after its death.</summary>
public sealed class EnemyLayer : SceneComponent
{
    [Authored] public SceneObject[] layeredObjects = [];

    private int[]? layers;

    public void SetSpawnLayer() => SetLayers(EnemiesSpawnController.instance.maskLayer);

    public void SetLayers(int layerKey)
    {
        layers ??= Array.ConvertAll(layeredObjects, static part => part.Layer);
        if (!EnemiesSpawnController.instance.maskOnSpawn) return;

        foreach (var part in layeredObjects) part.Layer = layerKey;
    }

    public void SetEnemyLayer()
    {
        for (var i = 0; i < layers?.Length; i++) layeredObjects[i].Layer = layers[i];
    }
}
