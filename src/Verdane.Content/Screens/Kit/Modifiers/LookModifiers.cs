namespace Verdane.Content.Screens;

/// <summary>Chainable ways to change how a widget looks.</summary>
public static class LookModifiers
{
    extension<T>(T widget)
        where T : Component
    {
        /// <summary>The colour of a text, an icon or a container's surface.</summary>
        public T Colored(Color color) => widget.Do(_ => widget.Require<UiVisual>().Color = color);

        public T Rounded(float radius = float.MaxValue) => widget.Do(_ => widget.Require<Image>().CornerRadius = radius);

        public T Bordered(Color color, float width = 1) => widget.Do(_ =>
        {
            var surface = widget.Require<Image>();
            (surface.BorderColor, surface.BorderWidth) = (color, width);
        });

        /// <summary>Gives a bare row or column a surface.</summary>
        public T Filled(Color color) => widget.With(new Image { Color = color, CornerRadius = Theme.Radius });
    }

    extension(Label label)
    {
        public Label Centered() => label.Do(_ => label.Align = Align.Center);

        public Label RightAligned() => label.Do(_ => label.Align = Align.End);

        /// <summary>Starts at the top of its rectangle, as a paragraph with room to spare should.</summary>
        public Label TopAligned() => label.Do(_ => label.VerticalAlign = Align.Start);

        public Label Bold() => label.Do(_ => label.Typeface = Typeface.Bold);

        public Label Muted() => label.Colored(Theme.Muted);

        public Label TextSize(float size) => label.Do(_ => label.Size = MathF.Max(size, FrontEnd.Current.Screens.LeastTextSize));

        /// <summary>Shrinks instead of wrapping.</summary>
        public Label OneLine() => label.Do(_ => label.Wraps = false);

        /// <summary>Readable straight over the world.</summary>
        public Label Outlined() => label.Do(_ =>
            (label.Look, label.Typeface) = (TextLook.Outlined, label.Typeface == Typeface.Regular ? Typeface.SemiBold : label.Typeface));

        /// <summary>For what players wrote: tags show instead of acting.</summary>
        public Label Untrusted() => label.Do(_ => label.IsLiteral = true);
    }
}
