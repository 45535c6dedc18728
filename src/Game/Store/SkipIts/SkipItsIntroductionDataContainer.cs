using Newtonsoft.Json;

namespace Meta.SkipIts.Data;

/// <summary>Whether the player has had his free skip-it, and has been told what they are for.</summary>
public sealed class SkipItsIntroductionDataContainer : DataContainer
{
    [JsonProperty("did_get_free_skipits")] private bool _didGetFreeSkipIt;
    [JsonProperty("skip_its_intro")] private bool _isSkipItsIntroduced;

    public bool DidGetFreeSkipit { get => _didGetFreeSkipIt; set => Set(ref _didGetFreeSkipIt, value); }

    public bool IsSkipItsIntroduced { get => _isSkipItsIntroduced; set => Set(ref _isSkipItsIntroduced, value); }

    /// <summary>Gives the free ticket, or pays gems for tickets that can no longer be used.</summary>
    public override void OnLoaded()
    {
        var config = ConfigManager.Instance.Get<SkipItsConfiguration>();
        var wallet = DataManager.Get<CurrencyData>();
        if (config.IsActive)
        {
            if (DidGetFreeSkipit) return;

            wallet.Add(CurrencyType.SkipIts, 1, new AnalyticsPlacement(Placement.free, "initial_skip_it"));
            DidGetFreeSkipit = true;
        }
        else if (IsSkipItsIntroduced && wallet.Skipits is > 0 and var tickets)
        {
            var placement = new AnalyticsPlacement(Placement.skipits_compensation);
            var gems = (BigInteger)tickets * config.SkipItsPriceAsGem;
            wallet.Spend(CurrencyType.SkipIts, tickets, placement);
            DataManager.Get<LootDataContainer>()
                .AddLootTo(LootUtility.StoryModeDataID, LootType.Gem_1, gems, placement);
            IsSkipItsIntroduced = false;
        }
    }
}
