namespace Meta.MissionsRewardUIUpdate.Data;

/// <summary>The reminder of the next side mission.</summary>
public sealed class MissionsRewardUIUpdateData : DataContainer;
