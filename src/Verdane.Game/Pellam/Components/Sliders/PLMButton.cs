namespace Verdane.Game.Pellam;

/// <summary>A plain button: something else moves it, and this only watches and keeps it from coming out too far.</summary>
public class PLMButton : Component
{
    public VRButtonEvent ButtonDown { get; } = new();

    public VRButtonEvent ButtonUp { get; } = new();

    /// <summary>Points outwards, in the parent's space.</summary>
    public Vector3 Axis { get; set; }

    public float Threshold { get; set; }

    public float UpThreshold { get; set; }

    /// <summary>Where the button is at first, unless it is set.</summary>
    public Vector3 StartPosition { get; set; }

    public SoundClip? AudioButtonDown { get; set; }

    public SoundClip? AudioButtonUp { get; set; }

    public bool IsPressed { get; private set; }

    public Body Rigidbody { get; private set; } = null!;

    protected override void OnCreate()
    {
        Rigidbody = Require<Body>();
        if (StartPosition.LengthSquared() < 1e-10f)
            StartPosition = Transform.LocalPosition;
    }

    protected override void OnPhysicsStep()
    {
        var distance = Vector3.Distance(StartPosition, Transform.LocalPosition);
        if (IsPressed && distance < UpThreshold)
        {
            IsPressed = false;
            OnButtonUp();
        }
        else if (!IsPressed && distance >= Threshold)
        {
            IsPressed = true;
            OnButtonDown();
        }

        if (Vector3.Dot(Transform.LocalPosition - StartPosition, Axis) <= 0)
            return;
        Transform.LocalPosition = StartPosition;
        Rigidbody.Velocity = Vector3.Zero;
    }

    protected virtual void OnButtonDown()
    {
        SFXPlayer.Current?.PlaySFX(AudioButtonDown, Transform.Position);
        ButtonDown.Raise(this);
    }

    protected virtual void OnButtonUp()
    {
        SFXPlayer.Current?.PlaySFX(AudioButtonUp, Transform.Position);
        ButtonUp.Raise(this);
    }
}
