/*
 * Plays one raid between two players in turn, against a real server process. Enter starts the game
 * on a player's own folder and syncs it, so A's base travels to B, and B's raid back to A, through
 * the server alone. The game's state is reached through statics such as League and BaseDefence
 * that name no player, so each visit is closed before the next begins.
 */
using Gameplay.BaseAttackDefenceFeature.OpponentGravestones;
using Grimhold.Content;
using static Grimhold.Tests.RaidPlay;

namespace Grimhold.Tests;

/// <summary>Two user folders and one server on a socket, with the settings that players have.</summary>
public sealed class TwoPlayersTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("grimhold-players");

    /// <summary>
    /// Runs after the test method has disposed its stages and its server, which keep their data in
    /// this folder.
    /// </summary>
    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void B_finds_and_raids_the_very_base_that_A_built_and_A_finds_his_gravestone()
    {
        using var server = new ServeProcess(Path.Combine(_folder.FullName, "server"));
        (string Unit, GridCoordinate Tile)[] built = [("BarricadeBasic", new(2, 5)), ("GunTurret", new(7, 1))];

        using (var a = Enter("A"))
        {
            var yard = new GridYard(a, GridPieces.OwnBase());
            // Build answers null when the piece was placed.
            foreach (var (unit, tile) in built) Assert.Null(yard.Build(tile.x, tile.y, unit));
            BaseDefence.Save.BaseName = "Home of A";
            Sync(a);
            a.CloseWindow();
        }

        using (var b = Enter("B"))
        {
            b.GoHome();
            TestGame.Service<SignalBus>().Fire(new BaseSignals.BaseUsersToAttackRequestSignal(IsFree: true));
            b.RunUntil(() => League.UsersToAttack.Count > 0);
            b.Raid(League.UsersToAttack.Single(user => user.UserBase.PlayerBaseName == "Home of A"));

            var standing = Scenes.Find<ObjectContext>()!.Container!.Resolve<GridObjectPlacementHandler>().PlacedObjects;
            // Compares the order as well as the units and tiles.
            Assert.Equal(built, standing.Select(placed => (placed.ObjectId, placed.AreaClaimInfo.Center)));

            HeroPlay.Give(LootType.BrainOrb, 3);
            RunOutTheClock();
            b.RunUntilResult();
            // B began with 100 and ends below it, so the failed raid costs him more than the 3
            // orbs bring.
            Assert.Equal(98, BrainPower);
        }

        using var again = Enter("A");
        again.GoHome();
        again.RunUntilGridStands();
        // A loses exactly the 3 orbs, 100 - 3 = 97, although the attack is rated 0.
        Assert.Equal((97, 0), (BrainPower, Assert.Single(League.UsersToRevenge).InvasionRating));
        Assert.Single(Scenes.FindAll<OpponentGravestoneView>());

        // B got away with something, although he missed the first milestone.
        var screen = (BaseAttackScreen)TestGame.Service<UIManager>().Open<IBaseAttackScreen>()!;
        screen.ShowDefence();
        var result = Assert.Single(screen._defence.Items)._result;
        Assert.Equal((true, false), (result._winViews[0].IsActiveSelf, result._lostViews[0].IsActiveSelf));
        Assert.EndsWith("-3", result._amountLabel.Text);

        Stage Enter(string player)
        {
            var stage = WorldPlay.Enter(
                _ => ServerSetup.Use(server.Address), Path.Combine(_folder.FullName, player), Profile.Shipped, level: 6,
                save: data =>
                {
                    // Runs at every entry, but fills the save just once: A's return must keep his
                    // base and his synced score instead of starting from 100 again.
                    if (!League.CachedForDefenceApi) StartWith(data, brainPower: 100);
                    // Keeps generated attacks away, so B's raid is the single one in A's list.
                    BaseDefence.Tables.RevengeConfigs = [];
                });
            Sync(stage);
            return stage;
        }

        static void Sync(Stage stage) =>
            stage.Await(TestGame.Service<BaseSyncHandler>().ForceSync(CancellationToken.None));
    }
}
