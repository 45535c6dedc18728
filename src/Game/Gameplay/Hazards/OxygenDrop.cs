namespace Grimhold.Gameplay;

/// <summary>One floating number of used oxygen.</summary>
public sealed class OxygenDrop : SceneComponent
{
    [Authored] public Label textMesh = null!;

    private Vector3 _start;
    private Vector3 _drift;
    private Vector3 _rise;
    private float _age;

    private static OxygenDropController Rules => OxygenDropController.instance;

    public void SetData(int amount) => textMesh.Text = $"-{StringFormats.FormatInt(amount)}<sprite=0>";

    public void SetDrop(Vector3 position)
    {
        var eye = Rules.camTransform;
        (_start, _rise, _age) = (position, eye.Up * Rules.dropHeight, 0);
        _drift = (position - eye.Position).Normalized() * Rules.dropDistance;
        Transform.Position = position;
        SetActive(true);
    }

    public void SetActive(bool value) => Object.SetActive(value);

    public void DisableAndEnqueue()
    {
        SetActive(false);
        Rules.Enqueue(this);
    }

    protected override void OnUpdate()
    {
        if (_age >= Rules.dropTime)
        {
            DisableAndEnqueue();
            return;
        }

        _age += Time.Delta;
        var share = _age / Rules.dropTime;
        Transform.Position = _start + _drift * Mathf.Clamp01(share) + _rise * Rules.yDropCurve.Evaluate(share);
    }
}
