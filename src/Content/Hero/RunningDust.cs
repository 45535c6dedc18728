namespace Grimhold.Content;

/// <summary>Lets its effect emit dust only while its object runs.</summary>
internal sealed class RunningDust : SceneComponent
{
    /// <summary>Metres a second.</summary>
    private const float SlowestRun = 3;

    private Effect _dust = null!;
    private Vector3 _lastPlace;

    protected override void OnWake() => _dust = Require<Effect>();

    protected override void OnUpdate()
    {
        _dust.EmissionEnabled = Vector3.Distance(Transform.Position, _lastPlace) > SlowestRun * Time.Delta;
        _lastPlace = Transform.Position;
    }
}
