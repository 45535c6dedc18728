namespace ZentarKitIntegration.Load;

/// <summary>The offer of skins with gems and coins.</summary>
public sealed class OfferSkinsConfig
{
    public bool IsEnabled;

    /// <summary>Seconds for which the offer lasts.</summary>
    public int SecondsDuration = 10800;

    public int GemsAmount = 2000;

    /// <summary>Big coin packs in it.</summary>
    public int CoinsPacksAmount = 3;

    /// <summary>Further gems for players whose ads are off already.</summary>
    public int NoAdsCompensation = 900;

    /// <summary>The discount on its screen, in percent.</summary>
    public int DiscountToShow = 60;
}
