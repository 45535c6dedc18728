/*
 * Lists the hats of HatsController as buttons matched by skin ID, and shows the hero's total
 * health above them. While the screen is open, two events of the controller keep the buttons and
 * the health text up to date. Premium hats may be hidden on opening, depending on the race that
 * awards them.
 */
using Meta.PiggyRace;

namespace Grimhold.Progression;

/// <summary>The hat station without the upgrade system.</summary>
public interface IHatsUpgradePanel : IScreen;

/// <summary>Sells hats one by one, and lets the hero change his.</summary>
public sealed class CanvasHatsUpgrades : UIScreen, IHatsUpgradePanel
{
    [Authored] public Label bonusText = null!;
    [Authored] public List<HatButton> hatButtons = [];
    [Authored] public ScrollView list = null!;

    private static HatsController Hats => HatsController.instance;

    public HatButton? GetHatButton(int id) => hatButtons.Find(button => button.skinID == id);

    public void UpdateAllButtons()
    {
        foreach (var hat in Hats.skinDatas)
        {
            // A hat without a button is logged and skipped, so the others are still updated.
            if (GetHatButton(hat.skinID) is not { } button)
            {
                Log.Error($"No button found for hat {hat.skinID}!");
                continue;
            }

            var health = LocaHelper.GetText("classic_hat_health", hat.GetPlusHpValue());
            button.SetData(hat.price.Value, hat.canBuy, hat.isOpen, Hats.currSkinData == hat, health, hat.isPremium);
        }
    }

    public void UpdateTotalHpText()
    {
        var hero = PlayerHealth.instance;
        var total = LocaHelper.GetText("classic_total_health", hero.totalHealth);
        // The green figure is all health beyond the starting value: a total of 150 from a start of
        // 100 shows +50.
        bonusText.Text = Hats.totalHPBonus < 1
            ? total
            : $"<color=white>{total}</color><color=green>(+{hero.totalHealth - (BigInteger)hero.startHealth})</color>";
    }

    protected override void OnOpening()
    {
        // Visibility is settled before the list scrolls below, because ShowCard counts active
        // cards alone when it works out the row.
        foreach (var hat in Hats.skinDatas.Where(hat => hat.isPremium))
            GetHatButton(hat.skinID)?.Object.SetActive(IsListed(hat));

        Hats.OnHatsChanged += UpdateAllButtons;
        Hats.OnTotalHpBonusChanged += UpdateTotalHpText;
        UpdateAllButtons();
        UpdateTotalHpText();
        // Scrolls to the first visible hat not yet open. With 3 columns, the eighth card has index
        // 7 and lies in row 2, counted from 0. If all are open, the list goes to the top.
        list.ShowCard(hatButtons, button => Hats.GetDataByID(button.skinID) is { isOpen: false });
    }

    protected override void OnClosing()
    {
        // The controller may already be gone when the screen closes.
        Hats?.OnHatsChanged -= UpdateAllButtons;
        Hats?.OnTotalHpBonusChanged -= UpdateTotalHpText;
    }

    /// <summary>Of the race's hats, a player who may take part sees those that he has won and the next one.</summary>
    private static bool IsListed(SkinData prize)
    {
        // Premium hats from outside the race are listed regardless of its settings.
        if (!PiggyRaceManager.IsPiggyRaceReward(prize.skinID)) return true;

        var race = ConfigManager.Instance.Get<PiggyRaceConfig>();
        if (!race.IsEnabled || LevelController.instance.totalLvl < race.LevelRequired) return false;

        // The next prize is recognised by comparing its ID as text, since the race stores its main
        // reward that way.
        return prize.isOpen || DataManager.Instance.Get<PiggyRaceDataContainer>().MainRewardId == $"{prize.skinID}";
    }
}
