namespace Verdane.Engine.UI;

/// <summary>The usual pointers: the mouse, and one for each finger.</summary>
public sealed class DevicePointers : IPointerSource
{
    private const float FingerBreadth = 0.035f;

    private readonly UiPointer mouse = new(UiPointer.MouseId);
    private readonly List<UiPointer> active;

    public DevicePointers() => active = [mouse];

    public IReadOnlyList<UiPointer> Active => active;

    public void Update()
    {
        UpdateMouse(Inputs.Mouse);
        foreach (var finger in Inputs.Touch.Fingers)
        {
            var pointer = PointerOf(finger.Id);
            if (finger.Stage != FingerStage.Lost)
            {
                pointer.AimAt(finger.Position);
                pointer.SetDown(finger.IsDown);
            }

            if (!finger.IsDown)
            {
                pointer.Withdraw();
                active.Remove(pointer);
            }
        }
    }

    private void UpdateMouse(MouseDevice device)
    {
        // One that stands in for a finger touches nothing while it is up, except to turn its wheel.
        if (!device.IsPointing || (Inputs.MouseIsTouch && device.Wheel == Vector2.Zero))
        {
            mouse.Withdraw();
            return;
        }

        if (!Inputs.MouseIsTouch)
        {
            if (device.Left.WentDown)
            {
                // Of two quick clicks, the second may begin in the frame that ends the first.
                SetDown(false, device.ReleasedAt);
                SetDown(true, device.PressedAt);
            }

            SetDown(device.Left.IsDown, device.Left.IsDown ? device.Position : device.ReleasedAt);
        }

        mouse.AimAt(device.Position);
        mouse.Scroll(device.Wheel);
    }

    private void SetDown(bool isDown, Vector2 place)
    {
        if (mouse.IsDown == isDown)
            return;
        mouse.AimAt(place);
        mouse.SetDown(isDown);
    }

    private UiPointer PointerOf(int id)
    {
        foreach (var pointer in active)
        {
            if (pointer.Id == id)
                return pointer;
        }

        active.Add(new UiPointer(id) { Breadth = FingerBreadth });
        return active[^1];
    }
}
