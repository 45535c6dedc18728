namespace Grimhold.Content;

/// <summary>Tasks, achievements and login rewards.</summary>
public sealed class TasksContent : IFeatureContent;
