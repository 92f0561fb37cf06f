namespace Verdane.Content.Screens;

/// <summary>Icons, pictures, plain shapes and gauges.</summary>
public static class PictureWidgets
{
    extension(Ui)
    {
        /// <summary>A square for a sprite; blank while it has none.</summary>
        public static Image Icon(Sprite? sprite = null, float size = 20) =>
            Ui.Widget(sprite?.Name ?? "Icon", new Image { Sprite = sprite, IsBlankWhenEmpty = true }).Sized(size);

        /// <summary>A texture that keeps its proportions in whatever room it is given: a map, a camera's picture.</summary>
        public static Image Picture(Texture? texture = null) =>
            Ui.Widget("Picture", new Image { Texture = texture, IsBlankWhenEmpty = true });

        public static Image Box(Color color) => Ui.Widget("Box", new Image { Color = color, CornerRadius = Theme.Radius });

        /// <summary>A flat colour over the whole parent, as for a fade.</summary>
        public static Image Cover(Color color) => Ui.Box(color).Named("Cover").Rounded(0).Stretched();

        public static Image Circle(Color color, float size) => Ui.Box(color).Named("Circle").Rounded().Sized(size);

        /// <summary>Only an outline, over the whole parent.</summary>
        public static Image Frame(Color color, float width = 2) =>
            Ui.Widget("Frame", new Image { Color = color, CornerRadius = Theme.Radius, BorderWidth = width, IsHollow = true }).Stretched();

        /// <summary>A soft round light, in the middle of the parent.</summary>
        public static Image Glow(Color color, float size) =>
            Ui.Circle(color, size / 2).Named("Glow").Floating().Do(glow => glow.Softness = size / 4);

        /// <summary>An icon on a tinted tile, to lead a card or a row.</summary>
        public static LayerLayout Emblem(Sprite? icon, Color color, float size = 44) =>
            Ui.Layers(Ui.Icon(icon, size * 0.58f).Colored(color)).Named("Emblem").Sized(size)
                .Filled(color.WithAlpha(0.15f)).Rounded(size / 5);

        /// <summary>An icon that turns, for waiting.</summary>
        public static Image Spinner(float size = 36) => Ui.Circle(Theme.Accent, size).Named("Spinner").With(new Spin())
            .Do(ring => (ring.IsHollow, ring.BorderWidth, ring.FillStyle, ring.Fill) = (true, size / 9, FillStyle.Clockwise, 0.72f));

        /// <summary>A bar that starts full. Widgets passed to it lie over it.</summary>
        public static Gauge Bar(Color color, float height = 10, params Component?[] over)
        {
            var radius = MathF.Min(height / 2, 5);
            var filling = Ui.Box(color).Named("Filling").Rounded(radius - 1).Stretched(1).Do(image => image.Shade = Theme.Shade);
            return Ui.Widget("Bar", new Gauge { Filling = filling, Value = 1 }).With(new LayerLayout()).Holding([filling, .. over])
                .Filled(Theme.Well.WithAlpha(0.7f)).Rounded(radius).Bordered(Theme.Line).Height(height).MinWidth(60);
        }

        /// <summary>A ring that fills clockwise around the widgets passed to it.</summary>
        public static Gauge Ring(Color color, float size = 48, params Component?[] inside)
        {
            var thickness = MathF.Max(3, MathF.Round(size / 12));
            var filling = Ui.Frame(color, thickness).Named("Filling").Rounded().Do(image => image.FillStyle = FillStyle.Clockwise);
            return Ui.Widget("Ring", new Gauge { Filling = filling, Value = 1 }).With(new LayerLayout()).Holding([filling, .. inside])
                .Filled(Theme.Plate).Rounded().Bordered(Theme.Line, thickness).Sized(size);
        }
    }
}
