namespace ZentarKitIntegration.Load;

/// <summary>The look of the loading screen.</summary>
public sealed class LoadingConfig
{
    /// <summary>The background when no seasonal event brings its own.</summary>
    public string BackgroundAssetName = "";
}

/// <summary>The offer of skins with gems and coins.</summary>
public sealed class OfferSkinsConfig
{
    public bool IsEnabled;

    /// <summary>Seconds for which it stands.</summary>
    public int SecondsDuration = 10800;

    public int GemsAmount = 2000;

    /// <summary>Big coin packs in it.</summary>
    public int CoinsPacksAmount = 3;

    /// <summary>Further gems for players whose ads are off already.</summary>
    public int NoAdsCompensation = 900;

    /// <summary>The discount on its screen, in percent.</summary>
    public int DiscountToShow = 60;
}

/// <summary>Zones ask for their alternate price, if <see cref="RoomOpenRequirementConfig"/> is on too.</summary>
public sealed class RoomRequirementAlternateConfig
{
    public bool IsEnabled;
}

/// <summary>Turns the shop's free gems into a chain that is claimed link by link.</summary>
public sealed class DaisyChainConfig
{
    public bool IsEnabled;

    /// <summary>Gems of each link; the last entry serves all further ones.</summary>
    public int[] GemAmounts = [5, 10, 15, 20, 25, 30, 35, 40, 45, 50];

    /// <summary>Minutes until the chain begins again.</summary>
    public int ResetMinutes = 720;
}

/// <summary>Lifts what stands at the bottom of the screen.</summary>
public sealed class DynamicSafeAreaConfig
{
    public bool IsEnabled;

    /// <summary>How far, in canvas units.</summary>
    public float Offset = 100;
}

/// <summary>Switches the objectives of the worlds on or off.</summary>
public sealed class WorldObjectivesConfiguration
{
    public bool IsEnabled = true;
}

/// <summary>The loot that the hero leaves at his grave.</summary>
public sealed class ReviveLootConfig
{
    public bool IsEnabled;

    /// <summary>Gems to pay for taking it back.</summary>
    public int RecoverAmount = 50;
}

/// <summary>The later look of the missions' rewards.</summary>
public sealed class MissionsRewardUIUpdateConfig
{
    public bool IsEnabled;
}
