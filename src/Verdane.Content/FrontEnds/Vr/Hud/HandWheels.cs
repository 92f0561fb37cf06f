/*
 * Sets the item wheels up in the world for pointing by hand. One position controller and one
 * haptics proxy are made on the root first, and the callback given to ItemWheels.Add shares them
 * among the wheels, while it gives each a pointer input of its own. The root's transform is
 * returned, as the controller sits there.
 */
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The equipment wheels, which stand before the player for as long as a button is held, and are pointed at by hand.</summary>
internal static class HandWheels
{
    /// <summary>
    /// Scales both the placing of the wheels and the reach of the pointer. If the two differed, a
    /// hand would not point at what it sees.
    /// </summary>
    private const float MetresPerUnit = 0.001f;

    private static readonly Model Bead = new("Wheel pointer", m => m.Ball(0.5f, Palette.Lamplight, 8).Glow());

    /// <returns>Where the wheels stand.</returns>
    public static Transform Add(SceneObject root)
    {
        var place = root.Add(new HandheldGUIPositionController
        {
            carrier = root.Add(new FollowLocalPlayerSpaceGUIPositionController { rotatePositionWithPlayer = true }),
            metresPerUnit = MetresPerUnit,
            obstacles = CollisionLayers.Scenery | CollisionLayers.Creatures,
        });
        var haptics = root.Add(new HandsHapticProxy());
        ItemWheels.Add(root, (wheel, entry, view) =>
        {
            entry.guiPositionController = place;
            view.hapticSender = haptics;
            // Outer is a radius, so the cleared area is twice that wide.
            wheel.Object.Add(new ClearView { Size = new(2 * ItemWheels.Outer) });
            // Pointing counts from half the inner radius out to the rim, in metres: an Outer of
            // 300 would give 0.3.
            view.weaponCircleInput = wheel.Object.Add(new DirectionalPositionItemWheelInput
            {
                itemChangeAction = ActionReference.Global("ShowQuickSlots"),
                pointerDistanceMin = ItemWheels.Inner * 0.5f * MetresPerUnit,
                pointerDistanceMax = ItemWheels.Outer * MetresPerUnit,
                selectionPointer = Pointer(wheel.Object.Child("Pointer")),
            });
        });
        return root.Transform;
    }

    private static SelectionPointer Pointer(SceneObject root)
    {
        root.Add(Bead);
        return root.Add(new SelectionPointer { size = 9, inactiveColor = Color.Gray });
    }
}
