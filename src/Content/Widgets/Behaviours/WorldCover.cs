using Util;

namespace Grimhold.Content;

/// <summary>
/// On an opaque picture. While it fills the screen, the world behind it is drawn tiny and without shadows, which saves
/// a third of the frame on a machine without a GPU.
/// </summary>
internal sealed class WorldCover : Element
{
    private const float HiddenScale = 0.1f;

    private static int _covers;

    private bool _isCovering;

    static WorldCover() => Statics.OnNewRun(() => _covers = 0);

    protected override void OnLateUpdate() => SetCovering(FillsScreen() && IsOpaque());

    protected override void OnDisabled() => SetCovering(false);

    private bool FillsScreen()
    {
        // Rounding may leave it a little short.
        var (min, max) = Rect.ScreenBox;
        return Vector2.LessThanAll(min, Vector2.One) && Vector2.GreaterThanAll(max, Screen.Size - Vector2.One);
    }

    private bool IsOpaque()
    {
        for (var above = Object; above is not null; above = above.Parent)
        {
            if (above.Get<Group>() is { Enabled: true, Alpha: < 1 }) return false;
        }

        return true;
    }

    private void SetCovering(bool isCovering)
    {
        if (isCovering == _isCovering) return;

        _isCovering = isCovering;
        _covers += isCovering ? 1 : -1;
        URPUtil.RenderScale = _covers > 0 ? HiddenScale : 1;
        URPUtil.SetRendererFeatureActive<ShadowsFeature>(_covers == 0);
    }
}
