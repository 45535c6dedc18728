namespace Grimhold.Content;

/// <summary>
/// Keeps a button's place in a sheet from when it is first shown until the sheet closes, so that nothing jumps when the
/// button goes.
/// </summary>
internal sealed class KeptPlace : SceneComponent
{
    [Authored] public SceneObject Button = null!, Place = null!;

    protected override void OnUpdate()
    {
        if (Button.IsActiveSelf) Place.SetActive(true);
    }

    protected override void OnDisabled() => Place.SetActive(false);
}
