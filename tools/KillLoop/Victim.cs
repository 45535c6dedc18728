using Grimhold.Content;

namespace Grimhold.KillLoop;

/// <summary>
/// The real game without a picture, saving numbered saves as fast as it can. It prints the number that it has
/// loaded, and then that of each finished save.
/// </summary>
internal static class Victim
{
    /// <summary>Each save writes its number this often, so that a file made of two saves would show.</summary>
    private const int Marks = 2000;

    private const string Wallet = "kill_loop";

    private static readonly string[] Keys = [.. Enumerable.Range(0, Marks).Select(mark => $"kill_loop_{mark}")];

    public static void PlayUntilKilled(string userFolder)
    {
        Loop.Begin(seed: 1, new UnseenDesktop(), userFolder);
        GrimholdGame.Start();

        // Otherwise most kills would come while the world is built, and few while it is saved.
        StepUntil(() => !GameController.isOnLoading);

        var data = DataManager.Instance;
        var world = data.Get<CoreGameplayDataContainer>();
        var wallets = data.Get<LootDataContainer>();

        // Each save also adds a coin to a wallet, which is another file.
        var coins = (int)wallets.GetLootFrom(Wallet, LootType.Coin_1);
        var numbers = Keys.Select(world.GetQuestStep).Append(coins).Distinct().ToArray();
        Console.WriteLine(numbers.Length == 1 ? numbers[0] : "a mixture of saves");

        for (var number = numbers[0] + 1; ; number++)
        {
            foreach (var key in Keys) world.SetQuestStep(key, number);
            wallets.AddLootTo(Wallet, LootType.Coin_1, 1, new(Placement.debug));
            data.SaveNextFrame();
            StepUntil(() => !world.IsLocalMarkedDirty);
            Console.WriteLine(number);
        }
    }

    private static void StepUntil(Func<bool> test)
    {
        while (!test()) Loop.Step(Time.FrameLength);
    }
}
