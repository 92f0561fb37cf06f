using System.Runtime.InteropServices;

namespace Verdane.Engine.Input;

/// <summary>The keys, and the keystrokes that text fields edit with.</summary>
public sealed class KeyboardDevice : InputDevice
{
    private readonly InputControl[] keys;
    private readonly InputControl shift;
    private readonly InputControl ctrl;
    private readonly InputControl alt;
    private readonly InputControl anyKey;
    private readonly HashSet<Key> held = [];
    private List<Keystroke> strokes = [];
    private List<Keystroke> nextStrokes = [];

    public KeyboardDevice()
        : base("Keyboard")
    {
        keys = [.. Enum.GetValues<Key>().Select(key => Add(ControlKind.Button, NamesOf(key)))];
        shift = Add(ControlKind.Button, "shift");
        ctrl = Add(ControlKind.Button, "ctrl");
        alt = Add(ControlKind.Button, "alt");
        anyKey = Add(ControlKind.Button, "anyKey");
    }

    public bool Shift => shift.IsDown;

    /// <summary>What the player's layout prints on its keys, as far as the window knows. It is replaced whenever they change the layout.</summary>
    public IReadOnlyDictionary<Key, string> Legends { get; set; } = new Dictionary<Key, string>();

    /// <summary>This frame's key presses, repeats and typed text, in the order they happened.</summary>
    public ReadOnlySpan<Keystroke> Strokes => CollectionsMarshal.AsSpan(strokes);

    private KeyModifiers HeldModifiers =>
        Held(Key.LeftShift, Key.RightShift, KeyModifiers.Shift)
        | Held(Key.LeftCtrl, Key.RightCtrl, KeyModifiers.Ctrl)
        | Held(Key.LeftMeta, Key.RightMeta, KeyModifiers.Ctrl)
        | Held(Key.LeftAlt, Key.RightAlt, KeyModifiers.Alt);

    public InputControl this[Key key] => keys[(int)key];

    public bool IsDown(Key key) => this[key].IsDown;

    public bool WentDown(Key key) => this[key].WentDown;

    /// <summary>What is printed on a key, or else what a US keyboard has there.</summary>
    public string LegendOf(Key key) => Legends.GetValueOrDefault(key) ?? UsLegendOf(key);

    /// <summary>Presses a key. Pressing one that is already held is a repeat.</summary>
    public void Press(Key key)
    {
        if (key == Key.None)
            return;

        var isRepeat = !held.Add(key);
        nextStrokes.Add(new Keystroke(key, HeldModifiers, IsRepeat: isRepeat));
        this[key].Write(true);
    }

    public void Release(Key key)
    {
        held.Remove(key);
        this[key].Write(false);
    }

    /// <summary>Enters finished text, as the system's layout or input method produced it.</summary>
    public void Type(string text) => nextStrokes.Add(new Keystroke(Key.None, HeldModifiers, text));

    public override void ReleaseAll()
    {
        held.Clear();
        base.ReleaseAll();
    }

    internal override void Advance()
    {
        (strokes, nextStrokes) = (nextStrokes, strokes);
        nextStrokes.Clear();
        base.Advance();
    }

    internal static string UsLegendOf(Key key) => key switch
    {
        >= Key.Digit0 and <= Key.Digit9 => key.ToString()[^1..],
        >= Key.Minus and <= Key.Slash => "-=[]\\;'`,./"[key - Key.Minus].ToString(),
        _ => key.ToString(),
    };

    protected override void OnChanged(InputControl control)
    {
        if (Array.IndexOf(keys, control) < 0)
            return;

        Set(shift, IsDown(Key.LeftShift) || IsDown(Key.RightShift));
        Set(ctrl, IsDown(Key.LeftCtrl) || IsDown(Key.RightCtrl));
        Set(alt, IsDown(Key.LeftAlt) || IsDown(Key.RightAlt));
        Set(anyKey, Array.Exists(keys, static key => key.IsDown));
    }

    private static string[] NamesOf(Key key) => key switch
    {
        >= Key.Digit0 and <= Key.Digit9 => [key.ToString(), key.ToString()[^1..]],
        >= Key.Left and <= Key.Down => [key.ToString(), $"{key}Arrow"],
        _ => [key.ToString()],
    };

    private KeyModifiers Held(Key left, Key right, KeyModifiers modifier) =>
        held.Contains(left) || held.Contains(right) ? modifier : KeyModifiers.None;
}
