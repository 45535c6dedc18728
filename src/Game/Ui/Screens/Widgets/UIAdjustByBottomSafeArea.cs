namespace Grimhold.Ui;

/// <summary>Lifts its element, once, above what the bottom of the screen hides.</summary>
public sealed class UIAdjustByBottomSafeArea : Element
{
    /// <summary>The preference with a further lift, which the debug options set.</summary>
    public const string ExtraOffsetKey = "DynamicAreaSafeAmount";

    protected override void OnStarted()
    {
        var offset = Screen.SafeArea.Min.Y / Screen.Height * Canvas.ReferenceSize.Y;
        if (ConfigManager.Instance.Get<DynamicSafeAreaConfig>() is { IsEnabled: true } config)
            offset += config.Offset + Prefs.GetInt(ExtraOffsetKey);

        Rect.Position += new Vector2(0, offset);
    }
}
