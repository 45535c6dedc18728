using Gameplay.NewRoomEnemyConfig.Config;

namespace Grimhold.Gameplay;

/// <summary>How the camera looks at the hero in one room.</summary>
public sealed class FollowCameraSettings
{
    private const float UsualDistance = 30;

    /// <summary>Pitch, yaw and roll, in degrees.</summary>
    [Authored] public Vector3 angle = new(57, 0, 0);

    /// <summary>Metres from the hero; the usual distance shows eleven metres across.</summary>
    [Authored] public float distance = UsualDistance;

    /// <summary>The distance used where the rooms hold the newer, armed enemies.</summary>
    [Authored] public float armedEnemiesDistance = UsualDistance;

    /// <summary>Seconds that the camera takes to get here; 0 cuts.</summary>
    [Authored] public float changeTime = 1;

    [Authored] public Curve changeCurve = Curve.EaseInOut();

    public float Distance => AreEnemiesArmed ? armedEnemiesDistance : distance;

    private static bool AreEnemiesArmed => ConfigManager.Instance.Get<NewRoomEnemyConfig>().IsEnabled;

    public void SetDistance(float value)
    {
        if (AreEnemiesArmed) armedEnemiesDistance = value;
        else distance = value;
    }
}
