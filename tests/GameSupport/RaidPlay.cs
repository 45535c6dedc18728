using Gameplay.GridSystemAdapter.Save.Data.Base;
using Grimhold.Debug;

namespace Grimhold.Tests;

/// <summary>Test shortcuts into and through a raid.</summary>
public static class RaidPlay
{
    public static BaseInvasionHandler Invasion => BaseInvasionHandler.instance;

    public static BaseAttackDefenceCacheData League => DataManager.Instance.Get<BaseAttackDefenceCacheData>();

    public static int BrainPower => (int)BaseDefence.Save.Score;

    /// <summary>Makes the rules take the running scene for a raid, or no longer. Nothing is loaded or shown.</summary>
    public static void PretendRaid(bool isRaid = true) => Invasion.SetCurrent(isRaid ? new UserBaseRankedData() : null);

    /// <summary>A bot with an empty base of level 1.</summary>
    public static UserBaseRankedData Bot(int score, string name = "Bot") =>
        new UserBaseData { PlayerScore = score, PlayerBaseName = name, BaseLevel = 1 }.ToBot();

    /// <summary>
    /// For the saved game of a player who has been at home: so much brain power, and as many orbs in the wallet.
    /// </summary>
    public static void StartWith(DataManager data, int brainPower)
    {
        HubPlay.SkipTutorial(data);
        League.CachedForDefenceApi = true;
        BaseDefence.Save.SetScore((uint)brainPower);
        HeroPlay.Wallets.AddLoot(LootType.BrainOrb, brainPower, HeroPlay.Gift);
    }

    /// <summary>Asks for a raid, and steps until the start screen has gone and the clock runs.</summary>
    public static void Raid(this Stage stage, UserBaseRankedData target)
    {
        TestGame.Service<SignalBus>().Fire(new BaseSignals.InvadeBaseRequestSignal(target));
        stage.RunIntoRaid();
    }

    public static void RunIntoRaid(this Stage stage)
    {
        stage.RunUntil(() => Scenes.Find<BaseInvasionStartScreen>() is not null);
        stage.RunUntil(() => Scenes.Find<BaseInvasionStartScreen>() is null);
    }

    /// <summary>The scripted player raids, with his stats and his pistol at one level. Returns the rating.</summary>
    public static int PlayRaid(this Stage stage, UserBaseRankedData target, int level, int seed = 1)
    {
        foreach (var stat in BaseDefence.PlayerUpgrades) BaseDefence.Save.SetUpgradeLevel($"{stat}", (uint)level);
        BaseDefence.Save.SetUpgradeLevel($"{WeaponType.Gun}", (uint)level);
        stage.Raid(target);

        var player = new ScriptedPlayer(Temperament.Newcomer, seed);
        while (Invasion.IsAttacking)
        {
            player.Act();
            stage.Step();
        }

        player.LetGo();
        return target.UserBase.BaseDefenseRating;
    }

    /// <summary>In the hub: steps until the grid has all its services, which start one after another.</summary>
    public static void RunUntilGridStands(this Stage stage) => stage.RunUntil(
        () => Scenes.Find<ObjectContext>()?.Container?.Resolve<InitializablesManager>().AllInitFinished == true);

    public static void RunOutTheClock() => Scenes.Find<TimerBehaviour>()!.SetSecondsTime(0.01f);

    public static BaseInvasionResultScreen RunUntilResult(this Stage stage)
    {
        stage.RunUntil(() => Scenes.Find<BaseInvasionResultScreen>()?.GetState() == ScreenState.Opened);
        return Scenes.Find<BaseInvasionResultScreen>()!;
    }
}
