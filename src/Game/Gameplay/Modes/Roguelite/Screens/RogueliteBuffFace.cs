namespace Grimhold.Gameplay;

/// <summary>What a card shows of a perk: its picture, its name, a star for each level and, if it fits, more.</summary>
public sealed class RogueliteBuffFace : Element
{
    [Authored] public Image _buffImage = null!;
    [Authored] public Image _bgImage = null!;
    [Authored] public Label _buffNameText = null!;

    /// <summary>A hidden template, whose copies go beside it.</summary>
    [Authored] public RogueliteStarView _rogueliteStar = null!;

    [Authored] public Label? _buffDescText;

    /// <summary>Shows what the perk gives now, and what it would give.</summary>
    [Authored] public Label? _valueText;

    /// <summary>Marks a perk that the hero does not have yet.</summary>
    [Authored] public SceneObject? _newObject;

    /// <summary>Shows the next level, whose star shines until it is taken.</summary>
    public void ShowOffer(RogueliteBuffType perk)
    {
        var level = RogueliteUtils.Data.GetBuffLevel(perk);
        var stars = Show(perk, litStars: level + 1);
        stars[level].SetShineState(true);
        foreach (var i in (int[])[level, level + 1]) stars.ElementAtOrDefault(i)?.ListenShineState(perk, i + 1);

        _newObject?.SetActive(level == 0);
        var next = Describe(perk, level + 1);
        _valueText?.Text = level == 0 ? next : $"{Describe(perk, level)} » {next}";
    }

    /// <summary>Shows the levels that a death has taken.</summary>
    public void ShowLoss(RogueliteBuffReward lost) => Show(lost.RogueliteBuffType, litStars: lost.Amount);

    private static string Describe(RogueliteBuffType perk, int level)
    {
        RogueliteUtils.Config.TryGetBuffValue(perk, level, out float value);
        return perk switch
        {
            RogueliteBuffType.ProtectiveShield => $"×{MathF.Round(value)}",
            RogueliteBuffType.Regen => $"×{value.OnScreen("0.##")}",

            // Its value shortens the time between two shots.
            RogueliteBuffType.FireRate when value < 1 => $"+{((1 / (1 - value) - 1) * 100).Percent("0")}",
            _ => $"+{(value * 100).Percent("0")}",
        };
    }

    private List<RogueliteStarView> Show(RogueliteBuffType perk, int litStars)
    {
        var look = RogueliteBuffDataProvider.GetInstance()!.GetBuffData(perk)!;
        _buffImage.Sprite = look.BuffSprite;
        (_bgImage.Color, _bgImage.LowerColor) = (look.BgColor.Evaluate(0), look.BgColor.Evaluate(1));
        _buffNameText.Text = LocaHelper.GetText(look.BuffNameLoca);
        _buffDescText?.Text = LocaHelper.GetText(look.BuffDescLoca);

        var row = _rogueliteStar.Object.Parent!;
        foreach (var child in row.Children)
        {
            if (child != _rogueliteStar.Object) child.Destroy();
        }

        List<RogueliteStarView> stars = [];
        for (var i = 0; i < RogueliteUtils.Config.GetBuffMaxLevel(perk); i++)
        {
            stars.Add(_rogueliteStar.Copy(row, active: true));
            stars[i].SetStarState(i < litStars);
        }

        return stars;
    }
}
