/*
 * Remembers where the wheel was last pressed and reports that point's angle on each frame, or an
 * empty list when it lies outside the ring. The press itself is announced a frame later;
 * ItemSelectorViewController may answer it by having ItemWheel call TriggerSelectItemEvents, which
 * makes the choice.
 */
namespace Verdane.Game.Hud;

/// <summary>Picks the sector of the item wheel that was last touched.</summary>
public sealed class MobileDirectionalItemWheelInput : ItemWheelInputBase
{
    [Wired] internal SelectionPointerBase selectionPointer;

    /// <summary>In the canvas's units, both ends included.</summary>
    internal MinMax<float> distanceFromCenter;

    private readonly List<PointerWithAngle> pointers = [];
    private Vector2? clickPosition;

    private PointerWithAngle Pointer => field ??= new PointerWithAngle(Transform, 0);

    public bool GetSelectedAngle(out float angle)
    {
        // Zero is also the angle of the top, so only the return value tells whether a sector is
        // meant.
        angle = 0;
        if (clickPosition is not { } click)
            return false;
        var distance = WheelGeometry.Measure(selectionPointer.Transform, click, out var clockwise);
        if (distance < distanceFromCenter.Min || distance > distanceFromCenter.Max)
            return false;
        angle = clockwise;
        return true;
    }

    public void TriggerSelectItemEvents()
    {
        RaiseWeaponButtonUp();
        RaiseWeaponCircleDisabled();
    }

    public override void OnPress(UiPointer pointer)
    {
        clickPosition = pointer.Position;
        StartRoutine(ReportPress());
    }

    protected override void OnCreate() => selectionPointer.SetColor(selectionPointer.activeColor);

    /// <summary>
    /// A touch from the last time the wheel was open would otherwise highlight its sector at once.
    /// </summary>
    protected override void OnEnable() => clickPosition = null;

    protected override void OnFrame()
    {
        // The same list goes out on each frame, so a listener must read it at once and not keep
        // it.
        pointers.Clear();
        if (GetSelectedAngle(out var angle))
        {
            Pointer.Angle = angle;
            pointers.Add(Pointer);
        }

        RaiseWeaponButtonsHover(pointers);
    }

    /// <summary>A frame late, so that the wheel has highlighted the touched sector by then.</summary>
    private IEnumerator<Wait> ReportPress()
    {
        yield return Wait.Frame;
        RaisePointerDownWithDelay();
    }
}
