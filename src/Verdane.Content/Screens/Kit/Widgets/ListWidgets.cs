namespace Verdane.Content.Screens;

/// <summary>Scrolling widgets and the cells that fill them. They take the spare room of their column.</summary>
public static class ListWidgets
{
    private const float BarWidth = 14;

    extension(Ui)
    {
        /// <summary>A column that scrolls. The game adds further children under its <see cref="ScrollView.Content"/>.</summary>
        public static ScrollView Scroll(params Component?[] children) => Ui.Scrolling(new ScrollView(), Ui.Column(children));

        /// <summary>Rows made from a template and recycled.</summary>
        public static RecyclingList List(Template cell, RecyclingList? list = null) =>
            Ui.Scrolling(list ?? new RecyclingList(), Ui.Area()).Named("List").Gap(6).Do(made => made.CellTemplate = cell);

        /// <summary>Cells made from a template and recycled, as many to a row as fit.</summary>
        public static RecyclingList CellGrid(Template cell) =>
            Ui.List(cell).Named("CellGrid").Gap(8).Do(made => made.IsGrid = true);

        /// <summary>Any content in any kind of scroll view.</summary>
        public static T Scrolling<T>(T view, Component content)
            where T : ScrollView
        {
            (view.Content, view.Bar) = (UiRect.Of(content.Named("Content").Object), Bar());
            return Ui.Widget("Scroll", view).With(new UiMask { Margin = Theme.Tight }).Holding(content, view.Bar).Grow();
        }

        /// <summary>
        /// The square that shows an item. Without a control it lights up and takes the focus, but its taps go to the nearest
        /// <see cref="ITapTarget"/> on or above it.
        /// </summary>
        public static ItemCellParts ItemCell(float size = Theme.CellSize, Control? control = null)
        {
            control ??= new FocusableTile();
            (control as Button)?.Feedback = Ui.PlayClick;
            var parts = new ItemCellParts
            {
                Rarity = Ui.Cover(Theme.Common).Named("Rarity").Stretched(1).Rounded(Theme.Radius - 1).Underlit(),
                Icon = Ui.Icon().Stretched(size * 0.13f),
                Amount = Ui.Small().Bold().OneLine().Outlined().Colored(Theme.Text).Named("Amount")
                    .Docked(Dock.BottomRight, 3).Shifted(-3, 0),
                Inactive = Ui.Cover(Theme.Scrim.WithAlpha(0.48f)).Named("Inactive").Rounded(Theme.Radius).Hidden(),
                Lock = Ui.Icon(Icons.Lock, size * 0.24f).Colored(Theme.Text).Docked(Dock.TopRight, 5).Hidden(),
                Checkmark = Ui.Circle(Theme.Good, 18).Named("Checkmark").Docked(Dock.TopLeft, 4).Hidden()
                    .Holding(Ui.Icon(Icons.Check, 12).Colored(Theme.OnAccent).Floating()),
                Equipped = Ui.Frame(Theme.Good).Named("Equipped").Hidden(),
                Selected = Ui.Frame(Theme.Accent).Named("Selected").Hidden(),
            };
            var cell = Ui.Area(parts.Rarity, parts.Icon, parts.Amount).Named("ItemCell").MinWidth(size).MinHeight(size)
                .Holding(parts.Inactive, parts.Lock, parts.Checkmark, parts.Equipped, parts.Selected);
            ButtonStyle.Choice.Dress(cell.Object.Add(control));
            return cell.Object.Add(parts);
        }
    }

    /// <summary>Fades from nothing at the top to the image's colour at the bottom.</summary>
    public static Image Underlit(this Image image) =>
        image.Do(_ => (image.Tint, image.Shade) = (Color.White.WithAlpha(0.04f), Color.White.WithAlpha(12)));

    private static ScrollBar Bar()
    {
        var inset = new Edges(BarWidth - 5, 0, 0, 0);
        var thumb = Ui.Box(Color.White).Named("Thumb").Stretched(inset);
        var bar = Ui.Widget("ScrollBar", new ScrollBar { Thumb = thumb.Rect }).Stretched().Hidden()
            .Holding(Ui.Box(Theme.Card).Stretched(inset), thumb);
        bar.AddLook(thumb, new StateColors(Theme.Faint, Theme.Muted, Theme.Accent));
        (bar.Rect.AnchorMin, bar.Rect.Pivot, bar.Rect.SizeOffset) = (Vector2.UnitX, Vector2.UnitX, new Vector2(BarWidth, 0));
        return bar;
    }
}
