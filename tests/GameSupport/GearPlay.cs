namespace Grimhold.Tests;

/// <summary>Gear with numbers of a test's own.</summary>
public static class GearPlay
{
    public static GearsManager Gears => GearsManager.Instance;

    /// <summary>Adds a design to the catalogue that gives the same at every level and rarity.</summary>
    public static T Design<T>(ShopBonusType stat = ShopBonusType.Damage, float share = 0.05f)
        where T : GearGenericConfig, new()
    {
        var design = new T { ID = $"test{Gears.Config._configs.Count}", Stats = [new(stat, Curve.Constant(share))] };
        Gears.Config._configs.Add(design);
        Gears.Config.Load();
        return design;
    }

    public static GearInstance Own(GearGenericConfig design, Rarity rarity = Rarity.Common, int level = 0)
    {
        Gears.CollectGear(design.ID, rarity, 1);
        var saved = Gears.Save.Gears[^1];
        saved.Level = level;
        saved.Save();
        return Gears.GetGearInstance(saved.ID)!;
    }

    /// <summary>Switches gear on, and has the hero wear a new piece.</summary>
    public static void Wear<T>(ShopBonusType stat, float share) where T : GearGenericConfig, new()
    {
        RemoteConfigLoader.GearsRemoteConfig.IsEnable = true;
        Own(Design<T>(stat, share)).Select();
    }
}
