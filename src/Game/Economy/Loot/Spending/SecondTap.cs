namespace Grimhold.Economy;

/// <summary>
/// The second of two quick taps on a price. The first has just bought something, so the player wants neither to pay in
/// gems, with a ticket or by a video, nor to be led to the shop.
/// </summary>
public static class SecondTap
{
    private const double Seconds = 0.5;

    private static double _lastPurchase = double.NegativeInfinity;

    static SecondTap() => Statics.OnNewRun(() => _lastPurchase = double.NegativeInfinity);

    public static bool IsLikely => Time.Real.Seconds - _lastPurchase < Seconds;

    public static void ExpectAfterPurchase() => _lastPurchase = Time.Real.Seconds;
}
