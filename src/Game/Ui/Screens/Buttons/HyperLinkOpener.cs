namespace Grimhold.Ui;

/// <summary>Opens the link of its label that was clicked, if that is a web address.</summary>
public sealed class HyperLinkOpener : SceneComponent, IPointerClickHandler
{
    public void OnPointerClick(PointerEvent pointer)
    {
        if (Require<Label>().LinkAt(pointer.Position) is { } link) App.OpenUrl(link);
    }

    protected override void OnWake() => Require<Label>().CatchesInput = true;
}
