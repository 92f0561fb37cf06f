/*
 * Carries SDL's keyboard events to the engine, and the engine's wish for text back to SDL. React
 * passes on keys, typed text and unfinished composition, while Update switches text input on or
 * off and reports where the caret is. Keys are told apart by their physical place. The layout
 * matters for typed text and for the legends, which are read at construction and again whenever
 * the layout changes.
 */
using System.Text;
using SDL;
using static SDL.SDL_Scancode;
using static SDL.SDL3;

namespace Verdane.Desktop.Devices;

/// <summary>Feeds keys, typed text and composition to the engine's keyboard.</summary>
internal sealed unsafe class SystemKeyboard
{
    private readonly SDL_Window* window;
    /// <summary>
    /// The last place reported to SDL, in the engine's pixels, so that a resting caret is not
    /// reported again.
    /// </summary>
    private Vector2 caret;

    public SystemKeyboard(SDL_Window* window)
    {
        this.window = window;
        ReadLegends();
    }

    public void Update()
    {
        var text = Inputs.Text;
        // SDL is asked for its state, so a call is made only when the two disagree.
        if (text.IsTyping != SDL_TextInputActive(window))
            _ = text.IsTyping ? SDL_StartTextInput(window) : SDL_StopTextInput(window);

        if (text.IsTyping && text.CaretPosition != caret)
        {
            caret = text.CaretPosition;
            // The engine counts pixels from the bottom, SDL window units from the top. In a
            // display 1080 high with a density of 2, a caret at (200, 80) becomes (100, 500).
            var point = new Vector2(caret.X, Display.Height - caret.Y) / SDL_GetWindowPixelDensity(window);
            var area = new SDL_Rect { x = (int)point.X, y = (int)point.Y, w = 1, h = 1 };
            SDL_SetTextInputArea(window, &area, 0);
        }
    }

    public void React(in SDL_Event received)
    {
        switch (received.Type)
        {
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                // SDL repeats this event while a key is held, and the repeats are passed on too.
                Inputs.Keyboard.Press(KeyAt(received.key.scancode));
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                Inputs.Keyboard.Release(KeyAt(received.key.scancode));
                break;
            case SDL_EventType.SDL_EVENT_KEYMAP_CHANGED:
                ReadLegends();
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                // Finished text replaces the composition, which is cleared first so that it does
                // not linger beside it.
                Inputs.Text.Compose("");
                Inputs.Keyboard.Type(received.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                Inputs.Text.Compose(received.edit.GetText() ?? "");
                break;
        }
    }

    /// <summary>The numbers are in the same row everywhere, though some layouts want Shift for them.</summary>
    private static void ReadLegends()
    {
        // Starts empty, so that no legend of the former layout survives.
        var legends = new Dictionary<Key, string>();
        // The range also takes in keys such as Enter, Tab and Space, which drop out because
        // nothing printable is found for them.
        for (var code = SDL_SCANCODE_A; code <= SDL_SCANCODE_SLASH; code++)
        {
            if (KeyAt(code) is var key and not (>= Key.Digit0 and <= Key.Digit9) && PrintedOn(code) is { } legend)
                legends[key] = legend;
        }

        Inputs.Keyboard.Legends = legends;
    }

    /// <summary>
    /// Gives what shortcuts call the key. That is a Latin letter on keyboards of other scripts too, since those have both. Only the layout knows
    /// its capital, as the Turkish have two kinds of I.
    /// </summary>
    private static string? PrintedOn(SDL_Scancode code)
    {
        const int endOfLatin = 0x250;
        // Asked as for a key event, SDL gives Latin letters on other scripts' layouts. The shifted
        // key is asked for as the character itself.
        var plain = (int)SDL_GetKeyFromScancode(code, SDL_Keymod.SDL_KMOD_NONE, key_event: true);
        var shifted = (int)SDL_GetKeyFromScancode(code, SDL_Keymod.SDL_KMOD_SHIFT, key_event: false);
        // On a Russian layout the A key's shifted letter is Cyrillic and lies past the limit, so
        // the plain "a" is used below and gives "A". A German "Ä" is within it and is taken as it
        // is. The limit is tested first because a rune cannot be made from every number.
        if (shifted < endOfLatin && Rune.IsUpper(new Rune(shifted)))
            return new Rune(shifted).ToString();

        // Keys without a character have codes outside Unicode, so they fail the first test and
        // give null.
        return Rune.IsValid(plain) && new Rune(plain) is var printed && !Rune.IsControl(printed) && !Rune.IsWhiteSpace(printed)
            ? printed.ToString().ToUpperInvariant()
            : null;
    }

    /// <summary>
    /// The ranges rely on both enums running in the same order, so that C, two after A, gives Key.A
    /// + 2. Zero stands apart because SDL puts it after nine. Keys not listed give None.
    /// </summary>
    private static Key KeyAt(SDL_Scancode code) => code switch
    {
        >= SDL_SCANCODE_A and <= SDL_SCANCODE_Z => Key.A + (code - SDL_SCANCODE_A),
        >= SDL_SCANCODE_1 and <= SDL_SCANCODE_9 => Key.Digit1 + (code - SDL_SCANCODE_1),
        >= SDL_SCANCODE_F1 and <= SDL_SCANCODE_F12 => Key.F1 + (code - SDL_SCANCODE_F1),
        SDL_SCANCODE_0 => Key.Digit0,
        SDL_SCANCODE_RETURN or SDL_SCANCODE_KP_ENTER => Key.Enter,
        SDL_SCANCODE_SPACE => Key.Space,
        SDL_SCANCODE_ESCAPE => Key.Escape,
        SDL_SCANCODE_TAB => Key.Tab,
        SDL_SCANCODE_BACKSPACE => Key.Backspace,
        SDL_SCANCODE_DELETE => Key.Delete,
        SDL_SCANCODE_INSERT => Key.Insert,
        SDL_SCANCODE_HOME => Key.Home,
        SDL_SCANCODE_END => Key.End,
        SDL_SCANCODE_PAGEUP => Key.PageUp,
        SDL_SCANCODE_PAGEDOWN => Key.PageDown,
        SDL_SCANCODE_LEFT => Key.Left,
        SDL_SCANCODE_RIGHT => Key.Right,
        SDL_SCANCODE_UP => Key.Up,
        SDL_SCANCODE_DOWN => Key.Down,
        SDL_SCANCODE_LSHIFT => Key.LeftShift,
        SDL_SCANCODE_RSHIFT => Key.RightShift,
        SDL_SCANCODE_LCTRL => Key.LeftCtrl,
        SDL_SCANCODE_RCTRL => Key.RightCtrl,
        SDL_SCANCODE_LALT => Key.LeftAlt,
        SDL_SCANCODE_RALT => Key.RightAlt,
        SDL_SCANCODE_LGUI => Key.LeftMeta,
        SDL_SCANCODE_RGUI => Key.RightMeta,
        SDL_SCANCODE_CAPSLOCK => Key.CapsLock,
        SDL_SCANCODE_MINUS => Key.Minus,
        SDL_SCANCODE_EQUALS => Key.Equal,
        SDL_SCANCODE_LEFTBRACKET => Key.LeftBracket,
        SDL_SCANCODE_RIGHTBRACKET => Key.RightBracket,
        SDL_SCANCODE_BACKSLASH => Key.Backslash,
        SDL_SCANCODE_SEMICOLON => Key.Semicolon,
        SDL_SCANCODE_APOSTROPHE => Key.Quote,
        SDL_SCANCODE_GRAVE => Key.Backquote,
        SDL_SCANCODE_COMMA => Key.Comma,
        SDL_SCANCODE_PERIOD => Key.Period,
        SDL_SCANCODE_SLASH => Key.Slash,
        _ => Key.None,
    };
}
