using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>Has friends see the arrows fly and stick that somebody shoots from a bow that is nobody's own.</summary>
public sealed partial class SharedArrows : NetComponent
{
    /// <summary>By then it is clear of the bow, and a friend's game does not hear of it sooner.</summary>
    private const float SecondsOnItsWay = 0.05f;

    [Wired] internal PLMArrowLoader loader;

    protected override void OnCreate() => Require<PLMPhysicsBow>().ArrowShot.Add(Tell);

    private void Tell(PLMArrow arrow)
    {
        if (IsSpawned)
            RPC_Shoot(arrow.Transform.Position, arrow.Transform.Rotation, arrow.Rigidbody.Velocity);
    }

    [RemoteCall(CallFrom.Anyone, CallTo.Others)]
    private void RPC_Shoot(Vector3 position, Quaternion rotation, Vector3 velocity) =>
        loader.ShootCopy(new Pose(position + velocity * SecondsOnItsWay, rotation), velocity);
}
