namespace Grimhold.Content;

/// <summary>The hero in the core scene, with the camera that follows him and his part of the screen.</summary>
public sealed class HeroContent : IFeatureContent
{
    /// <summary>He stands a little below the middle of the picture, since the worlds lead upwards.</summary>
    private static readonly Vector3 LookAhead = new(0, 0, 2);

    public void RegisterAssets() => Assets.Register(HeroTable.Read);

    public void AddToCoreScene(Scene scene)
    {
        scene.Add("Enemy targets").Add(new EnemyTargetsController());
        var hero = scene.Add(new HeroTemplate(Assets.Get<HeroTable>()).Build());

        scene.Add("Camera").Add(new Camera());
        var follower = scene.Add("Follow camera");
        follower.Add(new ViewPoint { Follow = hero.Transform, AimOffset = LookAhead });
        follower.Add(new FollowCamera());
    }

    public void Connect(Scene scene) => HeroOverlay.Add(scene, scene.Find<PlayerController>()!.Object);
}
