/*
 * Takes a snapshot of what the game has saved, lets an event happen, takes another and compares
 * the two with the losses that SaveTable and LootUtility declare. A snapshot maps a place, written
 * as record and member, Preferences and key, or Wallet and loot type, to its text; LossesOf turns
 * such a place back into its declared losses. UseThisWorld must come before the first snapshot,
 * and after any change of world, since it files its entries under the current level. Places
 * without a real value are left out, so being cleared and being absent are the same.
 */
using Grimhold.Content;
using Newtonsoft.Json.Linq;

namespace Grimhold.Tests;

/// <summary>What is left of a late game after each event, against the table that says so.</summary>
public sealed class LossTests : IDisposable
{
    /// <summary>The keys of things in this world, beside those that are there already.</summary>
    private const string Mark = "thingWorld_";

    /// <summary>
    /// Holds the user folders and the server's folder, so that games started one after the other in
    /// a test meet the same account.
    /// </summary>
    private readonly ScratchFolder _root = new();

    public void Dispose() => _root.Dispose();

    [Theory]
    [InlineData(Profile.Shipped, SaveLoss.Death)]
    [InlineData(Profile.Shipped, SaveLoss.Restart)]
    [InlineData(Profile.Shipped, SaveLoss.NextWorld)]
    [InlineData(Profile.Shipped, SaveLoss.NextWorld | SaveLoss.Prestige)]
    [InlineData(Profile.Classic, SaveLoss.Restart)]
    [InlineData(Profile.Classic, SaveLoss.NextWorld | SaveLoss.Prestige)]
    public void Each_event_takes_what_the_table_says_and_nothing_else(Profile profile, SaveLoss loss)
    {
        using var stage = LateSave.Enter(profile);
        // Finishing a world also brings prestige only in the last one, so these cases go there
        // first.
        if (loss.HasFlag(SaveLoss.Prestige)) stage.GoToWorld(Levels.worldsCount);
        stage.ReturnToPlay();
        UseThisWorld();
        stage.Run(1);
        var before = WhatIsSaved();

        // The final branch serves NextWorld with and without Prestige; which of them happens
        // depends on the world entered above.
        if (loss == SaveLoss.Death) Strike(int.MaxValue);
        else if (loss == SaveLoss.Restart) SettingsController.PerformLevelReset();
        else PlayerFinishActions.instance.DoFinishAction(id: 7);
        stage.Run(3);
        stage.ReturnToPlay();

        var after = WhatIsSaved();
        // Taken entries are compared with their value, kept ones by place alone. A taken count
        // that went from 50 to 3 passes and one still at 50 fails, while a kept one may change but
        // not vanish.
        var (taken, kept) = (before.Where(saved => IsTaken(saved.Key)), before.Keys.Where(place => !IsTaken(place)));
        // Without a few places to lose, the check that none survived would pass on nothing.
        Assert.True(taken.Count() > 3);
        Assert.Empty(taken.Intersect(after));
        Assert.Empty(kept.Except(after.Keys));

        // One shared flag is enough: with NextWorld and Prestige together, a place lost by either
        // counts as taken.
        bool IsTaken(string place) => (LossesOf(place) & loss) != 0;
    }

    [Theory]
    [InlineData(Profile.Shipped)]
    [InlineData(Profile.Classic)]
    public void Another_save_takes_the_place_of_all_that_does_not_belong_to_the_device(Profile profile)
    {
        Dictionary<string, string> other;
        using (var stage = Enter(SwitchLoginOn, Path.Combine(_root.Path, "A"), profile))
        {
            stage.ReturnToPlay();
            stage.EnterAccountName("G");
            stage.ExpectToast("account_signin_success");
            // This is the save the account holds from now on, which the second game will be
            // offered.
            other = WhatIsSaved();
        }

        using var late = LateSave.Enter(
            profile, arrange: SwitchLoginOn, userFolder: Path.Combine(_root.Path, "B"));
        UseThisWorld();
        var before = WhatIsSaved();
        late.EnterAccountName("G");
        late.PressWhenShown("Keep Cloud");
        late.RunThroughReload();

        var after = WhatIsSaved();
        // Entries that are the same in both saves are set aside first, as they rightly show up
        // again. Anything else left over from the old save fails.
        Assert.Empty(before.Where(saved => IsPartOfSave(saved.Key)).Except(other).Intersect(after));
        Assert.Empty(before.Keys.Where(place => !IsPartOfSave(place)).Except(after.Keys));
    }

    [Fact]
    public void Whoever_signs_out_and_in_again_has_everything_back_that_is_his()
    {
        using var stage = LateSave.Enter(arrange: SwitchLoginOn, userFolder: Path.Combine(_root.Path, "A"));
        UseThisWorld();
        stage.EnterAccountName("G");
        stage.ExpectToast("account_signin_success");
        stage.ReturnToPlay();
        var before = WhatIsSaved();

        stage.PressInSettings("Sign out");
        stage.PressWhenShown("Primary");
        stage.RunThroughReload();
        stage.ReturnToPlay();
        // Shows that signing out really cleared the save; otherwise the return of everything below
        // would mean nothing.
        Assert.True(WhatIsSaved().Count < before.Count / 2);

        stage.EnterAccountName("G");
        stage.PressWhenShown("Keep Cloud");
        stage.RunThroughReload();
        Assert.Empty(before.Keys.Where(IsPartOfSave).Except(WhatIsSaved().Keys));
    }

    private void SwitchLoginOn(Stage stage)
    {
        LocalServer.Start(Path.Combine(_root.Path, "server"));
        Setting<CustomKillSwitches>().LoginActive = true;
    }

    private static bool IsPartOfSave(string place) => LossesOf(place).HasFlag(SaveLoss.OtherSave);

    private static void UseThisWorld()
    {
        // At level 12 this gives thingWorld_12. It contains World_, by which WhatIsSaved
        // recognises a map kept by world, and starts with Mark, by which it picks the entry out.
        var (thing, saved) = (Mark + Levels.totalLvl, GameModeController.SaveData);
        saved.SetPierce(thing, 1);
        saved.SetExchangerLimit(thing, "press", 3);
        saved.SetLineExchangerLimit(thing, "line", 2);
        saved.SetLineExchangerStep(thing, "line", 1);
        saved.AddLootSaveData(thing, LootType.Key_1, Vector3.One, out _);
        saved.SetButtonActive(thing, "lever", true);
        saved.SetPlayerPosition(thing, Vector3.One);
        saved.SetQuestState(thing, true);
        saved.SetStepQuestState(thing, true);
        saved.SetQuestStep(thing, 2);
        saved.SetTurretState(thing, isKilled: false);
        DataManager.Instance.Get<RoomProgressDataContainer>().SetRoomOpen(thing);
        Wallets.AddLoot(LootType.Brick_1, 5, Gift, wallet: thing);
        Prefs.SetBool(thing, true);

        Give(ZoneOf(AllRooms[1]).reqLootDatas[0].lootType, 50);
        HelpersController.SaveData.SetTimer(HelperType.Damage, 30);
        DataManager.Instance.Get<CoreWeaponProgressData>().SetWeaponLevel(WeaponType.Shotgun, 2);

        // Figures that the fights after the event do not come to by chance.
        DataManager.Instance.Get<CoreWeaponProgressData>().HeldStrength = 1.23;
        var run = DataManager.Instance.Get<RogueliteData>();
        run.CountKill(exp: 1);
        run.StageKillCount += 1000;
    }

    /// <summary>
    /// Splits at the first dot only, so Preferences.a.b yields the key a.b. The two fixed names
    /// must come before the general pattern, which would otherwise take them for records. A place
    /// without a dot throws.
    /// </summary>
    private static SaveLoss LossesOf(string place) => place.Split('.', 2) switch
    {
        ["Preferences", var key] => SaveTable.LossesOfPreference(key),
        ["Wallet", var kind] => LootUtility.LossesOf(Enum.Parse<LootType>(kind)),
        [var record, var member] => SaveTable.LossesOfMember(record, member),
        _ => throw new ArgumentException(place),
    };

    /// <summary>The places that hold something, with its text. Of what is kept by world, only the marks.</summary>
    private static Dictionary<string, string> WhatIsSaved()
    {
        // A null member becomes an empty text, which IsSomething counts as nothing.
        var members =
            from record in DataManager.Instance.Containers
            from member in Json.MembersOf(record)
            let value = JToken.FromObject(member.Value ?? "", Json.Serializer())
            select ($"{record.GetType().Name}.{member.Name}", value);
        var preferences =
            from kind in JObject.Parse(Prefs.Export(_ => true).Value).Values()
            from preference in kind.Cast<JProperty>()
            select ("Preferences." + preference.Name, preference.Value);
        var wallet =
            from type in LootUtility.LootTypes
            select ($"Wallet.{type}", (JToken)Owned(type));

        var saved = new Dictionary<string, string>();
        foreach (var (place, value) in members.Concat(preferences).Concat(wallet))
        {
            // Of a map with entries for World_3 and thingWorld_12 only the second is looked at, so
            // what other worlds have stored cannot hide a loss in this one. A map without such
            // names, like any other value, is taken whole.
            var marks = value is JObject map && map.Properties().Any(entry => entry.Name.Contains("World_"))
                ? [.. map.Properties().Where(entry => entry.Name.StartsWith(Mark))]
                : (JToken[])[value];
            // A wallet kind that falls to 0 therefore disappears from the snapshot, just like a
            // deleted preference.
            if (marks.Any(IsSomething)) saved[place] = string.Concat(marks.Select(mark => $"{mark}"));
        }

        return saved;
    }

    /// <summary>
    /// Searches containers to the bottom: [0, {"a": false}] is nothing, [0, 2] is something, and an
    /// empty container is nothing.
    /// </summary>
    private static bool IsSomething(JToken value) => value is JContainer all
        ? all.Children().Any(IsSomething)
        : $"{value}" is not ("" or "0" or "-1" or "False");
}
