/*
 * Supplies the perks of a run in two steps. RegisterAssets registers a provider with the look of
 * each perk and a builder for each screen, and Connect adds the perk bar and the hero's glow to a
 * scene. Connect needs the player to be in the scene already.
 */
namespace Grimhold.Content;

/// <summary>The perks of a run: their looks, their screens, and the bar that leads to the next one.</summary>
public sealed class PerksContent : IFeatureContent
{
    public void RegisterAssets()
    {
        // Registered under the type's own name, which is also the name to load it by. A new perk
        // needs a line in this list, whereas the demo screen picks it up from the enum.
        Assets.Register(nameof(RogueliteBuffDataProvider), () => new RogueliteBuffDataProvider(
        [
            Look(RogueliteBuffType.Damage, Palette.Red),
            Look(RogueliteBuffType.FireRate, Palette.Orange),
            Look(RogueliteBuffType.Regen, Palette.Leaf),
            Look(RogueliteBuffType.Armor, 0x6F7FC8),
            Look(RogueliteBuffType.MaxHp, 0xF0529C),
            Look(RogueliteBuffType.LootRange, Palette.Violet),
            Look(RogueliteBuffType.Speed, Palette.Teal),
            Look(RogueliteBuffType.ProtectiveShield, Palette.Sky),
        ]));

        ScreenCatalog.AddToWorld<RogueliteBuffPanel>(PerkChoiceScreen.Build, pauses: true);
        ScreenCatalog.AddToWorld<RogueliteLosePanel>(RunEndScreens.BuildLoss, pauses: true);
        ScreenCatalog.AddToWorld<RogueliteWinPanel>(RunEndScreens.BuildWin, pauses: false);
        ScreenCatalog.AddToWorld<DemoBuffPanelView>(BuildDemo, pauses: false);
    }

    public void Connect(Scene scene)
    {
        PerkBar.AddTo(scene.AddToHud(HudSlot.PerkBar));

        var hero = scene.Find<PlayerController>()!.Object;
        var glow = hero.AddEffect("Perk", Effects.PerkGained).Running().Object;
        // The effect is set to run but its object is off, so it shows only once the controller
        // switches the object on.
        glow.SetActive(false);
        hero.Add(new RogueliteEffectController { _buffEffect = glow });
    }

    /// <summary>
    /// Icon and text keys follow from the enum name: Speed gives "reward_perk_Speed" and
    /// "perks_about_Speed". Renaming a member therefore means renaming its texts.
    /// </summary>
    private static RogueliteBuffData Look(RogueliteBuffType perk, Color color) => new(
        perk, Icons.Of(perk), $"reward_perk_{perk}", $"perks_about_{perk}",
        new Gradient(color.Towards(Color.White, 0.45f), color));

    private static void BuildDemo(DemoBuffPanelView screen)
    {
        var rows = screen.AsPopup("Perks").Stacked(spacing: 10, fills: true).Body;
        foreach (var perk in Enum.GetValues<RogueliteBuffType>())
        {
            // The blank title and the "0" are handed to DemoBuffView as the labels for name and
            // level.
            var row = rows.AddListCard(perk.ToString(), Icons.Of(perk), "", "0");
            var raise = row.End.AddIconButton("Raise", Icons.Plus, ButtonColor.Green);
            row.Object.Add(new DemoBuffView
            {
                _buffType = perk,
                _buffText = row.Title,
                _levelText = row.Note,
                _upgradeButton = raise,
            });
        }
    }
}
