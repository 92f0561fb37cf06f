namespace Verdane.Content.Screens;

/// <summary>Chainable ways to size and place a widget.</summary>
public static class SizeModifiers
{
    extension<T>(T widget)
        where T : Component
    {
        /// <summary>Takes a share of the spare room in its row or column.</summary>
        public T Grow(float share = 1) => widget.Resized(sizing => sizing with { Grow = share });

        public T Width(float width) => widget.Resized(sizing => sizing with { Width = width, Min = sizing.Min with { X = 0 } });

        public T Height(float height) =>
            widget.Resized(sizing => sizing with { Height = widget.FitForUse(height), Min = sizing.Min with { Y = 0 } });

        public T Sized(float width, float height) => widget.Width(width).Height(height);

        public T Sized(float side) => widget.Sized(widget.FitForUse(side), side);

        public T MinWidth(float width) => widget.Resized(sizing => sizing with { Min = sizing.Min with { X = width } });

        public T MinHeight(float height) => widget.Resized(sizing => sizing with { Min = sizing.Min with { Y = widget.FitForUse(height) } });

        public T MaxWidth(float width) => widget.Resized(sizing => sizing with { Max = sizing.Max with { X = width } });

        public T MaxHeight(float height) => widget.Resized(sizing => sizing with { Max = sizing.Max with { Y = height } });

        /// <summary>Keeps its own size and sits at the start, middle or end across its row or column.</summary>
        public T Aligned(Align align) => widget.Resized(sizing => sizing with { Align = align });

        /// <summary>Stays as wide as its content in a column.</summary>
        public T Snug() => widget.Resized(sizing => sizing with { KeepsWidth = true });

        public T Centered() => widget.Aligned(Align.Center);

        /// <summary>Leaves the parent's layout and sticks to a corner or edge of it. A negative margin overhangs.</summary>
        public T Docked(Dock dock, float margin = Theme.Wide)
        {
            var point = new Vector2((int)dock % 3, (int)dock / 3) / 2;
            UiRect.Of(widget.Object).Pin(point, (Vector2.One - 2 * point) * margin);
            return widget.Resized(sizing => sizing with { Floats = true });
        }

        /// <summary>Leaves the parent's layout, for the game's code to place. It starts in the middle.</summary>
        public T Floating() => widget.Docked(Dock.Center);

        /// <summary>Moves a docked widget rightwards and upwards.</summary>
        public T Shifted(float right, float up) => widget.Do(_ => UiRect.Of(widget.Object).Offset += new Vector2(right, up));

        /// <summary>Leaves the parent's layout and covers the parent, padding included.</summary>
        public T Stretched(Edges inset = default)
        {
            UiRect.Of(widget.Object).Stretch(inset);
            return widget.Resized(sizing => sizing with { Floats = true });
        }

        /// <summary>Room inside a container or a button.</summary>
        public T Pad(Edges padding) => widget.Do(_ => widget.Require<Layout>().Padding = padding);

        public T Pad(float sides, float ends) => widget.Pad(new Edges(sides, ends));

        /// <summary>Room between the children of a row, column, panel or grid.</summary>
        public T Gap(float gap) => widget.Do(_ =>
        {
            var layout = widget.Get<ScrollView>()?.Content.Get<Layout>() ?? widget.Require<Layout>();
            (layout as StackLayout)?.Gap = gap;
            (layout as GridLayout)?.Gap = new Vector2(gap);
            (layout as RecyclingList)?.Gap = gap;
        });

        /// <summary>Where the children gather along a row or column; <see cref="Align.Fill"/> spreads them out.</summary>
        public T Along(Align align) => widget.Do(_ =>
        {
            widget.Get<StackLayout>()?.Along = align;
            widget.Get<GridLayout>()?.Along = align;
        });

        /// <summary>Where the children sit across a row or column.</summary>
        public T Across(Align align) => widget.Do(_ => widget.Require<StackLayout>().Across = align);

        /// <summary>Hides what its children draw outside it.</summary>
        public T Masked(float cornerRadius = 0) => widget.With(new UiMask { CornerRadius = cornerRadius });

        /// <summary>A fingertip needs more room than a mouse.</summary>
        private float FitForUse(float length) =>
            widget is Control ? MathF.Max(length, FrontEnd.Current.Screens.LeastControlSize) : length;

        private T Resized(Func<Sizing, Sizing> change)
        {
            var rect = UiRect.Of(widget.Object);
            var sizing = change(rect.Sizing);

            // A fixed size is there at once, for components that read it before the first layout.
            if (rect.AnchorMin == rect.AnchorMax)
                rect.Size = new Vector2(sizing.Width ?? rect.Width, sizing.Height ?? rect.Height);

            rect.Sizing = sizing;
            return widget;
        }
    }
}
