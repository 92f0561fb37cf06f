namespace Verdane.Game.Pellam;

/// <summary>Puts a thing back where it belongs.</summary>
public class ItemResetter : Component
{
    private Pose start;

    /// <summary>Where the thing was at first unless it is set.</summary>
    public Transform? ResetPoint { get; set; }

    /// <summary>Leaves alone what a hand or a socket holds.</summary>
    public void ResetItem()
    {
        if (Get<PLMGrabbable>() is { IsBeingHeld: true })
            return;
        Transform.Pose = ResetPoint.OrNull()?.Pose ?? start;
        if (Get<Body>() is { } body)
            body.Velocity = body.AngularVelocity = Vector3.Zero;
    }

    protected override void OnCreate() => start = Transform.Pose;
}
