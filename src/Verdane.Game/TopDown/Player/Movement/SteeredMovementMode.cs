namespace Verdane.Game.TopDown;

/// <summary>A movement mode that follows the stick or the keys.</summary>
public abstract class SteeredMovementMode : Component, IMovementMode
{
    internal float rotationSpeed = 10;
    internal float movementSpeed = 0.3f;
    internal float accelerationSpeed = 15;
    internal float movementThreshold = 0.01f;

    public abstract bool IsActive { get; }

    public abstract float MovementMagnitude { get; }

    public abstract float MovementAngle { get; }

    public abstract Pose LookTarget { get; }

    public float MovementThreshold => movementThreshold;

    protected Vector2 InputVector { get; private set; }

    protected float Magnitude { get; set; }

    protected float TurnShare => Scalar.Clamp01(Time.Delta * rotationSpeed);

    public virtual void SetMovementVector(Vector2 input) => InputVector = input;

    public virtual void Change(IMovementMode previousMode) => Magnitude = previousMode.MovementMagnitude;

    /// <summary>The way over the ground that a direction on the screen stands for.</summary>
    internal static Vector3 OnGround(Vector2 input) =>
        Camera.Main?.Transform.ToWorldDirection(new Vector3(input, 0)).Flat ?? input.OnGround();

    protected float Accelerate(float speed)
    {
        var target = InputVector.Length() * speed;
        Magnitude += (target - Magnitude) * Scalar.Clamp01(Time.Delta * accelerationSpeed);

        // Only on the way down: at a high frame rate the first step up is smaller than the threshold too.
        if (Magnitude < movementThreshold && target < movementThreshold)
            Magnitude = 0;
        return Magnitude;
    }
}
