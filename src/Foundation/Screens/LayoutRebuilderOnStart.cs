namespace Grimhold.Foundation;

/// <summary>Lays its element out as soon as it is shown, for callers that read sizes in that same call.</summary>
public sealed class LayoutRebuilderOnStart : Element
{
    protected override void OnEnabled() => Rect.RebuildNow();
}
