namespace Grimhold.Content;

/// <summary>
/// Lets Escape press a button whenever the mouse could, so the key always goes to the topmost screen.
/// </summary>
public sealed class EscapeAnswer : Element
{
    private bool _isMeant;

    protected override void OnUpdate() => _isMeant = Input.Keys.WentDown(Key.Escape) && CanBePressed();

    // Only after every screen has checked the key: one that closes at once would hand it to the screen below.
    protected override void OnLateUpdate()
    {
        if (!_isMeant) return;

        _isMeant = false;
        Require<Button>().OnClick.Invoke();
    }

    private bool CanBePressed() => !Input.IsBlocked && Require<Button>().IsInteractable
        && Pointers.HitsAt(Rect.ScreenBox.Center) is [var top, ..] && top.Object.FindAbove<EscapeAnswer>() == this;
}
