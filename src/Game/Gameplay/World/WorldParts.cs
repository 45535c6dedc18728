namespace Grimhold.Gameplay;

/// <summary>Look-ups for any component of a world, active or not.</summary>
public static class WorldParts
{
    extension(SceneComponent part)
    {
        /// <summary>The prefix of everything that is saved about the world in which it stands.</summary>
        public string WorldName => part.FindAbove<World>(includeInactive: true)!.worldName;
    }
}
