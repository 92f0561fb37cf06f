namespace Verdane.Game.Pellam;

/// <summary>Keeps the player's waist below the head. It turns along with a level look, and lags behind one down at itself.</summary>
public class PLMPlayerWaist : Component
{
    [Wired] public Transform PlayerController { get; set; }

    [Wired] public Transform Camera { get; set; }

    public float CameraOffset { get; set; } = 0.6f;

    /// <summary>How far down the player looks before the waist stays behind.</summary>
    public float CameraAngleThreshold { get; set; } = 30;

    /// <summary>How far behind it can stay.</summary>
    public float WaistAngleThreshold { get; set; } = 70;

    public float WaistSpeed { get; set; } = 90;

    protected override void OnFrame()
    {
        var player = PlayerController.Position;
        Transform.Position = new Vector3(player.X, Camera.Position.Y - CameraOffset, player.Z);

        var pitch = Vector3.SignedAngle(Camera.Forward.Flat, Camera.Forward, Camera.Right);
        if (pitch < CameraAngleThreshold)
        {
            Transform.Rotation = Quaternion.FromYaw(Camera.Euler.Y);
        }
        else if (Vector3.Angle(Camera.Forward, Transform.Forward) > WaistAngleThreshold)
        {
            Transform.Rotation = Quaternion.FromYaw(
                Quaternion.Approach(Transform.Rotation, Camera.Rotation, WaistSpeed * Time.Delta).Euler.Y);
        }
    }
}
