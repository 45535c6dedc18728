namespace Corvane.UIFramework;

public enum ScreenState
{
    Opening,
    Opened,
    Closing,
    Closed,
}

/// <summary>What a screen counts as when open screens are counted. Its layer does not depend on it.</summary>
public enum ScreenType
{
    Panel,
    Popup,
}

/// <summary>The lifecycle events of a screen, in their order.</summary>
public enum OnScreenEvent
{
    Created,
    Opening,
    Opened,
    Closing,
    Closed,
    Destoryed,

    /// <summary>The number of events.</summary>
    MAX,
}

/// <summary>The base of the interfaces by which features ask for their screens.</summary>
public interface IScreen
{
    ScreenPropertiesBase? PropertiesBase { get; }

    ScreenState GetState();
}

/// <summary>The inputs of one opening of a screen, with the opener's callbacks.</summary>
public class ScreenPropertiesBase
{
    public Action? OnOpened;
    public Action? OnClosed;

    /// <summary>Called when a queue refuses the popup.</summary>
    public Action? OnFailedToShow;

    /// <summary>Injects the screen in place of the container of the scene that opens it.</summary>
    public Container? Container;
}
