namespace Grimhold.Meta;

/// <summary>Stand-in for the screen of tasks and achievements: no screen serves it.</summary>
public interface IMissionAchievementMenu : IScreen;
