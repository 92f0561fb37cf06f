namespace Verdane.Game.UI;

/// <summary>The back buttons on the screen, oldest first. One press goes back one step, however many screens are open.</summary>
public static class BackStack
{
    private static readonly List<Component> Buttons = [];
    private static int lastChangeFrame = -1;

    /// <summary>The press is spoken for, so it must not open or close anything else as well.</summary>
    public static bool TakesPress => Buttons.Count > 0 && IsPressed;

    internal static bool IsPressed => Inputs.Keyboard.WentDown(Key.Escape) || Inputs.Gamepad?[GamepadButton.East].WentDown == true;

    internal static void Push(Component button)
    {
        Buttons.Add(button);
        lastChangeFrame = Time.Frame;
    }

    internal static void Remove(Component button)
    {
        Buttons.Remove(button);
        lastChangeFrame = Time.Frame;
    }

    /// <summary>The press that opened or closed a screen in this frame is used up.</summary>
    internal static bool TryTakePress(Component button, bool takesEnter = false)
    {
        // Where a control is marked, Enter belongs to that one.
        var isPressed = IsPressed || (takesEnter && !Focus.IsShown && Inputs.Keyboard.WentDown(Key.Enter));
        if (!isPressed || Inputs.Text.IsTyping || Buttons[^1] != button || lastChangeFrame == Time.Frame)
            return false;

        lastChangeFrame = Time.Frame;
        return true;
    }
}
