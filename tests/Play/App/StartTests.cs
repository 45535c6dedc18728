namespace Grimhold.Tests;

public sealed class StartTests
{
    [Fact]
    public void The_game_goes_from_the_first_scene_through_the_loader_into_the_core_scene()
    {
        using var stage = TestGame.Boot();

        Assert.Equal(SceneType.Core, TestGame.Service<GameSceneManager>().ActiveScene.Value);
        Assert.False(SceneContextHelper.HasContext(SceneContextType.Loading));
    }
}
