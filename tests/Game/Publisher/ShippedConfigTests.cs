/*
 * Loads the shipped settings and configuration tables and checks rows, ids and orders across them.
 * Open reads a table and notes its name in _file; the Check methods hand rows with a rule to Rows,
 * directly or through Unique and Rising, and Rows adds a line to _problems for a row that breaks
 * the rule. The unit ids that CheckBase returns are needed by later checks, so it runs before
 * them. A single assert at the end shows the collected problems together.
 */
using System.Text.RegularExpressions;
using Meta.InfiniteOffer.Data;
using Meta.Leagues.Configuration;
using Meta.LuckyWheel;
using Newtonsoft.Json.Linq;
using Zentar.ZentarKitIntegration.Load;

namespace Grimhold.Tests;

/// <summary>Reads every shipped file and follows every id in it. A failure names file and row.</summary>
public sealed class ShippedConfigTests
{
    private readonly List<string> _problems = [];
    private string _file = "";

    [Fact]
    public void The_shipped_configuration_is_whole_and_all_its_ids_resolve()
    {
        using var stage = Stage.Start();
        var classic = SettingsProfile.SettingsFileOf(SettingsProfile.Classic);
        ZentarDialManager.UseShippedSettings(classic);
        CheckRemoteSettings(ZentarDialManager.SettingsFile);
        CheckRemoteSettings(classic);
        var worlds = ZentarDialManager.GetItemOrDefault<LevelsLimitConfig>().levelsAvailableCount;
        // A single value is wrapped in a list so that it can go through Rows and be reported like
        // a row.
        Rows([ZentarDialManager.GetItemOrDefault<MissionLadderConfig>().protectorVisibleAtLevel],
            $"one of {worlds} worlds, since the protector's lock names it", world => world <= worlds);
        // Covers configurations that have no check of their own below. An exception here ends the
        // test at once and does not join _problems.
        foreach (var type in ConfigManager.DeserializedTypes)
            type.GetMethod(nameof(RogueliteConfig.GetDeserialized))!.Invoke(Activator.CreateInstance(type), null);

        var units = CheckBase(Open(new BaseDefenceConfig()));
        Rows(Open(new EnergyConsumptionSystemConfiguration()).ObjectEnergyConfigurationData, "the id of a unit",
            row => units.Contains(row.ObjectId) && row.EnergyConfigurationData.Costs.Count > 0);
        CheckDraws(Open(new RandomRewardConfiguration()).RandomRewardConfigData, units);
        CheckRoguelite(Open(new RogueliteConfig()));
        Rows(Open(new ShardCompensationConfiguration()).BaseUnitsCompensationData, "an amount", row => row.Amount > 0);
        Rows(Open(new LocalizationConfiguration()).AllowedLocales, "a language code", code => code.Length == 2);
        // Going through JSON checks the stats as properties, without naming them, so an added one
        // is covered too.
        Rows(JObject.Parse(Json.Write(Open(new PowerUpDrinksConfig()).PowerUpStats)).Properties(), "a value above 0",
            stat => (float)stat.Value > 0);
        CheckRace(new PiggyRaceConfig());
        CheckWheels(Open(new LuckyWheelConfig()));
        CheckOffers(Open(new InfiniteOfferConfiguration()), units);
        CheckPrizes(Open(new LeagueConfiguration()).LeagueRewardConfiguration.RewardData.SelectMany(row => row.Rewards));

        Assert.True(_problems.Count == 0, string.Join('\n', _problems));
    }

    private void CheckRemoteSettings(string file)
    {
        _file = file;
        // The names are taken from the raw text because a dictionary cannot show a repeated key.
        // The pattern relies on top-level names being indented by exactly two spaces; if it finds
        // none, Rows reports the empty list.
        var names = Regex.Matches(DataFiles.ReadText(file), "^  \"(\\w+)\"", RegexOptions.Multiline)
            .Select(line => line.Groups[1].Value).ToList();
        Unique(names, name => name);

        var classes = typeof(ConfigManager).Assembly.GetExportedTypes().ToLookup(type => type.Name);
        foreach (var (name, values) in DataFiles.Read<Dictionary<string, JObject>>(_file))
        {
            Rows([name], "the name of one class", _ => classes[name].Count() == 1);
            // An unknown name gives an empty group, so its fields are skipped after the one
            // problem above.
            foreach (var type in classes[name])
            {
                Rows(values.Properties(), $"a field of {name}", value => type.GetField(value.Name) is not null);
                // The result is not used: the call is made for the error that an unreadable item
                // causes.
                ZentarDialManager.GetItemOrDefault(type);
            }
        }
    }

    private string[] CheckBase(BaseDefenceConfigDeserialized tables)
    {
        var targets = tables.GetAllUpgradeTargets();
        var prices = tables.UpgradePrices.Concat(tables.UpgradePricesUnits).ToList();
        Unique(tables.BaseUnits, unit => unit.UnitType);
        // A target's prices are looked up across both lists, so a level must not occur in one and
        // again in the other.
        Unique(prices, row => (row.TargetId, row.Level));
        Rows(targets, "a price for it", target => tables.GetMaxLevel(target) > 0);
        Rows(tables.UpgradePrices, "a target that is no unit",
            row => targets.Contains(row.TargetId) && !tables.IsBaseUnit(row.TargetId));
        // The "or" belongs to the pattern and not to the condition, so the row must name a unit in
        // either case. Only level 2 of the starter unit may do without shards.
        Rows(tables.UpgradePricesUnits, "a unit, and shards unless the tutorial buys it", row =>
            tables.IsBaseUnit(row.TargetId)
            && row is { Shards: > 0 } or { TargetId: BaseDefence.StarterUnit, Level: 2 });
        // Values are counted from level 0, so a target with a highest level of 4 needs at least
        // five of them.
        Rows(tables.UpgradeValuesConfigs, "a target and a value for each of its levels",
            row => targets.Contains(row.TargetId) && row.Values.Length > tables.GetMaxLevel(row.TargetId));
        Rows(tables.StartConfigs, "a level that the target has",
            row => row.UpgradeLevel > 0 && row.UpgradeLevel <= tables.GetMaxLevel(row.TargetId));
        Rows(tables.RevengeConfigs, "a weight for each power", row => row.Weights.Length == row.Powers.Length);
        Rising(tables.MultiplierConfigs, row => row.EfficientCells);
        Rising(tables.MatchmakingOverpower, row => row.Score);
        return tables.GetAllUnits();
    }

    private void CheckDraws(RandomRewardConfigData table, string[] units)
    {
        // The counts must match exactly, although a draw copes with too few weights. They are read
        // from the JSON form, so the names here are those of the file.
        var rewards = table.GetRewardIdentifiers();
        var written = JObject.Parse(Json.Write(table));
        Rows(rewards, "the shard of a unit",
            reward => reward.RewardType != RewardType.Shard || units.Contains(reward.StringIdentifier));
        Rows([written["multipliers"]!], "an amount for each reward", amounts => amounts.Count() == rewards.Length);
        Rows(written["draw_configs"]!, "a weight for each reward", row => row["weights"]!.Count() == rewards.Length);
    }

    private void CheckRoguelite(RogueliteConfigDeserialized tables)
    {
        // More than one value is required because the first belongs to level 0, before the perk
        // has been raised.
        Rows(Enum.GetValues<RogueliteBuffType>(), "one row with values for this perk",
            perk => tables.BuffConfigs.Count(row => row.BuffType == perk && row.BuffValues.Count > 1) == 1);
        Unique(tables.EnemyRogueliteConfigs, row => row.EnemyType);
        // The first entry is left out of the comparison. An empty list would throw here.
        Rising(tables.LevelRogueliteConfigs.ExpValues[1..], exp => exp);
        Rows(Enumerable.Range(1, 11), "one reward for this world",
            world => tables.RogueliteWorldRewards.Count(row => row.WorldNum == world) == 1);
        Rising(tables.ReviveGemRogueliteConfigs.ReviveGemValues, price => price);
        Rows(tables.RogueliteWorldRewards, "coins as digits", row => BigInteger.TryParse(row.RewardBigCoins, out _));
    }

    private void CheckRace(PiggyRaceConfig config)
    {
        var race = Open(config);
        Unique(race.BotBehaviours, row => row.Id);
        Unique(race.LevelScore, row => row.Level);
        Rising(race.Rewards, row => row.Position);
        Rows(race.Tiers, "a span above 0", row => row.PromotionValue > 0);

        // A reward row holds for the places up to its Position, so Find depends on the rising
        // order checked above. With rows at 1 and 3 of 50 and 25 per cent, three places get 50 +
        // 25 + 25 = 100. Places after the last row add 0.
        var shares = Enumerable.Range(1, config.ParticipantsAmount)
            .Sum(place => race.Rewards.Find(row => row.Position >= place)?.RewardPercentage ?? 0);
        Rows([shares], "shares in per cent that pay out most of the bank, and no more", sum => sum is > 90 and <= 100);

        // Opening the bots changes _file, so the checks of the race have to be finished by now.
        var bots = Open(new BotsConfiguration()).Bots;
        Unique(bots, bot => bot.Id);
        Rows([bots.Count], "enough bots for a race", count => count >= config.ParticipantsAmount - 1);
    }

    private void CheckWheels(LuckyWheelConfigDeserialized wheels)
    {
        Unique(wheels.Rewards, row => row.Id);
        Rows(wheels.Segments.Concat(wheels.SegmentsPremium), "a weight and a known reward",
            row => row.Weight > 0 && wheels.GetReward(row.RewardId) is not null);
        CheckPacks(wheels.Rewards.Select(row => row.Reward));
    }

    private void CheckOffers(InfiniteOfferConfigurationDeserialized offers, string[] units)
    {
        var steps = offers.QueueData.SelectMany(queue => queue.Steps).ToList();
        Rows(steps.SelectMany(step => step.PurchaseOptions).Where(price => price.HasShard), "the shard of a unit",
            price => units.Contains(price.RequiredShardId));
        CheckPacks(steps.SelectMany(step => step.Rewards));
        CheckPrizes(steps.SelectMany(step => step.Rewards));
    }

    /// <summary>
    /// OfType drops null rewards. If no pack is left, Rows reports that as a problem, so a table
    /// passed here must contain at least one.
    /// </summary>
    private void CheckPacks(IEnumerable<RewardData?> rewards) => Rows(
        rewards.OfType<DynamicLootReward>(), "a multiplier, since the world sets the amount of a pack",
        pack => pack.Amount <= 1);

    /// <summary>
    /// The filter lets no null through, which is why the rule may use the prize without a check.
    /// </summary>
    private void CheckPrizes(IEnumerable<RewardData?> rewards) => Rows(
        rewards.Where(reward => reward?.ProductType == PurchaseProductType.NonConsumable),
        "a replacement for a player who owns it already", prize => prize!.TryGetReplacementReward(out _));

    /// <summary>
    /// Sets _file for the messages of the checks that follow, so a table should be opened right
    /// before its rows are checked.
    /// </summary>
    private T Open<T>(DeserializedConfiguration<T> config) where T : class
    {
        _file = $"Configs/{DeserializedConfiguration<T>.GetConfigFileName()}.json";
        return config.GetDeserialized();
    }

    /// <summary>
    /// A row counts itself, hence 1. Both rows of a duplicate are reported.
    /// </summary>
    private void Unique<T>(List<T> rows, Func<T, object> key) =>
        Rows(rows, "a key that no other row has", row => rows.Count(other => key(other).Equals(key(row))) == 1);

    private void Rising<T>(List<T> rows, Func<T, int> key)
    {
        var last = int.MinValue;
        // The old value of last is read before the new key is assigned to it, so one expression
        // compares and moves on. It needs Rows to call it once per row and in order. In 1, 5, 3, 4
        // only the 3 fails; equal neighbours fail too.
        Rows(rows, "a rising order", row => last < (last = key(row)));
    }

    /// <summary>
    /// Goes through the rows twice, once for Any and once for the rule. An empty sequence is a
    /// problem in itself, or a renamed table could pass unchecked.
    /// </summary>
    private void Rows<T>(IEnumerable<T> rows, string expected, Func<T, bool> isSound)
    {
        if (!rows.Any()) _problems.Add($"data/{_file}: expected rows of {typeof(T).Name}.");
        foreach (var (index, row) in rows.Index().Where(entry => !isSound(entry.Item)))
        {
            var text = row is ValueType ? row.ToString() : Json.Write(row);
            // The number counts from 1 within the sequence passed in, so after Concat or Where it
            // can differ from the place in the file.
            _problems.Add($"data/{_file}, row {index + 1}, {text}: expected {expected}.");
        }
    }
}
