namespace Verdane.Game.Pellam;

/// <summary>A button that fingers push in and a spring pushes out.</summary>
public class PLMPhysicsButton : Component
{
    private SliderJoints joints = null!;

    public PLMButtonEvent ButtonDown { get; } = new();

    public PLMButtonEvent ButtonUp { get; } = new();

    public PLMAxis Axis { get; set; }

    /// <summary>What the button is in; nothing for the world.</summary>
    public Body? ConnectedBody { get; set; }

    public float Spring { get; set; } = 1000;

    public float Damper { get; set; } = 50;

    /// <summary>How far in it counts as pressed.</summary>
    public float DownThreshold { get; set; }

    /// <summary>How far out it counts as released again.</summary>
    public float ResetThreshold { get; set; }

    /// <summary>At rest, in the parent's space.</summary>
    public Vector3 StartPosition { get; set; }

    public Vector3 EndPosition { get; set; }

    public SoundClip? SFXButtonDown { get; set; }

    public SoundClip? SFXButtonUp { get; set; }

    public bool IsPressed { get; private set; }

    /// <summary>Set it to press the button once, wherever it is.</summary>
    public bool InvokeButtonDown { get; set; }

    /// <summary>Set it after a change of <see cref="Spring"/> or <see cref="Damper"/>.</summary>
    public bool UpdateSpring { get; set; }

    public Body Rigidbody { get; private set; } = null!;

    public float GetDistance() => Axis.CoordinateOf(Transform.LocalPosition - StartPosition);

    protected override void OnCreate()
    {
        Rigidbody = Require<Body>();
        joints = new SliderJoints(Rigidbody, Axis, ConnectedBody, StartPosition, EndPosition);
        joints.Drive(Spring, Damper);
    }

    protected override void OnPhysicsStep()
    {
        if (UpdateSpring)
            joints.Drive(Spring, Damper);
        UpdateSpring = false;

        var distance = MathF.Abs(GetDistance());
        if (InvokeButtonDown || (!IsPressed && distance >= DownThreshold))
        {
            IsPressed = true;
            InvokeButtonDown = false;
            OnButtonDown();
        }
        else if (IsPressed && distance < ResetThreshold)
        {
            IsPressed = false;
            OnButtonUp();
        }
    }

    protected virtual void OnButtonDown()
    {
        SFXPlayer.Current?.PlaySFX(SFXButtonDown, Transform.Position);
        ButtonDown.Raise(this);
    }

    protected virtual void OnButtonUp()
    {
        SFXPlayer.Current?.PlaySFX(SFXButtonUp, Transform.Position);
        ButtonUp.Raise(this);
    }
}
