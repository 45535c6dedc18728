/*
 * Builds two gravestone templates that differ only in the stone carved into a shared mesh.
 * BuildAll hands Build a name and a carving method; Build adds the earth, lets the method carve
 * the rest, and then hangs the orb, the burst and the reward label around it. The view component
 * is added last, since it is given the parts made before it.
 */
using Gameplay.BaseAttackDefenceFeature.OpponentGravestones;

namespace Grimhold.Content;

/// <summary>The stones of failed raiders. An orb hovers over each, to show that there is something to take.</summary>
internal static class GravestoneTemplate
{
    private static readonly Color Stone = 0x9AA3C4, Earth = 0x7A5A48;

    public static List<SceneObject> BuildAll() => [Build("Headstone", Headstone), Build("Cross", Cross)];

    private static SceneObject Build(string name, Action<MeshBuilder> carve)
    {
        var root = SceneObject.Template(name);
        root.Layer = Layers.Grid;
        // The box reaches from the ground to 1.8 (0.9 up, 1.8 high), and as a trigger it blocks no
        // movement.
        root.Add(
            new BoxCollider { Center = Vector3.Up * 0.9f, Size = new Vector3(1.1f, 1.8f, 1.1f), IsTrigger = true });

        var stone = root.AddModel("Stone", MeshBuilder.Build(mesh =>
        {
            mesh.Solid(Earth, foot: 0.7f).At(0, 0.06f, 0.1f).Box(0.8f, 0.16f, 0.8f, 0.07f);
            carve(mesh);
        }));
        stone.AddModel("Orb", LootMeshes.For(LootType.BrainOrb), Vector3.Up * 1.35f)
            .Add(new SinMovement { amplitude = new Vector3(0, 0.1f, 0), speed = 3 });

        // The burst starts inactive and is handed to the view as its feedback effect.
        var burst = root.AddChild("Burst", Vector3.Up, active: false);
        burst.AddEffect("Sparks", Effects.UpgradeBurst).Running();

        return root.Add(new OpponentGravestoneView
        {
            _graveStoneMesh = stone.Transform,
            _feedbackVFX = burst,
            _rewardTxt = root.AddWorldCanvas("Reward", Vector3.Up * 1.8f).AddLabel("Amount", "", TextStyles.Title),
        }).Object;
    }

    private static void Headstone(MeshBuilder mesh)
    {
        mesh.Solid(Stone, foot: 0.6f).At(0, 0.5f, -0.2f).Box(0.7f, 0.96f, 0.24f, 0.11f);
        // The stone's front face lies at -0.2 + 0.12 = -0.08. This bar reaches from -0.06 to
        // -0.09, so it is sunk in the stone and stands out by only 0.01.
        mesh.Ornament(Palette.Navy).At(0, 0.62f, -0.075f).Box(0.09f, 0.4f, 0.03f, 0.01f);
        mesh.Ornament(Palette.Navy).At(0, 0.68f, -0.075f).Box(0.3f, 0.09f, 0.03f, 0.01f);
    }

    private static void Cross(MeshBuilder mesh)
    {
        mesh.Solid(Stone, foot: 0.6f).At(0, 0.54f, -0.2f).Box(0.22f, 1.04f, 0.2f, 0.04f);
        // The crossbar is 0.18 deep against the upright's 0.2, so their faces don't coincide where
        // they meet.
        mesh.Solid(Stone).At(0, 0.72f, -0.2f).Box(0.7f, 0.2f, 0.18f, 0.04f);
    }
}
