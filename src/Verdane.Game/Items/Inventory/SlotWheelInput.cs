namespace Verdane.Game.Items;

/// <summary>Drives the inventory's slot wheel from plain buttons, so that a mouse, a finger and a gamepad all work it alike.</summary>
public class SlotWheelInput : ItemWheelInputBase
{
    /// <summary>Each sector's button, and the angle of its middle.</summary>
    internal List<(Button Button, float Angle)> sectors = [];

    private readonly List<PointerWithAngle> pointers = [];
    private Button? hovered;

    public void Close() => RaiseWeaponCircleDisabled();

    /// <summary>The angle of the sector that something is a part of.</summary>
    protected float? AngleOf(SceneObject element)
    {
        foreach (var (button, angle) in sectors)
        {
            if (element.IsInside(button.Object))
                return angle;
        }

        return null;
    }

    protected override void OnCreate()
    {
        foreach (var (button, angle) in sectors)
            button.Clicked.Add(() => RaiseWeaponButtonAngleUp(angle));
    }

    protected override void OnEnable() => hovered = null;

    protected override void OnFrame()
    {
        ReadNumbers();
        ReadPointers();
    }

    protected virtual void ReadPointers()
    {
        var (button, angle) = sectors.Find(static sector => sector.Button.State is ControlState.Hovered or ControlState.Pressed);
        if (button == hovered)
            return;

        hovered = button;
        pointers.Clear();
        if (button is not null)
            pointers.Add(new PointerWithAngle(Transform, angle));
        RaiseWeaponButtonsHover(pointers);
    }

    /// <summary>Each slot wears the number of its key.</summary>
    private void ReadNumbers()
    {
        for (var slot = 0; slot < sectors.Count; slot++)
        {
            if (Inputs.Keyboard.WentDown(Key.Digit1 + slot))
                sectors[slot].Button.Clicked.Raise();
        }
    }
}
