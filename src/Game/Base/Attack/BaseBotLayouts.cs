namespace Grimhold.Base;

/// <summary>The bases that stand in for opponents who do not fit the player.</summary>
public sealed class BaseBotLayouts : DataAsset
{
    /// <summary>The key of the asset that holds the base of the tutorial's raid.</summary>
    public const string TutorialKey = "base_layout_tutorial";

    public List<UserBaseData> botLayouts = [];

    /// <summary>Numbers the attacking bots instead of naming them.</summary>
    public bool UseDevNames;

    /// <param name="prefer">Narrows the choice if any of the layouts in range passes it.</param>
    public UserBaseData? GetRandomBotLayout(
        int powerMin, int powerMax, ICollection<string>? exceptNames = null, Predicate<UserBaseData>? prefer = null)
    {
        var fitting = InRange(powerMin, powerMax).FindAll(bot => exceptNames?.Contains(bot.PlayerBaseName) != true);
        if (prefer is not null && fitting.Exists(prefer)) fitting = fitting.FindAll(prefer);
        return fitting.Count > 0 ? Rng.Shared.Pick(fitting) : null;
    }

    /// <summary>The one whose power is nearest to the middle of the range.</summary>
    public UserBaseData? GetClosestBotLayout(int powerMin, int powerMax, ICollection<string> exceptNames) => botLayouts
        .Where(bot => !exceptNames.Contains(bot.PlayerBaseName))
        .MinBy(bot => MathF.Abs(bot.CalculatePower() - (powerMin + (powerMax - powerMin) * 0.5f)));

    public void AddFromRange(int powerMin, int powerMax, List<UserBaseRankedData> users)
    {
        foreach (var layout in InRange(powerMin, powerMax))
        {
            var bot = layout.ToBot();
            if (UseDevNames) bot.UserBase.PlayerBaseName = $"Bot_{users.Count}";
            users.Add(bot);
        }
    }

    private List<UserBaseData> InRange(int powerMin, int powerMax) =>
        botLayouts.FindAll(bot => powerMin <= bot.CalculatePower() && bot.CalculatePower() <= powerMax);
}
