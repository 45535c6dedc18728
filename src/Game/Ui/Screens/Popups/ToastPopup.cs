/*
 * Copies the text into the label on opening and starts the timer inherited from TimedPopup, which
 * counts real seconds and then closes the popup, so no button or caller has to do it.
 */
namespace UI.GenericPopup;

public interface IToastPopup : IScreen;

/// <summary>What a toast says, and for how many seconds.</summary>
public sealed class ToastPopupProperties(string descriptionText, float duration) : ScreenPropertiesBase
{
    public string DescriptionText => descriptionText;

    public float ToastDuration => duration;
}

/// <summary>A short confirmation.</summary>
public sealed class ToastPopup : TimedPopup<ToastPopupProperties>, IToastPopup
{
    [Authored] public Label descriptionText = null!;

    protected override void OnOpening()
    {
        descriptionText.Text = Properties.DescriptionText;
        CloseAfter(Properties.ToastDuration);
    }
}
