namespace Grimhold.Content;

/// <summary>The battle pass.</summary>
public sealed class BattlePassContent : IFeatureContent;
