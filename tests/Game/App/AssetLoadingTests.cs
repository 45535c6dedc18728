/*
 * Tests how assets are loaded, shared and given back, from single references and loaders up to
 * containers, the packed-asset handler and the scene button. xUnit builds a new instance for each
 * case, so the constructor registers the two templates and fills the Bestiary anew, and Dispose
 * ends the Stage. Tests start a load, let it run with Await, Step or RunUntil, and then ask the
 * Assets registry whether a key is still requested. Small private subclasses at the end close the
 * generic types or record their callbacks.
 */
using Game.Loading.AssetLoading;
using Gameplay.Core.Levels.Data;

namespace Grimhold.Tests;

public sealed class AssetLoadingTests : IDisposable
{
    private const string Key = "Enemies/Rat";

    private readonly Stage _stage = Stage.Start();
    private readonly Bestiary _bestiary = new() { FallBack = SceneObject.Template("Dummy").Add<Beast>() };

    public AssetLoadingTests()
    {
        Assets.Register(Key, () => SceneObject.Template("Rat").Add<Beast>().Object);
        Assets.Register("Empty", () => SceneObject.Template("Empty"));
        _bestiary.Add("rat", Key);
    }

    /// <summary>
    /// True as long as somebody holds a request for the rat template, which makes it the probe for
    /// late and early releases.
    /// </summary>
    private static bool IsHeld => Assets.IsRequested<SceneObject>(Key);

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_template_is_given_back_with_its_last_requester_and_can_be_loaded_again()
    {
        var rat = _bestiary.GetPrefab("cellar", "rat");
        // The cellar asks twice but counts once: its single release below is enough to free the
        // template.
        _bestiary.GetPrefab("cellar", "rat");
        _bestiary.GetPrefab("attic", "rat");

        _bestiary.ReleasePrefab("stranger", "rat");
        _bestiary.ReleasePrefab("attic", "rat");
        Assert.True(IsHeld);
        _bestiary.ReleasePrefab("cellar", "rat");
        Assert.False(IsHeld);

        Assert.Same(rat, _bestiary.GetPrefab("attic", "rat"));
        _bestiary.ReleaseAll();
        Assert.False(IsHeld);
    }

    [Fact]
    public void An_unknown_key_gets_the_fallback_and_of_two_equal_keys_the_first_wins()
    {
        _stage.ExpectError("Duplicate asset rat!");
        _stage.ExpectError("[Bestiary] Couldn't find prefab for bat, returning fallback!");
        // This template has no Beast, so the lookup below could not name a Rat if the second entry
        // had replaced the first.
        _bestiary.Add("rat", "Empty");

        Assert.Equal("Rat", _bestiary.GetPrefab(this, "rat")!.Object.Name);
        Assert.Equal("Dummy", _bestiary.GetPrefab(this, "bat")!.Object.Name);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_release_during_a_load_waits_for_it_and_is_called_off_by_a_new_request(bool asksAgain)
    {
        var reference = new PrefabReference<Beast>(Key);
        var load = reference.LoadPrefabAsync();
        // The load is still under way here, so the release can only be noted. Without a new
        // request it takes effect when the load ends, and the awaited result is null; a new
        // request cancels it, and all three flags are true.
        reference.ReleasePrefab();
        if (asksAgain) load = reference.LoadPrefabAsync();

        var rat = _stage.Await(load);

        Assert.Equal((asksAgain, asksAgain, asksAgain), (rat is not null, reference.IsLoaded, IsHeld));
    }

    /// <summary>
    /// Nothing is registered as Missing, while Empty exists but lacks the Beast component; both end
    /// in null and not in an exception.
    /// </summary>
    [Theory]
    [InlineData("Missing")]
    [InlineData("Empty")]
    public void A_failed_load_ends_with_nothing_and_an_error(string key)
    {
        _stage.ExpectError($"'{key}'");
        var reference = new PrefabReference<Beast>(key);

        Assert.Null(_stage.Await(reference.LoadPrefabAsync()));
        Assert.False(reference.IsLoaded);
    }

    [Fact]
    public void A_cancelled_wait_answers_nothing_while_the_load_goes_on()
    {
        // The token is cancelled from the start, so only the wait ends with null; the request
        // stays, and the rat is held after the step.
        Assert.Null(_stage.Await(_bestiary.GetPrefabAsync(this, "rat", new CancellationToken(true))));

        _stage.Step();

        Assert.True(IsHeld);
    }

    [Fact]
    public void A_loader_tells_of_each_real_load_and_release_once_and_a_look_at_its_asset_holds_nothing()
    {
        var loader = new TellingLoader();
        Assert.Equal(("Rat", false), (loader.EditorAsset?.Name, IsHeld));

        var load = loader.LoadAssetAsync();
        // LoadAsset is evaluated first, so it runs while the asynchronous load is pending. Both
        // must give the same object and together report one load.
        Assert.Same(loader.LoadAsset(), _stage.Await(load));
        loader.ReleaseAsset();
        loader.ReleaseAsset();
        loader.ResetParameters();

        Assert.Equal(["loaded", "released", "reset"], loader.Told);
    }

    [Fact]
    public void The_handler_is_ready_when_all_packed_assets_have_loaded_or_failed_and_releases_them_at_the_end()
    {
        _stage.ExpectError("'Missing'");
        // The missing key stands between two good ones, so its failure must not keep the last one
        // from loading.
        Assets.Register(() => new Pack("Empty", "Missing", Key));
        var container = new Container();
        container.BindService<PackedAssetLoadingHandler>();
        container.Bind<ScriptableObjectAssetLoader<Pack>>().AsInterfaces().FromFactory(_ => new(nameof(Pack)));
        container.Start();

        _stage.RunUntil(() => container.Resolve<PackedAssetLoadingHandler>().InitFinished);
        _stage.Step();

        var pack = Assets.Get<Pack>();
        Assert.Same(pack, container.Resolve<IPackedAsset<Pack>>().Asset);
        // Failed keys are left out and the order of the others is kept. Assets carry template
        // names while the dictionary uses the keys, hence Rat here and Enemies/Rat below.
        Assert.Equal(["Empty", "Rat"], pack.Assets.Select(template => template.Name));
        Assert.Equal(["Empty", Key], pack.AssetDictionary.Keys);
        Assert.True(pack.Contains(Key) && !pack.Contains("Missing"));
        Assert.True(pack.TryGetAsset(Room.Empty, out var room) && room.Name == "Empty");
        container.Dispose();
        Assert.False(IsHeld);
    }

    [Fact]
    public void The_scene_button_takes_its_requests_in_turn_and_recovers_from_a_failed_load()
    {
        // One error for each of the two loads tried before the scene is registered; the unload
        // queued behind the second has nothing to close and tells nothing.
        for (var i = 0; i < 2; i++) _stage.ExpectError("There is no scene 'Map'");
        var button = new SceneObject("Button").Add(new AddressableSceneButton { sceneToLoad = "Map" });
        var told = new List<string>();
        button.onSceneLoaded.Add(() => told.Add("loaded"));
        button.onSceneUnloaded.Add(() => told.Add("unloaded"));
        _stage.Await(button.LoadSceneAsync());
        _stage.Await(Task.WhenAll(button.LoadSceneAsync(), button.UnloadSceneAsync()));
        Assert.Empty(told);

        Scenes.Register("Map", _ => { });
        // This Map belongs to the test and not to the button, so it has to outlive the button at
        // the end.
        _stage.Await(Scenes.Load("Map", LoadMode.Additive));

        _stage.Await(Task.WhenAll(button.LoadSceneAsync(), button.UnloadSceneAsync()));
        button.LoadScene();
        _stage.RunUntil(() => told.Count == 3);
        Assert.Equal(["loaded", "unloaded", "loaded"], told);

        button.Object.Destroy();
        _stage.Step(2);
        Assert.Single(Scenes.Loaded, scene => scene.Name == "Map");
    }

    [Fact]
    public void A_data_asset_is_held_from_its_load_to_its_release()
    {
        _stage.ExpectError("Couldn't return asset, reference is not yet loaded!");
        Assets.Register("Prices", () => new Material());
        var shelf = new Shelf();
        shelf.Add("prices", "Prices");
        var reference = new ScriptableObjectReference<Material>("Prices");
        Assert.Null(reference.Asset);

        Assert.Same(reference.Load(), _stage.Await(reference.LoadAsync()));
        // The shelf is a holder of its own, so releasing the reference below leaves the asset
        // requested until the shelf lets go too.
        Assert.Same(reference.Asset, _stage.Await(shelf.GetAssetAsync(this, "prices")));
        Assert.True(reference.IsAllLoadingFinished());

        reference.Release();
        Assert.True(Assets.IsRequested<Material>("Prices") && !reference.IsAllLoadingFinished());
        shelf.ReleaseAsset(this, "prices");
        Assert.False(Assets.IsRequested<Material>("Prices"));
    }

    [Theory]
    [InlineData("World_7", "7")]
    [InlineData("World_12_Night", "12")]
    [InlineData("Meadow", "0")]
    public void A_world_is_known_by_the_number_in_its_name(string name, string identifier) =>
        Assert.Equal(identifier, WorldPrefabContainer.GetAssetIdentifier(SceneObject.Template(name).Add<World>()));

    private enum Room
    {
        Empty,
    }

    private sealed class Beast : SceneComponent;

    private sealed class Shelf : ScriptableAssetReferenceContainer<StringScriptableAssetPair<Material>, Material>;

    private sealed class Bestiary : ScriptablePrefabReferenceContainer<StringPrefabPair<Beast>, Beast>;

    private sealed class TellingLoader() : AssetReferenceLoader<SceneObject>(Key)
    {
        public List<string> Told { get; } = [];

        protected override void OnAssetLoaded() => Told.Add("loaded");

        protected override void OnAssetReleased() => Told.Add("released");

        protected override void OnParamsReset() => Told.Add("reset");
    }

    private sealed class Pack(params string[] keys) : AddressableAssetContainer<SceneObject>(keys);
}
