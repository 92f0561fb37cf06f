using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>An item that lies in a holster: nothing moves it, and nothing bumps into it.</summary>
internal sealed class HolsteredItem
{
    private readonly PLMItemGrabbableProperties? properties;
    private readonly GameObjectsDisabler? disabler;

    public HolsteredItem(ItemBehavior item, PLMGrabbable grabbable, HandType allowedHands)
    {
        (Item, Grabbable) = (item, grabbable);
        (properties, disabler) = (item.Get<PLMItemGrabbableProperties>(), item.Get<GameObjectsDisabler>());
        Fix();
        grabbable.ForceGrabbable = false;
        grabbable.AllowedGrabberHandType = allowedHands;

        // Sight goes by what is solid, and nothing of it is.
        grabbable.RequireLineOfSight = false;
        SetSolid(false);
        disabler?.SetItemObjects(true);
        properties?.OnBeforeGrabbed += Free;
    }

    public ItemBehavior Item { get; }

    public PLMGrabbable Grabbable { get; }

    /// <summary>Keeps it from falling. What is put away and shown again has to be told so anew.</summary>
    public void Fix() => Grabbable.Rigidbody?.IsKinematic = true;

    public void Forget() => properties?.OnBeforeGrabbed -= Free;

    public void Release()
    {
        if (!Item.Exists())
            return;

        Free();
        SetSolid(true);
        disabler?.SetItemObjects(false);
        Grabbable.CanBeGrabbed = Grabbable.ForceGrabbable = Grabbable.RequireLineOfSight = true;
        Grabbable.AllowedGrabberHandType = HandType.Both;
        if (Grabbable.Rigidbody is not { } body)
            return;
        body.Velocity = body.AngularVelocity = Vector3.Zero;
        body.ResetCenterOfMass();
    }

    /// <summary>A hand takes note of how the body is, to leave it so when it lets go.</summary>
    private void Free() => Grabbable.Rigidbody?.IsKinematic = false;

    private void SetSolid(bool isSolid)
    {
        if (Item.Get<CachedColliders>() is not { } colliders)
        {
            if (!isSolid)
                Log.Error($"{Item.Object.Name} has no CachedColliders and that can lead to wrong item weights problmes", Item);
            return;
        }

        // A cap that has come off lies on the ground, and would fall through it.
        foreach (var collider in colliders.NonTriggerColliders)
        {
            if (collider.Exists())
                collider.IsTrigger = !isSolid && collider.Object.IsInside(Item.Object);
        }
    }
}
