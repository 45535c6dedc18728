namespace Grimhold.Meta;

/// <summary>How the opponents spread their effort over a race.</summary>
public sealed class PiggyRaceBotsDynamic : DataAsset
{
    public const string AssetName = "PiggyRaceBotsDynamic";

    /// <summary>Each gives the share of its final progress that a bot has reached. Bots take them in turn.</summary>
    public Curve[] curves = [];

    /// <summary>From the share of the race that has passed to the input of those curves.</summary>
    public Curve progressInterpolation = Curve.Linear();

    public float GetBotProgress(float time01, int index) =>
        curves[index % curves.Length].Evaluate(progressInterpolation.Evaluate(time01));
}
