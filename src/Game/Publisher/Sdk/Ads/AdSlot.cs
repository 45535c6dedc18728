namespace Grimhold.Publisher;

/// <summary>The next ad of one format. Showing it uses it up, and another is loaded afterwards.</summary>
public sealed class AdSlot(AdFormat format)
{
    private const string Network = "House";
    private const string Creative = "grimhold-house-ad";

    private string _impressionId = "";

    public event Action<bool>? AvailabilityChanged;

    public AdFormat Format => format;

    public bool IsLoaded { get; private set; }

    /// <summary>While false no ad is available, as if the network had none.</summary>
    public bool HasFill
    {
        get;
        set
        {
            field = value;
            Load();
        }
    } = true;

    internal void Load()
    {
        if (HasFill && !IsLoaded)
        {
            _impressionId = SdkIds.Next();
            Report(AdStep.LoadRequest);
            Report(AdStep.Loaded);
        }

        IsLoaded = HasFill;
        Announce();
    }

    internal void Use() => IsLoaded = false;

    internal void Announce() => Log.GuardEach(AvailabilityChanged, IsLoaded);

    internal void Report(AdStep step, double seconds = 0, bool? isRewardGranted = null) => SdkEvents.Instance.Raise(
        new AdEvent(format, step, _impressionId)
        {
            AdNetwork = Network,
            CreativeId = Creative,
            Amount = 0,
            DurationMs = (int)(seconds * 1000),
            IsRewardGranted = isRewardGranted,
        });
}
