namespace Grimhold.Base;

/// <summary>Shows the upgrades that have just been drawn, for a moment.</summary>
public sealed class NewUpgradeListDisplayer : SceneComponent
{
    /// <summary>Further entries are copied from the first one as needed.</summary>
    [Authored] public List<NewUpgradeListDisplayerElement> Elements = [];

    /// <summary>Seconds of real time before it can be hidden.</summary>
    [Authored] public float Delay = 1.5f;

    private float _timeLeft;

    public void Show(IReadOnlyList<NewUpgradeConfig> configs)
    {
        Object.SetActive(false);
        Elements.Fill(configs, (element, config) => element.Init(config.Icon.FirstOrDefault()));
        Object.SetActive(true);
        _timeLeft = Delay;
    }

    public void Hide()
    {
        if (_timeLeft <= 0) Object.SetActive(false);
    }

    protected override void OnUpdate()
    {
        _timeLeft -= Time.RealDelta;
        Hide();
    }
}

/// <summary>One drawn level in that list.</summary>
public sealed class NewUpgradeListDisplayerElement : SceneComponent
{
    [Authored] public Image Icon = null!;

    public void Init(Sprite? sprite) => Icon.Sprite = sprite ?? Icon.Sprite;
}
