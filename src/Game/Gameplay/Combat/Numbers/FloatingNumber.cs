/*
 * Flies one pooled number along a path that is fixed at launch. SetDrop records the start and
 * derives the drift from the camera, with a random part sideways; OnUpdate then advances the age,
 * from which Pose works out place and size. Once dropTime has passed, the number hides itself and
 * rejoins its controller's queue.
 */
namespace Grimhold.Gameplay;

/// <summary>A number that floats up from a point, and returns to its controller's pool at the end.</summary>
public abstract class FloatingNumber<TController> : SceneComponent
    where TController : FloatingNumberController<TController>
{
    [Authored] public Label textMesh = null!;

    private Vector3 _start;
    private Vector3 _drift;
    private Vector3 _up;
    private float _age;

    /// <summary>Factor on its size.</summary>
    protected float Scale { get; set; } = 1;

    private static TController Controller => SceneService<TController>.instance;

    public void SetDrop(Vector3 startPos)
    {
        var eye = Controller.camTransform;
        (_start, _up, _age) = (startPos, eye.Up, 0);
        _drift = (startPos - eye.Position).Normalized() * Controller.dropDistance
            + eye.Right * Rng.Looks.Spread(Controller.dropWidth);
        // Posed before it is shown, so that a reused number does not appear where its last flight
        // ended.
        Pose(0);
        SetActive(true);
    }

    public void SetActive(bool value) => Object.SetActive(value);

    public void DisableAndEnqueue()
    {
        SetActive(false);
        Controller.Enqueue(this);
    }

    protected override void OnUpdate()
    {
        // The age is tested before it advances, so a pose at or past the end is still drawn for
        // one frame.
        if (_age >= Controller.dropTime)
        {
            DisableAndEnqueue();
            return;
        }

        _age += Time.Delta;
        Pose(_age / Controller.dropTime);
    }

    private void Pose(float share)
    {
        Transform.Position = _start
            + _drift * Mathf.Clamp01(share)
            + _up * (Controller.dropHeight * Controller.yDropCurve.Evaluate(share));
        Transform.LocalScale = new Vector3(Scale * Controller.scaleCurve.Evaluate(share));
    }
}
