/*
 * Checks how GameEventController counts events, keeps records and tells listeners. Values sent
 * through Hub change a total stored in Prefs and a session value, and registered listeners such as
 * Hear collect what they are told in _heard. Tests that need an earlier total write it to Prefs
 * before they first touch Hub.
 */
namespace Grimhold.Tests;

public sealed class GameEventTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly List<float> _heard = [];

    /// <summary>
    /// Read anew at each use, so no test holds on to an instance from an earlier Stage.
    /// </summary>
    private static GameEventController Hub => GameEventController.instance;

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// The keys don't follow from the enum names by one rule: EnemyKillOnFever is stored as
    /// EnemyKillFever and Collect_Gems1 as CollectGem1. Changing a key would cut players off from
    /// their stored totals.
    /// </summary>
    [Theory]
    [InlineData(GameEvent.EnemyKill, "GameEvent_EnemyKill")]
    [InlineData(GameEvent.EnemyKillOnFever, "GameEvent_EnemyKillFever")]
    [InlineData(GameEvent.EnemyKill_Fire, "GameEvent_EnemyKill_Fire")]
    [InlineData(GameEvent.Collect_Pack_Gems, "GameEvent_CollectPackGems")]
    [InlineData(GameEvent.Collect_Gems1, "GameEvent_CollectGem1")]
    [InlineData(GameEvent.Collect_BrainOrb, "GameEvent_CollectBrainOrb1")]
    public void Values_add_to_the_stored_total_and_are_heard_once_each(GameEvent counted, string key)
    {
        Prefs.SetFloat(key, 10);
        Hub.Register(counted, Hear);
        // Both registrations make equal delegates, with the same target and method, so the second
        // must add nothing.
        Hub.Register(counted, Hear);

        Hub.SendEvent(counted, 1);
        Hub.SendEvent(counted, 2);

        // The total is 10 + 1 + 2 = 13, while the session leaves out the stored 10.
        Assert.Equal((13, 3, 13), (Hub.GetValue(counted), Hub.GetSessionValue(counted), Prefs.GetFloat(key)));
        Assert.Equal([1, 2], _heard);
    }

    [Fact]
    public void A_record_is_told_only_when_it_beats_the_best_since_launch()
    {
        Prefs.SetFloat("GameEvent_MaxDamageDealt", 100);
        Hub.Register(GameEvent.MaxDamageDealt, Hear);

        // 40 and 60 are told although 100 is stored, because each beats the best since launch; 30
        // does not. The stored record stays at 100 until 500 beats it.
        foreach (var damage in (float[])[40, 60, 30]) Hub.SendEvent(GameEvent.MaxDamageDealt, damage);
        Assert.Equal(100, Hub.GetValue(GameEvent.MaxDamageDealt));
        Hub.SendEvent(GameEvent.MaxDamageDealt, 500);

        Assert.Equal([40, 60, 500], _heard);
        Assert.Equal(500, Hub.GetValue(GameEvent.MaxDamageDealt));
    }

    [Fact]
    public void A_listener_that_leaves_or_fails_while_it_is_told_harms_nobody()
    {
        _stage.ExpectError("broken listener");
        // Leave is registered ahead of Hear, so its removal and its exception both happen before
        // Hear's turn. Each hears the first 1, and only Hear gets the 2.
        Hub.Register(GameEvent.EnemyKill, Leave);
        Hub.Register(GameEvent.EnemyKill, Hear);

        Hub.SendEvent(GameEvent.EnemyKill, 1);
        Hub.SendEvent(GameEvent.EnemyKill, 2);

        Assert.Equal([1, 1, 2], _heard);

        void Leave(GameEvent counted, float value)
        {
            Hear(counted, value);
            Hub.Unregister(counted, Leave);
            throw new InvalidOperationException("broken listener");
        }
    }

    [Fact]
    public void Amounts_beyond_a_float_leave_a_total_that_can_be_stored()
    {
        // 10 to the power of 50 exceeds the float range of about 3.4e38 and would become infinity.
        // The total stops at float.MaxValue, also when more is added.
        Hub.SendAmount(GameEvent.DamageDealt, BigInteger.Pow(10, 50));
        Hub.SendAmount(GameEvent.DamageDealt, BigInteger.Pow(10, 50));

        Assert.Equal(float.MaxValue, Hub.GetValue(GameEvent.DamageDealt));
    }

    [Fact]
    public void An_event_without_a_count_is_reported_and_reads_zero()
    {
        _stage.ExpectError("Getting value of unknown event 'None'");

        Assert.Equal(0, Hub.GetValue(GameEvent.None));
    }

    private void Hear(GameEvent counted, float value) => _heard.Add(value);
}
