using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Narrows the view while the stick or a teleport moves or turns the player, which keeps many from feeling sick.</summary>
public sealed class MovementTunnelingVision : ScreenEffectBase
{
    private const float LeastStick = 0.001f;
    private const float SamePlace = 0.03f;

    /// <summary>In metres a second. Nobody keeps their head quite still.</summary>
    private const float Still = 0.1f;

    [Wired] internal VignetteRing vigniette;
    internal Vector3 cameraOffset;
    internal float speedPercentToMaxIntensity = 0.8f;
    internal float easeInTime = 0.3f;
    internal float easeOutTime = 0.3f;

    /// <summary>How far the view stays open at full speed, by the strength chosen in the settings.</summary>
    internal List<float> intensityLevels = [1];
    [Wired] internal Curve featheringCorrelation;
    internal float minimumRotationAngle = 1;
    internal List<RotationTypeVignette> rotationTypesVignette = [];

    private PLMPlayerController? walker;
    private float speedToMaxIntensity = 5;
    private float maxIntensities = 1;
    private float currentIntensity = 1;
    private RotationType rotationType;
    private Vector3 previousPosition;
    private Quaternion previousRotation = Quaternion.Identity;
    private Pace velocity;
    private Pace angularVelocity;

    /// <summary>How far the view is open, from 0 to 1.</summary>
    public float Aperture => currentIntensity;

    private static Transform Eyes => CameraController.Instance.MainCamera.Transform;

    private bool IsMovedByStick =>
        walker is { MovementEnabled: true } rig && rig.Inputs.MovementAxis.LengthSquared() > LeastStick;

    private bool IsTurnedByStick => walker is { RotationType: RotationType.Smooth } rig && !rig.WaitForSnapTurn();

    /// <summary>Whoever does not walk by the stick is moved by teleport.</summary>
    private bool IsTeleported => walker is { MovementEnabled: false } && GetGroundSpeed() > Still;

    public override void SetupToPlayer(PlayerController player)
    {
        walker = ((VRPlayerController)player).PLMPlayerController;
        speedToMaxIntensity = walker.RunSpeed * speedPercentToMaxIntensity;
        SetVignetteSettings();
    }

    public void SetVignetteSettings()
    {
        var strength = UserGameSettings.Settings.vignetteIntencity;
        Enabled = strength > 0;
        vigniette.Object.SetActive(Enabled);
        if (Enabled)
            maxIntensities = intensityLevels[Math.Clamp(strength, 0, intensityLevels.Count - 1)];
        RotationTypeChanged();
    }

    public void RotationTypeChanged() => rotationType = VRSnapRotationOptionApplier.Chosen.type;

    protected override void OnCreate()
    {
        UserGameSettings.OnUserSettingsSave += SetVignetteSettings;
        vigniette.Enabled = false;
    }

    protected override void OnDestroy() => UserGameSettings.OnUserSettingsSave -= SetVignetteSettings;

    protected override void OnLateFrame()
    {
        if (IsMovedByStick || IsTurnedByStick)
        {
            var turning = rotationTypesVignette.Exists(entry => entry.Type == rotationType && entry.HasVignette) ? GetTurnRate() : 0;
            Narrow(GetGroundSpeed() + turning);
        }
        else if (IsTeleported)
        {
            Narrow(GetGroundSpeed());
        }
        else if (currentIntensity < 1)
        {
            Widen();
        }

        if (currentIntensity >= 1)
            return;

        // On the headset itself, or it would trail behind a turn of the head.
        if (vigniette.Object.Parent != Eyes.Object)
            vigniette.Object.SetParent(Eyes.Object);
        vigniette.Transform.SetLocal(cameraOffset, Quaternion.Identity);
        vigniette.Open(currentIntensity, featheringCorrelation.Evaluate(currentIntensity));
    }

    private void Narrow(float speed)
    {
        var target = maxIntensities + (1 - maxIntensities) * (1 - speed / speedToMaxIntensity);
        if (currentIntensity <= target)
            return;
        vigniette.Enabled = true;
        currentIntensity = MathF.Max(maxIntensities, currentIntensity - (1 - maxIntensities) * Time.Delta / easeInTime);
    }

    private void Widen()
    {
        currentIntensity = MathF.Min(1, currentIntensity + (1 - maxIntensities) * Time.Delta / easeOutTime);
        vigniette.Enabled = currentIntensity < 1;
    }

    private float GetGroundSpeed()
    {
        var position = Eyes.Position.Flat;
        if (velocity.Measure(Vector3.Distance(position, previousPosition), SamePlace))
            previousPosition = position;
        return velocity.Value;
    }

    private float GetTurnRate()
    {
        var rotation = Eyes.Rotation;
        if (angularVelocity.Measure(Quaternion.Angle(rotation, previousRotation), minimumRotationAngle))
            previousRotation = rotation;
        return angularVelocity.Value;
    }

    /// <summary>The body moves in physics steps, so a single frame says little: a short way is measured over several.</summary>
    private struct Pace
    {
        private const float LongestWait = 0.1f;

        private float measuredAt;

        public float Value { get; private set; }

        public bool Measure(float way, float least)
        {
            var elapsed = Time.Now - measuredAt;
            if (elapsed <= 0 || (way < least && elapsed < LongestWait))
                return false;
            (Value, measuredAt) = (way / elapsed, Time.Now);
            return true;
        }
    }

    /// <summary>Whether turning in one of the ways narrows the view too.</summary>
    public readonly record struct RotationTypeVignette(RotationType Type, bool HasVignette);
}
