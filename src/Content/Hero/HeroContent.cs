/*
 * Puts the hero, his camera and his overlay into the core scene. AddToCoreScene builds him from
 * the registered HeroTable, so RegisterAssets has to come first. Connect finds him again through
 * his PlayerController, and so depends on AddToCoreScene.
 */
namespace Grimhold.Content;

/// <summary>The hero in the core scene, with the camera that follows him and his part of the screen.</summary>
public sealed class HeroContent : IFeatureContent
{
    public void RegisterAssets() => Assets.Register(HeroTable.Read);

    public void AddToCoreScene(Scene scene)
    {
        scene.Add("Enemy targets").Add(new EnemyTargetsController());
        var hero = scene.Add(new HeroTemplate(Assets.Get<HeroTable>()).Build());
        var marker = hero.AddChild("Marker", Vector3.Up * 3.6f).Add(
            new Billboard { Sprite = HeroMarks.Here, Size = new(0.85f), Color = Color.White.Faded(0), OnTop = true });
        hero.Add(new ThroughTheCrowd { Body = hero.FindBelow<BodyRenderer>()!, Marker = marker });

        scene.Add("Camera").Add(new Camera());
        var follower = scene.Add("Follow camera");
        var view = follower.Add(new ViewPoint { Follow = hero.Transform });
        // Framing and following share one ViewPoint, and the framing learns about rooms from the
        // hero's own RoomChecker.
        follower.Add(new RoomFraming { View = view, Hero = hero.Require<RoomChecker>() });
        follower.Add(new FollowCamera());
        HeroOverlay.AddTouchArea(scene);
    }

    public void Connect(Scene scene) => HeroOverlay.Add(scene, scene.Find<PlayerController>()!.Object);
}
