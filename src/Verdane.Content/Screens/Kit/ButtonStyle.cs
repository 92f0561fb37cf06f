namespace Verdane.Content.Screens;

/// <summary>The colours of a kind of button.</summary>
public sealed record ButtonStyle(StateColors Face, StateColors Ink, StateColors Border)
{
    private static readonly Color Clear = Color.White.WithAlpha(0);
    private static readonly Color Dead = Color.Hex(0x2A343A, 0.6f);

    public static ButtonStyle Normal { get; } = new(
        new(Color.Hex(0x36434B), Color.Hex(0x495A64), Color.Hex(0x28333A), Color.Hex(0x5A4524), Dead),
        new(Theme.Text, Color.White, Disabled: Theme.Faint),
        new(Theme.Line, Theme.Line.WithAlpha(0.28f), Marked: Theme.Accent));

    /// <summary>The one thing a screen most wants pressed.</summary>
    public static ButtonStyle Primary { get; } = new(
        new(Color.Hex(0xFDB548), Color.Hex(0xFFCC70), Color.Hex(0xD98E26), Disabled: Dead),
        new(Theme.OnAccent, Disabled: Theme.Faint),
        new(Color.Hex(0xFFE2A8, 0.55f), Color.Hex(0xFFF3D6, 0.9f), Disabled: Theme.Line.WithAlpha(0.05f)));

    public static ButtonStyle Danger { get; } = new(
        new(Color.Hex(0xB53E35), Color.Hex(0xD65045), Color.Hex(0x8F2F28), Disabled: Dead),
        new(Color.White, Disabled: Theme.Faint),
        new(Color.Hex(0xFF9C90, 0.35f), Color.Hex(0xFFB8AE, 0.6f), Disabled: Theme.Line.WithAlpha(0.05f)));

    /// <summary>No surface until the pointer is on it.</summary>
    public static ButtonStyle Quiet { get; } = new(
        new(Clear, Clear.WithAlpha(0.1f), Clear.WithAlpha(0.05f), Theme.Accent.WithAlpha(0.18f)),
        new(Theme.Muted, Theme.Text, Marked: Theme.Accent, Disabled: Theme.Faint.WithAlpha(0.6f)),
        new(Clear));

    /// <summary>For rows and cells that are chosen from among others.</summary>
    public static ButtonStyle Choice { get; } = new(
        new(Theme.Card, Theme.Card.WithAlpha(0.13f), Theme.Card.WithAlpha(0.08f), Theme.Accent.WithAlpha(0.17f)),
        new(Theme.Text, Color.White, Disabled: Theme.Faint),
        new(Theme.Line.WithAlpha(0.07f), Theme.Line.WithAlpha(0.3f), Marked: Theme.Accent));

    /// <summary>Dark glass, for buttons over the world.</summary>
    public static ButtonStyle Hud { get; } = new(
        new(Theme.Plate, Color.Hex(0x2B373E, 0.85f), Color.Hex(0x7A5A22, 0.85f), Color.Hex(0x5A4524, 0.85f)),
        new(Theme.Text, Color.White, Marked: Theme.Accent),
        new(Theme.Line.WithAlpha(0.22f), Theme.Line.WithAlpha(0.45f), Theme.Accent, Theme.Accent));

    /// <summary>Sunk into the panel, for things that hold a value.</summary>
    public static ButtonStyle Field { get; } = new(
        new(Theme.Well),
        new(Theme.Text, Disabled: Theme.Faint),
        new(Theme.Line.WithAlpha(0.16f), Theme.Line.WithAlpha(0.35f), Marked: Theme.Accent));

    /// <summary>Gives a control's own object this surface.</summary>
    internal T Dress<T>(T control)
        where T : Control
    {
        var face = control.Object.Add(new Image { CornerRadius = Theme.Radius, BorderWidth = 1, Shade = Theme.Shade });
        control.AddLook(face, Face);
        control.AddLook(color => face.BorderColor = color, Border);
        return control;
    }
}
