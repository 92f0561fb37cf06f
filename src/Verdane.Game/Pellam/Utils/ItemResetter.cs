namespace Verdane.Game.Pellam;

/// <summary>Puts a thing back where it belongs.</summary>
public class ItemResetter : Component
{
    private Pose start;

    /// <summary>Where the thing was at first unless it is set.</summary>
    public Transform? ResetPoint { get; set; }

    /// <summary>How far from there the thing may lie. From further off it comes back by itself.</summary>
    public float Range { get; set; } = float.PositiveInfinity;

    private Pose Home => ResetPoint.OrNull()?.Pose ?? start;

    /// <summary>Leaves alone what a hand or a socket holds.</summary>
    public void ResetItem()
    {
        var thing = Get<PLMGrabbable>();
        if (thing is { IsBeingHeld: true })
            return;
        Transform.Pose = Home;
        if (Get<Body>() is { } body)
            body.Velocity = body.AngularVelocity = Vector3.Zero;

        // What hung there at first would only fall.
        if (thing?.StartingSocket.OrNull() is { IsGrabbing: false } home)
            home.TryGrab(thing, force: true);
    }

    protected override void OnCreate() => start = Transform.Pose;

    protected override void OnFrame()
    {
        if (Vector3.Distance(Transform.Position, Home.Position) > Range)
            ResetItem();
    }
}
