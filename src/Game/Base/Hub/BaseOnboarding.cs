using static Grimhold.Store.ShopResourcesWorldData;

namespace Grimhold.Base;

/// <summary>Points at the next thing in the hub that the player can pay for, and otherwise at the exit.</summary>
public sealed class BaseOnboarding : SceneComponent
{
    private const string IndicatorId = nameof(BaseOnboarding);

    /// <summary>The shop's three packs of a farm's currency hold at least so many hours of its income.</summary>
    public static readonly int[] HoursInPacks = [1, 10, 30];

    [Authored] public TeleportBuilding Teleporter = null!;

    /// <summary>The steps of the variant with an inventory, and of the one without.</summary>
    [Authored] public List<Step> StepsInventory = [], StepsControl = [];

    [Authored] public HelpArrow HelpArrow = null!;
    [Authored] public Transform HelpArrowParent = null!;

    /// <summary>Shown while the target is a zone.</summary>
    [Authored] public List<SceneObject> ArrowVisuals = [];

    [Authored] public Sprite? OnBoardingSprite;
    [Authored] public ShopResourcesWorldData ShopResourcesWorldData = null!;

    private int _currentStep;
    private Transform? _target;

    private List<Step> Steps => RemoteConfigLoader.BaseSystemConfig.UseInventory ? StepsInventory : StepsControl;

    private static bool IsTutorialLeading => !BaseTutorialSave.IsTutorialComplete() && BaseDefence.Config.IsActive;

    protected override void OnStarted()
    {
        ArrowVisuals.ForEach(visual => visual.SetActive(false));
        HelpArrow.SetActive(false);
        UIIndicatorsController.instance.RegisterIndicator(
            IndicatorId, HelpArrow, IndicatorType.Generic, static () => false, OnBoardingSprite);
        foreach (var shown in Steps.SelectMany(step => step.OnDoneObjects)) shown.SetActive(false);
        RefreshResources();
    }

    protected override void OnUpdate()
    {
        var zone = NextZone() is { } next && next.CanBeCompleted() ? next : null;
        var target = zone?.Transform ?? Teleporter.HelpArrow.Transform;
        if (target == _target || IsTutorialLeading) return;

        _target = target;
        HelpArrowParent.Position = target.Position;
        HelpArrow.Object.Restart();
        foreach (var visual in ArrowVisuals) visual.SetActive(zone is not null);

        var indicators = UIIndicatorsController.instance;
        if (zone is not null) indicators.ReplaceIndicator(IndicatorId, null, static () => true, OnBoardingSprite);
        else indicators.ReplaceIndicator(IndicatorId, null, IsTimeToLeave, Teleporter.TeleportSprite);
        indicators.AskForRefresh(instant: true);
    }

    private static ShopResourcesData Raised(ShopResourcesData packs, double income) => new()
    {
        lootType = packs.lootType,
        amounts =
        [
            .. packs.amounts.Select((amount, size) => size < HoursInPacks.Length
                ? new BigInt(BigInteger.Max(amount.Value, new BigInteger(income * HoursInPacks[size])))
                : amount),
        ],
    };

    /// <summary>A hub that is left by its button has no portal to point at.</summary>
    private bool IsTimeToLeave() => Teleporter.Object.IsActive && !FarmController.AnyBaseFarmFull();

    /// <summary>The first zone that is offered and not yet paid. It moves on past the steps that are done.</summary>
    private LootDropArea? NextZone()
    {
        for (; _currentStep < Steps.Count; _currentStep++)
        {
            var step = Steps[_currentStep];
            foreach (var zone in step.TargetsToComplete)
            {
                if (zone.Object.IsActive && !zone.isComplete) return zone;
            }

            foreach (var shown in step.OnDoneObjects) shown.SetActive(true);
        }

        return null;
    }

    /// <summary>The entries are shared with the world's template, so they are replaced and never changed.</summary>
    private void RefreshResources()
    {
        var farms = NewUpgradeController.Instance.FarmConfigs;
        ShopResourcesWorldData.shopResourcesDatas = Array.ConvertAll(ShopResourcesWorldData.shopResourcesDatas, packs =>
            farms.Find(farm => farm.Currency == packs.lootType) is { } farm
                ? Raised(packs, FarmController.GetFarmIncome(farm.FarmConfig))
                : packs);
    }

    /// <summary>Zones that belong together.</summary>
    public sealed class Step
    {
        public string Title = "";
        public List<LootDropArea> TargetsToComplete = [];

        /// <summary>Shown once all of them are paid.</summary>
        public List<SceneObject> OnDoneObjects = [];
    }
}
