namespace UI.Legacy;

/// <summary>The clock of a side mission, hidden until one begins.</summary>
public sealed class CanvasMissionTimer : SceneComponent
{
    public void SetActive(bool value) => Object.SetActive(value);

    protected override void OnWake() => SetActive(false);
}
