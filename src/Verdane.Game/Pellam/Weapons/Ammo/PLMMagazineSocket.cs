/*
 * Adds sliding motion to a socket for magazines. Loading runs as a routine, started when the
 * magazine is parented, and blocks removal until it ends. Ejecting runs from OnFrame instead:
 * OnReleased stores the magazine and prepares the slide, and EjectAnimation moves it each frame
 * until EjectTime is over. EjectedMagazine is the state that tells whether an eject is under way.
 */
namespace Verdane.Game.Pellam;

/// <summary>A magazine well. Magazines slide in, and out again.</summary>
public class PLMMagazineSocket : PLMSocket
{
    public bool Animate { get; set; } = true;

    public float AnimationTime { get; set; } = 0.2f;

    /// <summary>How far a magazine slides.</summary>
    public float MagazineTravel { get; set; } = 0.1f;

    public bool AnimateEject { get; set; }

    public float EjectTime { get; set; } = 0.2f;

    /// <summary>Magazines leave along its forward axis; without it, downwards.</summary>
    public Transform? MagazineAxis { get; set; }

    protected PLMGrabbable? EjectedMagazine { get; set; }

    protected float EjectElapsed { get; set; }

    protected float EjectSpeed { get; set; }

    protected Vector3 EjectTarget { get; set; }

    protected Vector3 MagazineDirection => MagazineAxis?.Forward ?? -Transform.Up;

    protected override void OnFrame()
    {
        base.OnFrame();
        // Also ends the slide if the magazine is destroyed on the way.
        if (EjectedMagazine.Exists())
            EjectAnimation();
    }

    protected override void OnReleased(PLMGrabbable grabbable)
    {
        base.OnReleased(grabbable);
        if (!AnimateEject)
            return;
        EjectedMagazine = grabbable;
        PrepareEjectAnimation();
    }

    protected override void OnGrabbableParented(PLMGrabbable grabbable)
    {
        if (Animate)
            StartRoutine(LoadAnimationRoutine(grabbable));
        else
            base.OnGrabbableParented(grabbable);
    }

    protected virtual IEnumerator<Wait> LoadAnimationRoutine(PLMGrabbable grabbable)
    {
        // Taking the magazine out halfway would set hand and routine against each other. The
        // finally block lifts the lock on every way out, the early break included.
        CanRemoveGrabbable = false;
        try
        {
            var magazine = grabbable.Transform;
            var target = GetTargetPosition(grabbable);
            var speed = Vector3.Distance(magazine.LocalPosition, target) / AnimationTime;
            // The slide begins outside the well, MagazineTravel along the exit direction.
            magazine.Position = Transform.Position + MagazineDirection * MagazineTravel;
            magazine.LocalRotation = GetTargetRotation(grabbable);
            for (var elapsed = 0f; elapsed < AnimationTime; elapsed += Time.Delta)
            {
                magazine.LocalPosition = Vector3.Approach(magazine.LocalPosition, target, speed * Time.Delta);
                yield return Wait.Frame;
                // The socket may have lost or changed its magazine during the frame, and the
                // routine must not move one that is no longer its own.
                if (!magazine.Exists() || GrabbedTarget != grabbable)
                    yield break;
            }

            // Frame times seldom add up to AnimationTime exactly, so the last bit is set outright.
            magazine.LocalPosition = target;
        }
        finally
        {
            CanRemoveGrabbable = true;
        }
    }

    protected virtual void PrepareEjectAnimation()
    {
        var magazine = EjectedMagazine!;
        // Until the slide ends, neither a hand nor gravity may pull the magazine off its path;
        // EjectAnimation gives both back.
        magazine.CanBeGrabbed = false;
        magazine.Rigidbody.OrNull()?.HasGravity = false;
        EjectElapsed = 0;
        // A travel of 0.1 in 0.2 s makes a speed of 0.5 a second.
        EjectSpeed = MagazineTravel / EjectTime;
        // A point in the world, fixed at release. The direction is normalized so that the travel
        // is exact even if an override of the axis is scaled.
        EjectTarget = magazine.Transform.Position + MagazineDirection.Normalized * MagazineTravel;
    }

    protected virtual void EjectAnimation()
    {
        var magazine = EjectedMagazine!;
        if (EjectElapsed >= EjectTime)
        {
            magazine.Rigidbody.OrNull()?.HasGravity = true;
            magazine.CanBeGrabbed = true;
            // Stops OnFrame from calling this again.
            EjectedMagazine = null;
            return;
        }

        magazine.Transform.Position = Vector3.Approach(magazine.Transform.Position, EjectTarget, EjectSpeed * Time.Delta);
        // Speed gathered on the way would add to the slide and carry on after it; so the magazine
        // falls from rest.
        if (magazine.Rigidbody.OrNull() is { } body)
            body.Velocity = body.AngularVelocity = Vector3.Zero;
        EjectElapsed += Time.Delta;
    }
}
