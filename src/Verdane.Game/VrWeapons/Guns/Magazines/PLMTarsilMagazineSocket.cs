/*
 * Lets go of a gun's magazine in one of two ways that both end in DropMagazine. With AnimateEject
 * set, PrepareEjectAnimation starts the delay and EjectAnimation then slides the magazine out, one
 * step per call. Without it, OnReleased waits for the grabbable's UnSocketed event.
 * dropMagazineCalled holds from one release to the next, so the rounds are thrown out once for
 * each release.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>The magazine well of the player's own guns. What it lets go of falls out for good, and whatever rounds show fall with it.</summary>
public sealed class PLMTarsilMagazineSocket : PLMMagazineSocket
{
    [Wired] internal PLMGunBase gun;

    /// <summary>How long a magazine still hangs in the gun.</summary>
    internal float ejectDelay;

    private bool isAnimatingEjection;
    private float timeForEject;
    private bool dropMagazineCalled;

    protected override void OnDisable()
    {
        if (!isAnimatingEjection)
            return;
        isAnimatingEjection = false;
        // A magazine caught halfway is a child of this socket and would get no further steps, so
        // it goes with the animation.
        EjectedMagazine.OrNull()?.Object.Destroy();
        EjectedMagazine = null;
    }

    protected override void OnReleased(PLMGrabbable grabbable)
    {
        dropMagazineCalled = false;
        base.OnReleased(grabbable);
        if (!AnimateEject && !grabbable.BeingDestroyed)
            grabbable.UnSocketed.Add(OnLeft);
    }

    protected override void PrepareEjectAnimation()
    {
        isAnimatingEjection = true;
        base.PrepareEjectAnimation();
        EjectedMagazine!.Object.SetParent(Object);
        timeForEject = ejectDelay;
    }

    protected override void EjectAnimation()
    {
        var magazine = EjectedMagazine!;
        magazine.Rigidbody?.IsKinematic = true;
        if (timeForEject > 0)
        {
            timeForEject -= Time.Delta;
            return;
        }

        if (EjectElapsed < EjectTime)
        {
            // The target is measured anew from where the magazine is now. With half of EjectTime
            // gone it lies half of MagazineTravel ahead, and EjectSpeed limits the step.
            var left = MagazineTravel * Scalar.Clamp01(1 - EjectElapsed / EjectTime);
            var target = magazine.Transform.Position + MagazineDirection.Normalized * left;
            magazine.Transform.Position = Vector3.Approach(magazine.Transform.Position, target, EjectSpeed * Time.Delta);
            EjectElapsed += Time.Delta;
            return;
        }

        (isAnimatingEjection, EjectedMagazine) = (false, null);
        // Both fields are already cleared, so a later OnDisable does not destroy the magazine that
        // is falling.
        DropMagazine(magazine);
    }

    private void OnLeft(PLMSocket socket, PLMGrabbable grabbable)
    {
        // Taken off again, or the handlers would pile up on a magazine that is used repeatedly.
        grabbable.UnSocketed.Remove(OnLeft);
        DropMagazine(grabbable);
    }

    private void DropMagazine(PLMGrabbable grabbable)
    {
        if (dropMagazineCalled || !grabbable.Exists() || grabbable.Get<PLMMagazineController>() is not { } magazine)
            return;

        dropMagazineCalled = true;
        foreach (var bullet in grabbable.Get<BulletsToShowController>()?.ActiveBullets ?? [])
            ThrowOut(bullet, magazine.Magazine.EmptyDestroyTimer);
        grabbable.Object.SetParent(null);
        magazine.Drop();
    }

    private void ThrowOut(SceneObject bullet, float secondsLeft)
    {
        if (!bullet.Exists() || bullet.Get<Body>() is not { } body)
            return;

        // Freed from the magazine first, so that the round moves by its own body.
        bullet.SetParent(null);
        bullet.Get<Collider>()?.Enabled = true;
        (body.IsKinematic, body.HasGravity) = (false, true);
        body.Velocity = (gun.AmmoEjectDirection ?? Transform).Forward * gun.AmmoEjectVelocity;
        bullet.Destroy(secondsLeft);
    }
}
