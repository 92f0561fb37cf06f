using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>How an item hangs in a holster.</summary>
public sealed class ItemHolderOffset : Component
{
    private static readonly Quaternion HalfTurn = Quaternion.FromYaw(180);
    private static readonly Quaternion HalfRoll = Quaternion.FromEuler(0, 0, 180);

    /// <summary>Whether it points to the holster's target, rather than hanging in the pose that is set here.</summary>
    internal bool isAutomatic;
    internal Vector3 customLocalPosition;

    /// <summary>In degrees.</summary>
    internal Vector3 customLocalRotation;

    public void SetTransform(Transform target)
    {
        if (!isAutomatic)
        {
            Transform.SetLocal(customLocalPosition, Quaternion.FromEuler(customLocalRotation));
            return;
        }

        Transform.SetLocal(Vector3.Zero, Quaternion.Identity);
        var (center, parent) = (Transform.Position, Transform.Rotation);
        var reference = Get<FirearmBehavior>()?.FirePoint ?? Transform;
        var look = Quaternion.Look(target.Position - center, -reference.Up);
        var flip = reference.Position.Y > center.Y ? HalfTurn : Quaternion.Identity;
        Transform.Rotation = parent * look.Inverted * parent * flip * HalfRoll;
        if (GetInChildren<PLMGrabPoints>() is { } grip)
            Transform.Position += center - grip.Transform.Position;
    }
}
