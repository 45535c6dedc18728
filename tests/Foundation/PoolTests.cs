/*
 * Checks the object pools, from the plain generic pool up to the pool of scene components and the
 * spawner that picks a pool by prefab name. A pool hands out an idle object if it has one and
 * otherwise makes a new one, so the tests follow objects by reference through get, release and
 * disposal. Hooks write to a shared list of texts, and the order of that list is what many tests
 * compare. The list and the name counter belong to one test only, since xUnit makes a new instance
 * for each.
 */
using HelperSystems.PoolingSystem.Derived;
using PoolingSystem.source.Bases;

namespace Grimhold.Tests;

public sealed class PoolTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly List<string> _told = [];
    /// <summary>
    /// Items are named A, B, C in order of creation, which makes an order of disposal readable as a
    /// string.
    /// </summary>
    private char _nextName = 'A';

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_released_object_is_handed_out_again_and_the_hooks_come_in_order()
    {
        var pool = new Pool<Item>(
            Make, onGet: _ => _told.Add("get"), onReleased: _ => _told.Add("released"))
        {
            OnGet = _ => _told.Add("OnGet"),
            OnReleased = _ => _told.Add("OnReleased"),
        };

        var item = pool.GetObject();
        pool.ReleaseObject(item);
        // The second release of an idle object must be ignored; otherwise the hooks would be told
        // twice and the item could be handed out to two users.
        pool.ReleaseObject(item);

        Assert.Same(item, pool.GetObject());
        Assert.Equal(["get", "OnGet", "released", "OnReleased", "get", "OnGet"], _told);
    }

    [Fact]
    public void Equal_objects_are_still_told_apart()
    {
        // Both items are equal by value because Item is a record, so the pool has to compare
        // references to drop the right one.
        var pool = new Pool<Item>(() => new Item('A'));
        var (first, second) = (pool.GetObject(), pool.GetObject());

        pool.DisposeObj(first);

        Assert.Same(second, Assert.Single(pool.PooledObjects));
        Assert.Equal(1, pool.BusyObjectCount);
    }

    [Fact]
    public void A_full_pool_evicts_the_first_busy_slot_which_is_not_always_the_oldest()
    {
        var pool = new Pool<Item>(Make, Note, maxSize: 2);
        for (var i = 0; i < 4; i++) pool.GetObject();
        // The slots go from [A, B] to [C, B] to [D, B]. C takes over the first slot from A and is
        // evicted next, although B is older.
        Assert.Equal(["A", "C"], _told);

        pool.ReleaseAll();
        // Unlike GetObject, InsertObject makes no room in a full pool but throws, even when the
        // objects in it are idle.
        Assert.Throws<InvalidOperationException>(() => pool.InsertObject(Make()));
        Assert.Equal(2, pool.AvailableObjectCount);
    }

    /// <summary>
    /// The share is taken of all 10 objects and rounded half to even: 0.25 gives 2.5 and so 2, 0.75
    /// gives 7.5 and so 8. A negative share disposes of nothing.
    /// </summary>
    [Theory]
    [InlineData(-1, "")]
    [InlineData(0.25f, "JI")]
    [InlineData(0.75f, "JIHGABCD")]
    public void Trimming_takes_the_longest_idle_first_and_then_the_busy(float share, string disposed)
    {
        var pool = new Pool<Item>(Make, Note);
        var items = Enumerable.Range(0, 10).Select(_ => pool.GetObject()!).ToList();
        // J is released first and has therefore been idle longest. Once J, I, H and G are gone,
        // the busy ones follow from the first slot on: A, B, C, D.
        pool.ReleaseObject([items[9], items[8], items[7], items[6]]);

        pool.DisposePooledObjects(share);

        Assert.Equal(disposed, string.Concat(_told));
    }

    [Fact]
    public void A_failing_factory_is_logged_and_leaves_the_pool_empty()
    {
        // The error has to be announced before the call that logs it.
        _stage.ExpectError("Couldn't register object!");
        var pool = new Pool<Item>(() => null!);

        Assert.Null(pool.GetObject());
        Assert.Equal(0, pool.PooledObjectCount);
    }

    [Fact]
    public void A_cloned_dictionary_holds_the_template_as_it_is_now()
    {
        var template = new Dictionary<string, int> { ["a"] = 1 };
        var pool = new DictionaryClonePool<string, int>(template);
        var used = pool.GetObject()!;
        used["b"] = 2;
        pool.ReleaseObject(used);
        // The template changes after the release, so the contents must be taken over on the next
        // get, and the user's "b" must be gone by then.
        template["a"] = 3;

        Assert.Equal(template, pool.GetObject());
    }

    [Fact]
    public void A_reused_copy_is_seen_inactive_under_its_old_parent_before_it_moves()
    {
        var pool = new MonoPool<Rotator>(Template("Icon"), onSpawn: _ => _told.Add("new"),
            onGet: icon => _told.Add($"get {icon.Object.Parent!.Name} {icon.Object.IsActive}"),
            onRelease: icon => _told.Add($"release {icon.Object.IsActive}"));
        var icon = pool.Spawn(new SceneObject("Left").Transform)!;
        pool.DeSpawn(icon);

        Assert.Same(icon, pool.Spawn(new SceneObject("Right").Transform));
        // The get hook of a reused copy runs before it is moved and activated, hence "Left False".
        // The release hook runs while the copy is still active.
        Assert.Equal(["new", "get Left True", "release True", "get Left False"], _told);
        Assert.Equal(("Right/Icon", true), (icon.Object.Path, icon.Object.IsActive));
    }

    [Fact]
    public void Copies_that_were_destroyed_meanwhile_are_forgotten()
    {
        var pool = new MonoPool<Rotator>(Template("Icon"));
        var icons = Enumerable.Range(0, 3).Select(_ => pool.Spawn(null)!).ToList();
        icons[0].Object.Destroy();
        _stage.Step();

        // Clearing returns the living copies to the pool and must pass over the destroyed one.
        pool.Clear();
        Assert.Empty(pool.SpawnedObjects);
        Assert.False(icons[2].Object.IsActive);

        // Now an idle copy is destroyed behind the pool's back; the next spawn has to skip it and
        // return the one that is left.
        icons[2].Object.Destroy();
        Assert.Same(icons[1], pool.Spawn(null));
    }

    [Fact]
    public void A_spawner_keeps_its_objects_under_one_holder_and_knows_their_templates()
    {
        _stage.ExpectError("Couldn't find the prefab: Rock!");
        var spawner = new ObjectSpawner();
        spawner.AddPrefab("Coin", Template("Coin"));
        var adopted = new SceneObject("Loose").Add<Rotator>();
        // Registering puts a foreign object into the prefab's pool as idle, so it is not listed as
        // spawned until the next Spawn hands it out.
        spawner.Register("Coin", adopted);
        Assert.Empty(spawner.SpawnedObjects);

        Assert.True(spawner.Spawn<Rotator>("Coin", out var coin));
        Assert.Same(adopted, coin);
        // The adopted object was called "Loose" and now bears the name of its prefab.
        Assert.Equal("SpawnedObjects-Stage/Coin", coin.Object.Path);
        Assert.Same(coin.Object.Parent, spawner.Spawn("Coin", null)!.Object.Parent);
        Assert.Null(spawner.Spawn("Rock", null));

        Assert.Same(coin, spawner.ReturnFirst<Rotator>());
        Assert.Equal(2, spawner.ReturnAll<Rotator>().Length);
        spawner.Clear();
        Assert.Empty(spawner.SpawnedObjects);
        // Clear only makes the objects idle; a share of 1 then destroys them all.
        spawner.DisposePooledObjects<Rotator>(1);
        Assert.False(coin.IsAlive());
    }

    [Fact]
    public void Objects_enter_a_pool_only_with_an_input_of_their_own()
    {
        _stage.ExpectError("num of objects[2] & inputs[1] aren't equal!");
        var pool = new PoolBase<string, Item>(_ => Make());

        // Objects and inputs are paired by position. The mismatch is logged, the first pair still
        // goes in, and the object without an input stays out.
        pool.InsertObjects([new Item('x'), new Item('y')], ["only"]);

        Assert.Equal('x', Assert.Single(pool.PooledObjects).Name);
    }

    private static Rotator Template(string name) => SceneObject.Template(name).Add<Rotator>();

    private Item Make() => new(_nextName++);

    private void Note(Item item) => _told.Add($"{item.Name}");

    private sealed record Item(char Name);
}
