namespace Meta.SkipIts.Data;

/// <summary>Whether skip-its have been introduced.</summary>
public sealed class SkipItsIntroductionDataContainer : DataContainer;
