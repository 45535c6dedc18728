namespace Grimhold.Meta;

/// <summary>What an offer's screen needs of the look of its event.</summary>
public interface IInfiniteOfferAssetBundle
{
    InfiniteOfferQueueView? QueueViewPrefab { get; }

    InfiniteOfferStepView? StepViewPrefab { get; }

    Type GetScreenType();

    /// <summary>Null for an event without an introduction.</summary>
    Type? GetIntroType();
}

/// <summary>The templates and screens of one event.</summary>
/// <param name="screenType">The full name of the interface of its screen.</param>
/// <param name="introScreenType">The same for its introduction, if it has one.</param>
public sealed record InfiniteOfferAssetBundle(string Identifier, string screenType = "", string introScreenType = "")
    : IInfiniteOfferAssetBundle, IIdentifiableData
{
    private readonly Lazy<Type?> _screen = new(() => FindScreen(screenType));
    private readonly Lazy<Type?> _intro = new(() => FindScreen(introScreenType));

    public InfiniteOfferScreenWidget? WidgetPrefab { get; set; }

    public InfiniteOfferQueueView? QueueViewPrefab { get; set; }

    public InfiniteOfferStepView? StepViewPrefab { get; set; }

    public Type GetScreenType() => _screen.Value ?? typeof(IDefaultInfiniteOfferScreen);

    public Type? GetIntroType() => _intro.Value;

    public void OverrideWidgetPrefab(InfiniteOfferScreenWidget? template) => WidgetPrefab = template;

    public void OverrideQueueViewPrefab(InfiniteOfferQueueView? template) => QueueViewPrefab = template;

    public void OverrideStepViewPrefab(InfiniteOfferStepView? template) => StepViewPrefab = template;

    private static Type? FindScreen(string name)
    {
        var type = string.IsNullOrWhiteSpace(name) ? null : typeof(IScreen).Assembly.GetType(name);
        if (type is null || type.IsAssignableTo(typeof(IScreen))) return type;

        Log.Error($"Type {type.Name} is not of {typeof(IScreen).FullName} type! Using default.");
        return null;
    }
}

/// <summary>The looks of all events, and the default one that fills their gaps.</summary>
public sealed class InfiniteOfferAssetContainer(AssetProvider<InfiniteOfferAssetBundle> assetBundles) : DataAsset
{
    public IEnumerable<string> AllIds => assetBundles.Assets.Select(bundle => bundle.Identifier);

    public IEnumerable<string> AllIdsWithDefault => AllIds.Append(Default.Identifier);

    private InfiniteOfferAssetBundle Default => assetBundles.Default!;

    public InfiniteOfferAssetBundle GetAssetBundle(string eventId)
    {
        if (!assetBundles.TryGetAsset(eventId, out var bundle)) return Default;

        bundle.OverrideWidgetPrefab(bundle.WidgetPrefab ?? Default.WidgetPrefab);
        bundle.OverrideQueueViewPrefab(bundle.QueueViewPrefab ?? Default.QueueViewPrefab);
        bundle.OverrideStepViewPrefab(bundle.StepViewPrefab ?? Default.StepViewPrefab);
        return bundle;
    }
}
