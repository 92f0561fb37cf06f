namespace Verdane.Game.Hud;

/// <summary>Highlights the sector of the item wheel under the mouse pointer, and picks it with a click.</summary>
public sealed class MouseButtonsItemWheelInput : ItemWheelInputBase
{
    [Wired] internal MouseItemsWheelAngleSelector angleSelector;

    private List<PointerWithAngle> Pointers => field ??= [new PointerWithAngle(Transform, 0)];

    public override void OnPress(UiPointer pointer) => angleSelector.OnClick();

    public override void OnRelease(UiPointer pointer)
    {
        if (angleSelector.GetSelectedAngle(out var angle))
            RaiseWeaponButtonAngleUp(angle);
    }

    protected override void OnFrame()
    {
        if (!angleSelector.GetSelectedAngle(out var angle))
            return;
        Pointers[0].Angle = angle;
        RaiseWeaponButtonsHover(Pointers);
    }
}
