namespace Grimhold.Content;

/// <summary>Tabs of which one is chosen: it is lit, and its page alone is shown.</summary>
public sealed class TabStrip : Element
{
    [Authored] public List<TextButton> Tabs = [];

    /// <summary>In the order of the tabs. There may be none.</summary>
    [Authored] public List<SceneObject> Pages = [];

    /// <summary>Raised when the player chooses another tab.</summary>
    [Authored] public readonly WiredEvent<int> OnChosen = new();

    [Authored] private int _chosen;

    /// <summary>Setting it raises no event.</summary>
    public int Chosen
    {
        get => _chosen;
        set
        {
            _chosen = value;
            for (var i = 0; i < Tabs.Count; i++) Tabs[i].Face.Sprite = i == value ? Skin.OrangeButton : Skin.BlueButton;
            for (var i = 0; i < Pages.Count; i++) Pages[i].SetActive(i == value);
        }
    }

    protected override void OnWake()
    {
        foreach (var (index, tab) in Tabs.Index()) tab.OnClick.Add(() => Choose(index));
    }

    protected override void OnStarted() => Chosen = _chosen;

    private void Choose(int index)
    {
        if (index == _chosen) return;

        Chosen = index;
        OnChosen.Invoke(index);
    }
}
