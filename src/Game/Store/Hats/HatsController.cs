using Gameplay.Core.Hats.Data;

namespace Grimhold.Store;

/// <summary>
/// Knows which hats are owned and which one is worn. With the upgrade system the level of the hat group decides what is
/// owned; without it each hat is sold by itself and adds health.
/// </summary>
public sealed partial class HatsController : SceneService<HatsController>
{
    private const int None = -1;

    [Authored] public SkinData[] skinDatas = [];

    [Inject(Optional = true)] private readonly PiggyRaceManager? _piggyRaceManager = null;

    static HatsController() => Statics.OnReset(() => OnHatBuy = null);

    /// <summary>Raised when one hat was bought for coins, with its place in the list, counted from 1.</summary>
    public static event Action<int>? OnHatBuy;

    public event Action? OnTotalHpBonusChanged;

    /// <summary>Raised when what is owned, worn or affordable may have changed. Screens refresh on it.</summary>
    public event Action? OnHatsChanged;

    public static CoreHatProgressData HatProgressData => DataManager.Instance.Get<CoreHatProgressData>();

    /// <summary>Health that the owned hats add.</summary>
    public int totalHPBonus { get; internal set; }

    /// <summary>The hat that is worn.</summary>
    public SkinData? currSkinData { get; private set; }

    [System.Diagnostics.CodeAnalysis.MemberNotNullWhen(true, nameof(currSkinData))]
    public bool hasSkin => currSkinData is not null;

    private static NewUpgradeGroupConfig Group => NewUpgradeController.Instance.HatsUpgrades;

    /// <summary>Reads the saved state once the world is built.</summary>
    public void Init()
    {
        HatMigrationHelper.Migrate(skinDatas.Select(hat => hat.skinID), HatProgressData);
        LoadOpenSkins();
        UpdateHPBonus(isInit: true);
        UpdateAllCanBuyDatas();

        var worn = Math.Min(HatProgressData.EquippedHat, skinDatas.Length - 1);
        if (worn >= 0) EquipSkin(skinDatas[worn].skinID, updateButtons: false);
        if (!HeroStats.UsesUpgrades) BeginSelling();
    }

    public SkinData? GetDataByID(int id) => Array.Find(skinDatas, hat => hat.skinID == id);

    /// <summary>An id without a hat is ignored.</summary>
    public void EquipSkin(int skinID, bool updateButtons)
    {
        if (GetDataByID(skinID) is not { } hat) return;

        currSkinData = hat;
        HatProgressData.EquippedHat = skinID;
        HatProgressData.SetUnlocked(skinID);
        PlayerHatsController.instance?.OnHatEquip(skinID);
        if (updateButtons) Log.GuardEach(OnHatsChanged);
    }

    public void EnableRewardHat(int rewardHatId) => UnlockHat(rewardHatId);

    /// <summary>Gives a hat and puts it on. An id without a hat is ignored.</summary>
    public void UnlockHat(int hatId)
    {
        if (GetDataByID(hatId) is not { } hat) return;

        // The group's level is what owns an ordinary hat, so it has to follow or the hat is gone at the next load.
        if (HeroStats.UsesUpgrades && !hat.isPremium)
        {
            NewUpgradeController.Instance.ForceUpgradeGroupLevel(Group, hatId + 1);
            LoadOpenSkins();
        }

        hat.SetOpen(true);
        EquipSkin(hatId, updateButtons: false);
        GameEventController.instance.SendEvent(GameEvent.Hat_Buy, 1);
        RefreshOffers();
        UpdateHPBonus(isInit: false);
        DataManager.Instance.SaveNextFrame();
    }

    /// <summary>Takes the ordinary hats out of the save for a new round. The scene's restart does the rest.</summary>
    public void ResetAll()
    {
        foreach (var id in HatProgressData.UnlockedHats)
        {
            if (GetDataByID(id) is not { isPremium: false }) continue;

            if (HatProgressData.EquippedHat == id) HatProgressData.EquippedHat = None;
            HatProgressData.SetLocked(id);
        }
    }

    /// <summary>Works out from the save and the group's level which hats are owned.</summary>
    public void LoadOpenSkins()
    {
        Array.Sort(skinDatas, (a, b) => a.skinID.CompareTo(b.skinID));
        foreach (var (place, hat) in skinDatas.Index())
        {
            var isSaved = HatProgressData.IsHatUnlocked(hat.skinID);
            if (HeroStats.UsesUpgrades)
            {
                hat.SetOpen(place < Group.MainLevel || (hat.isPremium && isSaved));
                continue;
            }

            hat.SetOpen(isSaved || (!hat.isPremium && place <= Group.MainLevel));
            if (hat.isOpen) HatProgressData.SetUnlocked(hat.skinID);
        }
    }

    protected override void OnWake()
    {
        base.OnWake();
        NewUpgradeController.OnUpgradeChanged += OnUpgradeChanged;
        _piggyRaceManager?.OnHatRewardIdUpdate += LoadOpenSkins;
    }

    protected override void OnGone()
    {
        NewUpgradeController.OnUpgradeChanged -= OnUpgradeChanged;
        LootContainer.onLootChanged -= OnLootChanged;
        _piggyRaceManager?.OnHatRewardIdUpdate -= LoadOpenSkins;
        base.OnGone();
    }

    private void OnUpgradeChanged(NewUpgradeEnum stat)
    {
        if (stat != NewUpgradeEnum.Building_Hats) return;

        LoadOpenSkins();
        EquipSkin(Group.MainLevel - 1, updateButtons: true);
    }

    private void UpdateHPBonus(bool isInit)
    {
        totalHPBonus = skinDatas.Where(hat => hat.isOpen).Sum(hat => hat.GetPlusHpValue());
        PlayerHealth.instance?.UpdateTotalHP(isUpgrade: !isInit, resetToFull: false);
        Log.GuardEach(OnTotalHpBonusChanged);
    }
}
