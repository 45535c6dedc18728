namespace Grimhold.Progression;

/// <summary>The badge of the prestige rank that a weapon belongs to.</summary>
public sealed class PrestigeRankIcon : SceneComponent
{
    [Authored] public SceneObject PrestigeRankParent = null!;
    [Authored] public Image Image = null!;

    /// <summary>
    /// From rank 2 on, at least two. All higher ranks share the last two: one for past ranks, one for the current rank.
    /// </summary>
    [Authored] public Sprite[] PossibleSprites = [];

    public void Refresh(int level)
    {
        PrestigeRankParent.SetActive(false);

        var index = Math.Max(level - 2, 0);
        Image.Sprite = index < PossibleSprites.Length - 1
            ? PossibleSprites[index]
            : PossibleSprites[level == PrestigeController.instance.currPrestiegeLvl ? ^1 : ^2];
    }
}
