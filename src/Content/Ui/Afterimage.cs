namespace Grimhold.Content;

/// <summary>Takes the place of a picture when that picture is switched off, and fades away.</summary>
public sealed class Afterimage : SceneComponent
{
    private const float Seconds = 0.25f;

    [Authored] public SceneObject Original = null!;

    /// <summary>Holds the same picture, and catches no input.</summary>
    [Authored] public Group Twin = null!;

    protected override void OnLateUpdate()
    {
        Twin.Alpha = Original.IsActive ? 1 : Mathf.MoveTowards(Twin.Alpha, 0, Time.RealDelta / Seconds);
        Twin.Object.SetActive(!Original.IsActive && Twin.Alpha > 0);
    }
}
