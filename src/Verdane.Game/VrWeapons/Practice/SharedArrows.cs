using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>
/// Has friends see the arrow on the string of a bow that is nobody's own, how far that is drawn, and the arrow fly and stick once it is shot.
/// </summary>
public sealed partial class SharedArrows : NetComponent
{
    /// <summary>By then it is clear of the bow, and a friend's game does not hear of it sooner.</summary>
    private const float SecondsOnItsWay = 0.05f;

    private const float ArrowLength = 0.75f;
    private const float LeastRoom = 0.1f;
    private const float NoArrow = -1;

    /// <summary>How fast the string follows what a friend's game says of it, in full draws a second.</summary>
    private const float Pace = 5;

    [Wired] internal PLMArrowLoader loader;

    /// <summary>What friends see on the string.</summary>
    [Wired] internal Transform shownArrow;

    private PLMPhysicsBow bow = null!;
    private float shownDraw;

    /// <summary>How far the string is drawn, from 0 to 1, if there is an arrow on it.</summary>
    [Synced(Accuracy = 0.01f)]
    private partial float Draw { get; set; } = NoArrow;

    protected override void OnCreate()
    {
        bow = Require<PLMPhysicsBow>();
        bow.ArrowShot.Add(Tell);
    }

    protected override void OnTick()
    {
        if (HasAuthority)
            Draw = bow.ArrowNocked ? bow.Tension : NoArrow;
    }

    protected override void OnFrame()
    {
        var isShown = IsProxy && Draw >= 0;
        if (isShown != shownArrow.Object.IsActive)
        {
            shownArrow.Object.SetActive(isShown);
            shownDraw = 0;
            bow.DrawCopy(null);
        }

        if (!isShown)
            return;
        shownDraw = Scalar.Approach(shownDraw, Draw, Pace * Time.Delta);
        bow.DrawCopy(shownDraw);
        var nock = bow.NockGrabbable.Transform.Position;
        shownArrow.Pose = new Pose(nock, Quaternion.Look(bow.Rest.Position - nock, bow.Transform.Up));
    }

    private void Tell(PLMArrow arrow)
    {
        if (IsSpawned)
            RPC_Shoot(arrow.Transform.Position, arrow.Transform.Rotation, arrow.Rigidbody.Velocity);
    }

    [RemoteCall(CallFrom.Anyone, CallTo.Others)]
    private void RPC_Shoot(Vector3 position, Quaternion rotation, Vector3 velocity)
    {
        // What stands closer than it would be by now is hit all the same.
        var (way, flown) = (velocity.Normalized, velocity.Length() * SecondsOnItsWay);
        if (Probe.CastRay(position + way * ArrowLength, way, out var hit, flown, triggers: false))
            flown = MathF.Max(0, hit.Distance - LeastRoom);
        loader.ShootCopy(new Pose(position + way * flown, rotation), velocity);
    }
}
