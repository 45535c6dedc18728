namespace Grimhold.Economy;

/// <summary>
/// The second of two quick taps in one place. The first has just bought something, so the player wants neither to pay in
/// gems, with a ticket or by a video, nor to be led to the shop.
/// </summary>
public static class SecondTap
{
    private const double Seconds = 0.5;
    private const float Inches = 0.25f;

    private static double _lastPurchase = double.NegativeInfinity;
    private static Vector2 _place;

    static SecondTap() => Statics.OnNewRun(() => _lastPurchase = double.NegativeInfinity);

    public static bool IsLikely => Time.Real.Seconds - _lastPurchase < Seconds
        && Vector2.Distance(Input.Pointer.Position, _place) < Inches * Screen.Dpi;

    public static void ExpectAfterPurchase() => (_lastPurchase, _place) = (Time.Real.Seconds, Input.Pointer.Position);
}
