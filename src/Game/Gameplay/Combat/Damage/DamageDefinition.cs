namespace Grimhold.Gameplay;

/// <summary>What hurt the hero: the name of an enemy type or of a hazard, and whether it struck from afar.</summary>
public sealed record DamageDefinition(string DamageReason, bool IsRanged);
