namespace Verdane.Engine.UI;

/// <summary>Reads arrows, pad and stick as steps of the focus, repeating while held.</summary>
internal sealed class FocusKeys
{
    private const float FirstRepeat = 0.4f;
    private const float LaterRepeats = 0.11f;
    private const float StickThreshold = 0.6f;

    private static readonly GamepadButton[] PadButtons =
        [GamepadButton.Up, GamepadButton.Down, GamepadButton.Left, GamepadButton.Right, GamepadButton.South];

    private GamepadDevice? pad;
    private Vector2 held;
    private float untilRepeat;

    public static bool Submits => Inputs.Keyboard.WentDown(Key.Enter) || Inputs.Gamepad?[GamepadButton.South].WentDown == true;

    /// <summary>How fast the player scrolls a text, which has nothing for the focus to go to: from -1 for down to 1 for up.</summary>
    public static float ScrollLean =>
        Pushed(Key.PageUp) - Pushed(Key.PageDown) + (Inputs.Gamepad?.RightStick.Value.Vector2.Y ?? 0);

    public Vector2 ReadStep(IFocusPlayer? player)
    {
        var lean = player?.Push ?? Inputs.Gamepad?.LeftStick.Value.Vector2 ?? default;
        lean += new Vector2(
            Pushed(Key.Right, GamepadButton.Right) - Pushed(Key.Left, GamepadButton.Left),
            Pushed(Key.Up, GamepadButton.Up) - Pushed(Key.Down, GamepadButton.Down));
        var direction = lean.Length() < StickThreshold ? Vector2.Zero
            : MathF.Abs(lean.X) > MathF.Abs(lean.Y) ? new Vector2(MathF.Sign(lean.X), 0)
            : new Vector2(0, MathF.Sign(lean.Y));

        untilRepeat -= Time.SteadyDelta;
        if (direction == held && untilRepeat > 0)
            return Vector2.Zero;

        (held, untilRepeat) = (direction, direction == held ? LaterRepeats : FirstRepeat);
        return direction;
    }

    /// <summary>Whoever still pushes as a screen appears has not seen it yet.</summary>
    public void Pause() => untilRepeat = FirstRepeat;

    /// <summary>Keeps what works the focus from the actions of the game, or gives it back to them.</summary>
    public void Take(bool buttons, bool stick)
    {
        if (pad != Inputs.Gamepad)
        {
            Take(pad, buttons: false, stick: false);
            pad = Inputs.Gamepad;
        }

        Take(pad, buttons, stick);
    }

    private static void Take(GamepadDevice? pad, bool buttons, bool stick)
    {
        if (pad is null)
            return;
        pad.LeftStick.IsTaken = stick;
        foreach (var button in PadButtons)
            pad[button].IsTaken = buttons;
    }

    private static int Pushed(Key key) => IsPushed(Inputs.Keyboard[key]) ? 1 : 0;

    /// <summary>In a text, arrows move the caret.</summary>
    private static int Pushed(Key arrow, GamepadButton button) =>
        IsPushed(Inputs.Gamepad?[button]) ? 1 : Inputs.Text.IsTyping ? 0 : Pushed(arrow);

    /// <summary>In a slow frame a whole tap can pass.</summary>
    private static bool IsPushed(InputControl? control) => control is { IsDown: true } or { WentDown: true };
}
