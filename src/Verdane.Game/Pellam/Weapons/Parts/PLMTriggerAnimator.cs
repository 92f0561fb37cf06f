namespace Verdane.Game.Pellam;

/// <summary>Moves the model of a trigger with the finger on it.</summary>
public class PLMTriggerAnimator : Component
{
    private float previous;

    public bool Rotate { get; set; } = true;

    /// <summary>Left at zero, these are the rotation that the model has at first.</summary>
    public Quaternion StartRotation { get; set; }

    public Quaternion EndRotation { get; set; }

    public bool Move { get; set; }

    public Vector3 ForwardPosition { get; set; }

    public Vector3 BackwardPosition { get; set; }

    public virtual void Animate(float trigger)
    {
        if (trigger == previous)
            return;
        previous = trigger;
        if (Rotate)
            Transform.LocalRotation = Quaternion.Mix(StartRotation, EndRotation, trigger);
        if (Move)
            Transform.LocalPosition = Vector3.Mix(ForwardPosition, BackwardPosition, trigger);
    }

    protected override void OnCreate()
    {
        if (StartRotation == default)
            StartRotation = Transform.LocalRotation;
        if (EndRotation == default)
            EndRotation = Transform.LocalRotation;
    }
}
