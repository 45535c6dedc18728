namespace Grimhold.Gameplay;

/// <summary>One floating damage number.</summary>
public sealed class DamageDrop : SceneComponent
{
    /// <summary>Amounts below this are written in full, which takes no new memory.</summary>
    private const int FirstShortened = 1000;

    [Authored] public Label textMesh = null!;

    private Vector3 _start;
    private Vector3 _drift;
    private Vector3 _up;
    private float _scale = 1;
    private float _age;

    private static DamageDropController Rules => DamageDropController.instance;

    public void SetData(BigInteger damageAmount, Color textColor, float scale)
    {
        SetData(damageAmount);
        (textMesh.Color, _scale) = (textColor, scale);
    }

    public void SetData(BigInteger damageAmount)
    {
        if (damageAmount.Sign >= 0 && damageAmount < FirstShortened) textMesh.SetNumber((int)damageAmount);
        else textMesh.Text = StringFormats.FormatBigInt(damageAmount);
    }

    public void SetDrop(Vector3 startPos)
    {
        var eye = Rules.camTransform;
        (_start, _up, _age) = (startPos, eye.Up, 0);
        _drift = (startPos - eye.Position).Normalized() * Rules.dropDistance
            + eye.Right * Rng.Looks.Spread(Rules.dropWidth);
        Pose(0);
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
        Pose(_age / Rules.dropTime);
    }

    private void Pose(float share)
    {
        Transform.Position = _start
            + _drift * Mathf.Clamp01(share)
            + _up * (Rules.dropHeight * Rules.yDropCurve.Evaluate(share));
        Transform.LocalScale = new Vector3(_scale * Rules.scaleCurve.Evaluate(share));
    }
}
