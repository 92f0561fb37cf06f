/*
 * Gathers the pointers that rest on an element with an angle into one reused list, and passes it
 * on in a single call, even when it is empty.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Has each hand point at a slot of its own.</summary>
public sealed class VRButtonsItemWheelInput : SlotWheelInput
{
    private readonly List<PointerWithAngle> pointersAngles = [];

    protected override void ReadPointers()
    {
        pointersAngles.Clear();
        foreach (var pointer in PLMInputModule.Instance.Pointers)
        {
            if (pointer.CurrentUIElement is { } element && AngleOf(element) is { } angle)
                pointersAngles.Add(new PointerWithAngle(pointer.Transform, angle));
        }

        RaiseWeaponButtonsHover(pointersAngles);
    }
}
