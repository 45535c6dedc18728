/*
 * Gives reward tests a running stage, a canvas on top for their own widgets, and short ways to the
 * services they check. The constructor enters the stage and pauses time; Dispose ends the stage
 * after each test. A typical test adds counters, grants rewards, calls ClaimCards and then runs
 * Stage until the icons land.
 */
using Grimhold.Content;
using HelperSystems.DooberSystem;

namespace Grimhold.Tests;

/// <summary>The first world, held still, with an empty canvas for counters and shelves.</summary>
public abstract class RewardTest : IDisposable
{
    protected RewardTest()
    {
        Stage = Enter();
        Canvas = Scenes.Active.AddScreenCanvas("Test", order: 999);
        // The test itself is the key of this pause, so a test that needs running time calls
        // Time.Release(this).
        Time.Pause(this);
    }

    protected Stage Stage { get; }

    protected Canvas Canvas { get; }

    protected static RewardManager Rewards => TestGame.Service<RewardManager>();

    protected static UIManager Screens => TestGame.Service<UIManager>();

    protected static RewardCardsView Cards => (RewardCardsView)Screens.GetScreen<IRewardCardsView>()!;

    protected static int FlyingIcons =>
        ((DooberScreen)Screens.GetScreen<IDooberScreen>()!)._dooberCollectionView.FlyingCount;

    public void Dispose()
    {
        Stage.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static RewardData Reward(string combinedId, double amount = 1) =>
        RewardUtil.GetInstanceWith(combinedId, amount);

    protected static long Keys(CurrencyType type = CurrencyType.KeyBasic) =>
        DataManager.Instance.Get<CurrencyData>().GetAmount(type);

    /// <summary>Replaces the draw tables by the one package "test".</summary>
    protected static void OfferDraws(params (string Id, int Amount, float Weight)[] entries)
    {
        // The three lists are parallel: an index stands for the same entry in each.
        var table = Json.Write(new
        {
            reward_ids = entries.Select(entry => entry.Id),
            multipliers = entries.Select(entry => entry.Amount),
            draw_configs = new[] { new { random_draw_id = "test", weights = entries.Select(entry => entry.Weight) } },
        });
        var draws = ConfigManager.Instance.Get<RandomRewardConfiguration>().GetDeserialized().RandomRewardConfigData;
        // Fills the loaded configuration in place; Replace keeps its former entries from staying
        // beside the new ones.
        Json.Fill(draws, table, JsonLists.Replace);
    }

    protected RewardReceiver AddCounter(string combinedId, int priority = 0) =>
        Canvas.AddIcon("Counter", null).At(Anchor.TopRight).AddRewardReceiver(Reward(combinedId), priority);

    /// <summary>Taps beside the cards once they lie, and steps until the view has closed.</summary>
    protected void ClaimCards()
    {
        Stage.RunUntil(() => Cards.CanClaim);
        // If another grant is waiting, the same view stays open and gets new properties, so a
        // change of these also counts as the end of this claim.
        var (cards, shown) = (Cards, Cards.Properties);
        Stage.Press(new Vector2(20, 20));
        Stage.RunUntil(() => !Screens.IsOpen<IRewardCardsView>() || cards.Properties != shown);
    }
}
