using Gameplay.GridSystemAdapter.Save.Data.Base;

namespace Grimhold.Base;

/// <summary>The target of the raid: the only state that survives the restart between request and run.</summary>
public sealed class BaseInvasionHandler : IDisposable
{
    private readonly DataManager _dataManager;

    public BaseInvasionHandler(DataManager dataManager) => (_dataManager, instance) = (dataManager, this);

    /// <summary>Null only while there is no project container.</summary>
    public static BaseInvasionHandler instance { get; private set; } = null!;

    /// <summary>
    /// The saved list's own entry, not a copy, so that its row shows the result afterwards. Null outside a raid.
    /// </summary>
    public UserBaseRankedData? Current { get; private set; }

    /// <summary>True from the request until the run is finished.</summary>
    public bool IsAttacking { get; private set; }

    public BaseAttackScoring Scoring { get; set; } = new(0, [1, 2, 3]);

    public void CreateScoring(int targetScore) => Scoring = BaseAttackScoring.CreateAttackScoreConfig(targetScore);

    public void SetCurrent(UserBaseRankedData? baseData, int attackPrice = 0)
    {
        (Current, IsAttacking) = (baseData, baseData is not null);
        if (baseData is not null) Record(baseData, stolen: -attackPrice);
    }

    /// <summary>Settles the outcome. Below the first milestone the bet counts against what was collected.</summary>
    public void Finish(int brainPowerCollected, int rating, int scoreConfigPrice)
    {
        IsAttacking = false;
        Current!.UserBase.BaseDefenseRating = rating;
        Record(Current, stolen: brainPowerCollected - (rating < 1 ? scoreConfigPrice : 0));
    }

    public int GetInvasionWorldIndex() => Current?.UserBase.LayoutIndex ?? 0;

    public void Dispose()
    {
        if (instance == this) instance = null!;
    }

    private void Record(UserBaseRankedData target, int stolen)
    {
        (target.IsInvaded, target.Stolen) = (true, stolen);
        _dataManager.Get<BaseAttackDefenceCacheData>().SetDirty();
    }
}
