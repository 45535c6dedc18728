namespace Grimhold.Gameplay;

/// <summary>Shows what a zone asks for: a counter for each requirement, and a floor that fills up.</summary>
public sealed class ReqLootVisual : SceneComponent
{
    /// <summary>The fill speed, in shares of the whole floor per second.</summary>
    private const float FillSpeed = 2.5f;

    /// <summary>Requirements beyond the number of counters are not shown.</summary>
    [Authored] public DropAreaLootVisual[] dropAreaLootVisuals = [];

    [Authored] public SpriteRenderer filling = null!;

    /// <summary>Shown, where the settings allow it, while the zone lacks something that the shop sells.</summary>
    [Authored] public GoToShop? goToShopHelper;

    private LootDropArea.ReqLootData[] _requirements = [];
    private float _paidShare;

    public void SetData(LootDropArea.ReqLootData[] reqLootDatas)
    {
        _requirements = reqLootDatas;
        for (var i = 0; i < dropAreaLootVisuals.Length; i++)
        {
            var counter = dropAreaLootVisuals[i];
            counter.SetActive(i < reqLootDatas.Length);
            if (i >= reqLootDatas.Length) continue;

            counter.lootType = reqLootDatas[i].lootType;
            counter.UpdateSprite(LootController.instance.GetLootDataByType(counter.lootType).LootSprite);
            counter.UpdateData(reqLootDatas[i].currAmount, reqLootDatas[i].ReqAmount);
        }

        filling.Fill = _paidShare = PaidShare();
        UpdateGoToShopHelper();
    }

    public void UpdateReqLootVisual(LootDropArea.ReqLootData reqLootData)
    {
        foreach (var counter in dropAreaLootVisuals)
        {
            if (counter.lootType == reqLootData.lootType)
                counter.UpdateData(reqLootData.currAmount, reqLootData.ReqAmount);
        }

        _paidShare = PaidShare();
        UpdateGoToShopHelper();
    }

    public void UpdateGoToShopHelper() => goToShopHelper?.Object.SetActive(
        RemoteConfigLoader.DoorOpeningHelperConfig.LinkToShopIsEnabled() && Array.Exists(_requirements, IsForSale));

    public void Celebrate()
    {
        SharedEffects.Play(EffectKeys.RoomConfetti, Transform.Position);
        Sound.Play(SoundKeys.RoomOpens);
        Haptics.Success();
    }

    protected override void OnUpdate() =>
        filling.Fill = Mathf.MoveTowards(filling.Fill, _paidShare, FillSpeed * Time.Delta);

    private static bool IsForSale(LootDropArea.ReqLootData requirement) =>
        requirement.currAmount < requirement.ReqAmount && ShopResourcesController.Sells(requirement.lootType);

    private float PaidShare()
    {
        var (paid, price) = (0f, 0f);
        foreach (var requirement in _requirements)
        {
            paid += (float)BigInteger.Min(requirement.currAmount, requirement.reqAmount);
            price += requirement.reqAmount;
        }

        return price > 0 ? paid / price : 1;
    }
}
