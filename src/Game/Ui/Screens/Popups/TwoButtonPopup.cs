namespace UI.GenericPopup;

public interface ITwoButtonPopup : IScreen;

/// <summary>A question, its answers, and the events that report the choice.</summary>
public sealed class TwoButtonPopupProperties : ScreenPropertiesBase
{
    public ObservableEvent PrimaryButtonClicked = new();
    public ObservableEvent SecondaryButtonClicked = new();
    public ObservableEvent CloseButtonClicked = new();

    /// <summary>Raised for every button: true for the primary one alone.</summary>
    public ObservableEvent<bool> OnSelection = new();

    public string? Title, Message, PrimaryActionText, SecondaryActionText;
    public bool ShowCloseButton;
    public bool ShowSecondaryButton = true;

    /// <summary>When off, no button closes the popup: the opener does.</summary>
    public bool AutoCloseOnSelection = true;

    /// <summary>Real seconds before it can be answered, for a yes that a hasty tap must not give.</summary>
    public float ReadingTime;

    public TwoButtonPopup.Sentiment Sentiment;
}

/// <summary>A question with two answers.</summary>
public sealed class TwoButtonPopup : UIScreen<TwoButtonPopupProperties>, ITwoButtonPopup
{
    [Authored] internal Label _title = null!;
    [Authored] internal Image _titleBg = null!;
    [Authored] internal Label _message = null!;
    [Authored] internal Button _primaryButton = null!;
    [Authored] internal Button _secondaryButton = null!;
    [Authored] internal Button _closeButton = null!;

    /// <summary>One entry for each sentiment.</summary>
    [Authored] internal List<Sprites> _sprites = [];

    /// <summary>What the primary answer means for the player. The secondary one is coloured as its opposite.</summary>
    public enum Sentiment
    {
        Neutral,
        Positive,
        Negative,
    }

    public override ScreenType ScreenType => ScreenType.Popup;

    protected override void OnCreated()
    {
        _primaryButton.OnClick.Add(() => Select(Properties.PrimaryButtonClicked, isPrimary: true));
        _secondaryButton.OnClick.Add(() => Select(Properties.SecondaryButtonClicked, isPrimary: false));
        _closeButton.OnClick.Add(() => Select(Properties.CloseButtonClicked, isPrimary: false));
    }

    protected override void OnOpening()
    {
        var primary = SpritesOf(Properties.Sentiment);
        _titleBg.Sprite = primary.TitleBg;
        _titleBg.Enabled = primary.TitleBg is not null;
        (_title.Text, _message.Text) = (Properties.Title ?? "", Properties.Message ?? "");
        Dress(_primaryButton, primary, Properties.PrimaryActionText);
        Dress(_secondaryButton, SpritesOf(Opposite(Properties.Sentiment)), Properties.SecondaryActionText);
        _closeButton.Object.SetActive(Properties.ShowCloseButton);
        _secondaryButton.Object.SetActive(Properties.ShowSecondaryButton);
        GiveTimeToRead(Properties.ReadingTime, _primaryButton, _secondaryButton);
    }

    private static Sentiment Opposite(Sentiment sentiment) => sentiment switch
    {
        Sentiment.Positive => Sentiment.Negative,
        Sentiment.Negative => Sentiment.Positive,
        _ => Sentiment.Neutral,
    };

    private static void Dress(Button button, Sprites sprites, string? text)
    {
        button.FindBelow<Image>()!.Sprite = sprites.ButtonBg;
        button.FindBelow<Label>()!.Text = text ?? "";
    }

    private Sprites SpritesOf(Sentiment sentiment) => _sprites.First(entry => entry.Sentiment == sentiment);

    private void Select(ObservableEvent clicked, bool isPrimary)
    {
        if (!IsStaying) return;

        clicked.SafeInvoke();
        Properties.OnSelection.SafeInvoke(isPrimary);
        if (Properties.AutoCloseOnSelection) UI_Close();
    }

    /// <summary>The look of a sentiment.</summary>
    public sealed record Sprites(Sentiment Sentiment, Sprite? TitleBg, Sprite ButtonBg);
}
