using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Blacks the view out while the head is in a wall, and until it is back on the body's side of it.</summary>
public sealed class VRHeadInWallDetector : Component, IPlayerComponentSetupable
{
    private const int wallDetectFrequency = 12;

    [Wired] internal PLMPlayerController walk;
    internal float radiusOfSphereCast = 0.085f;
    internal LayerMask layerMask;

    private readonly Collider[] met = new Collider[1];
    private Transform player = null!;
    private Place place;
    private int step = Rng.Range(0, wallDetectFrequency);

    private enum Place
    {
        InTheOpen,
        InWall,
        BehindWall,
    }

    public void SetupPlayer(PlayerController player) => this.player = player.MovementTransformRoot;

    protected override void OnPhysicsStep()
    {
        if (++step % wallDetectFrequency == 0)
            place = Look();
    }

    /// <summary>The fader outlives a player whose head is in a wall when they are replaced.</summary>
    protected override void OnDisable()
    {
        if (place != Place.InTheOpen)
            walk.ScreenFader.OrNull()?.FadeLevel = 0;
        place = Place.InTheOpen;
    }

    private Place Look()
    {
        var head = Transform.Position;
        var isInside = Probe.OverlapSphere(head, radiusOfSphereCast, met, layerMask, triggers: false) > 0;
        if (isInside)
        {
            if (place == Place.InTheOpen)
                walk.ScreenFader?.FadeLevel = 1;
            return Place.InWall;
        }

        if (place != Place.BehindWall)
            return place == Place.InWall ? Place.BehindWall : Place.InTheOpen;

        var body = player.Position with { Y = head.Y };
        if (Probe.CastLine(body, head, out _, layerMask, triggers: false))
            return Place.BehindWall;

        walk.ScreenFader?.FadeLevel = 0;
        return Place.InTheOpen;
    }
}
