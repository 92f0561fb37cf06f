/*
 * Sets up a loose part on a machine's tray and the slot it belongs in. The part gets its look,
 * collider, grab points and body before it is made grabbable, and FittedPartController then joins
 * it and the socket to the quest's fitting step. The model must carry marks for both tray and
 * slot.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Has a machine's missing part pushed in by hand. Whoever carries it finds it ready on the tray.</summary>
internal static class FittedParts
{
    private const float Reach = 0.12f;
    private const float FurthestDrop = 3;

    private static readonly Vector3 TraySize = new(0.44f, 0.02f, 0.16f);

    public static void Add(SceneObject machine, Model model, Item part, TopDownInteractQuestStepController fitting)
    {
        var shape = Model.Of(part.Prefab!.Get<ItemBehavior>().ModelRootTransform!.Object.Require<MeshVisual>().Mesh!);
        var tray = machine.Child("Tray", model.Mark(PropMarks.Tray));
        // Lowered by half its thickness, so that the top face lies level with the tray's origin
        // and the part rests on it.
        tray.Add(new BoxCollider { Size = TraySize, Center = Vector3.Down * TraySize.Y / 2 });

        var slot = machine.Child("Slot", model.Mark(PropMarks.Slot)).OnLayer(LayerType.Item);
        slot.Add(new SphereCollider { Radius = Reach, IsTrigger = true });

        var thing = tray.Child(part.AssetName).At(0, 0.01f, 0).OnLayer(LayerType.Item);
        var scale = ItemParts.Show(thing, shape).Transform.LocalScale.X;
        // The collider is on the unscaled parent of the shown model, so the scale is applied by
        // hand. Only X was read, which relies on the scale being uniform.
        thing.Add(new BoxCollider { Size = shape.Bounds.Size * scale, Center = shape.Bounds.Center * scale });
        thing.AddGrabPoints(shape, scale);
        thing.Add(new Body { Mass = 0.4f, AngularDrag = 2, PassesThrough = CollisionLayers.Creatures });
        thing.Add(new PLMSocketable());
        var grabbable = thing.Add(new PLMGrabbable());
        grabbable.KeepWithin(FurthestDrop);
        HandSigns.AddGlow(grabbable);
        // The socket is linked to this one part and does not let it be taken out again.
        machine.Add(new FittedPartController
        {
            fitting = fitting,
            part = grabbable,
            socket = slot.Add(new PLMSocket
            {
                LinkedGrabbable = grabbable, ScaleGrabbable = false, CanRemoveGrabbable = false, AudioGrabbedFallback = PropSounds.Detent,
            }),
        });
    }
}
