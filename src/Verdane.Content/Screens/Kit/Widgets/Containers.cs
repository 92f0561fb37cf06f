namespace Verdane.Content.Screens;

/// <summary>Rows, columns and grids. They draw nothing themselves.</summary>
public static class Containers
{
    extension(Ui)
    {
        /// <summary>Side by side. Small things are centred on one line; panels, lists and columns stand at full height.</summary>
        public static StackLayout Row(params Component?[] children)
        {
            var present = children.OfType<Component>().ToList();
            var isAllColumns = present.All(child => child is StackLayout { Axis: Axis.Vertical } || IsBlock(child) || child is UiRect);
            var unaligned = present.Where(child => SizingOf(child) is { Align: null, Height: null });
            foreach (var child in unaligned.Where(child => isAllColumns || IsBlock(child)))
                child.Aligned(Align.Fill);

            return Around("Row", new StackLayout { Axis = Axis.Horizontal, Gap = Theme.Gap, Across = Align.Center }, children);
        }

        /// <summary>One below the other, each as wide as the column.</summary>
        public static StackLayout Column(params Component?[] children) =>
            Around("Column", new StackLayout { Axis = Axis.Vertical, Gap = Theme.Gap }, children);

        /// <summary>Over one another, back to front: the pages of a tab bar, or a text over a bar.</summary>
        public static LayerLayout Layers(params Component?[] children) => Around("Layers", new LayerLayout(), children);

        /// <summary>Rows of equal columns.</summary>
        public static GridLayout Grid(int columns, params Component?[] children) =>
            Around("Grid", new GridLayout { Columns = columns, Gap = new Vector2(Theme.Gap) }, children);

        /// <summary>A row that wraps.</summary>
        public static GridLayout Flow(params Component?[] children) => Ui.Grid(0, children).Named("Flow");

        /// <summary>Pushes its neighbours apart.</summary>
        public static UiRect Spacer() => Ui.Area().Named("Spacer").Grow();

        public static UiRect Space(float length) => Ui.Area().Named("Space").Sized(length);

        /// <summary>A rectangle without a layout, whose children are docked or placed by the game: a map, a skill tree.</summary>
        public static UiRect Area(params Component?[] children) =>
            SceneObject.Loose("Area").Add(new UiRect { Sizing = new Sizing { FitsWidth = true, FitsHeight = true } }).Holding(children);
    }

    /// <summary>A container around a list that wants the spare room wants it too.</summary>
    private static T Around<T>(string name, T layout, Component?[] children)
        where T : Layout
    {
        Ui.Widget(name, layout).Holding(children);
        return children.Any(child => child is not null && WantsHeight(child)) ? layout.Grow() : layout;
    }

    private static Sizing SizingOf(Component child) => UiRect.Of(child.Object).Sizing;

    private static bool WantsHeight(Component child) =>
        SizingOf(child) is { Grow: > 0, Height: null, Floats: false }
        && (child is ScrollView || (child is Layout && child.Object.Children.ToArray().Any(WantsHeight)));

    private static bool WantsHeight(SceneObject child) =>
        (child.Get<Layout>() ?? (Component?)child.Get<UiRect>()) is { } main && WantsHeight(main);

    private static bool IsBlock(Component child) => child switch
    {
        ScrollView or LayerLayout => true,
        StackLayout { Axis: Axis.Vertical } when child.Get<Image>() is not null => true,
        StackLayout { Axis: Axis.Vertical } => child.Object.Children.ToArray().Any(inner => UiRect.Of(inner).Sizing.Grow > 0),
        Layout => WantsHeight(child),
        _ => child is UiRect or Image && SizingOf(child).Grow > 0,
    };
}
