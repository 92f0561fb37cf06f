namespace Verdane.Content.Screens;

/// <summary>Containers with a surface, and the usual frames of a screen.</summary>
public static class Surfaces
{
    extension(Ui)
    {
        /// <summary>A column on a dark raised surface.</summary>
        public static StackLayout Panel(params Component?[] children) => Ui.Column(children).Named("Panel").Pad(16).With(new Image
        {
            Color = Theme.Panel,
            Shade = Theme.Shade,
            CornerRadius = Theme.PanelRadius,
            BorderColor = Theme.Line,
            BorderWidth = 1,
            Shadow = 14,
            CatchesPointer = true,
        });

        /// <summary>A lighter column that groups things inside a panel.</summary>
        public static StackLayout Card(params Component?[] children) =>
            Ui.Column(children).Named("Card").Pad(12).Gap(8).Filled(Theme.Card).Bordered(Theme.Line.WithAlpha(0.06f));

        /// <summary>A darker column sunk into a panel, as around a list or a preview.</summary>
        public static StackLayout Well(params Component?[] children) => Ui.Column(children).Named("Well").Pad(Theme.Gap).Filled(Theme.Well);

        /// <summary>A small column of dark glass for the HUD. The pointer passes through it.</summary>
        public static StackLayout Plate(params Component?[] children) =>
            Ui.Column(children).Named("Plate").Pad(12, 8).Gap(6).Filled(Theme.Plate).Rounded(8).Bordered(Theme.Line);

        /// <summary>A column that fills the screen and hides the world.</summary>
        public static StackLayout Page(params Component?[] children) => Ui.Column(children).Named("Page").Pad(32, 24).Gap(14)
            .With(FrontEnd.Current.Screens.Backdrop());

        /// <summary>Dims and blocks the whole screen, and shows its children in the middle.</summary>
        public static LayerLayout Modal(params Component?[] children) =>
            Ui.Layers([.. children.Select(child => child?.Centered())]).Named("Modal").Pad(12).Stretched()
                .With(FrontEnd.Current.Screens.Scrim());

        /// <summary>A panel with a header, for a <c>Modal</c>. End it with <c>Actions</c>.</summary>
        public static StackLayout Dialog(Caption title, params Component?[] children) =>
            Ui.Panel([Ui.Header(title), .. children]).Named("Dialog").Pad(24).Gap(16).Width(480);

        /// <summary>A heading over an accented rule, with room for buttons or counters at its right.</summary>
        public static StackLayout Header(Caption title, params Component?[] trailing) => Ui.Column(
            Ui.Row([Ui.Heading(title).Grow(), .. trailing]),
            Ui.Divider().Holding(Ui.Box(Theme.Accent).Sized(44, 3).Docked(Dock.Left, 0))).Named("Header");

        /// <summary>The header of a whole page, whose accent is as long as its title in every language.</summary>
        public static StackLayout PageHeader(string titleKey, params Component?[] trailing)
        {
            var title = Ui.Heading().Named(titleKey);
            var accent = Ui.Box(Theme.Accent).Height(3).Docked(Dock.Bottom, -Theme.Gap - 2);
            (accent.Rect.AnchorMin, accent.Rect.AnchorMax) = (Vector2.Zero, Vector2.UnitX);
            title.Aligned(Align.Fill).Holding(accent).With(new HeaderSizeAdjuster { headerText = title, headerLocalizationKey = titleKey });
            return Ui.Column(Ui.Row([title, Ui.Spacer(), .. trailing]), Ui.Divider()).Named("Header");
        }

        /// <summary>The buttons at the foot of a dialog or panel, sharing its width.</summary>
        public static StackLayout Actions(params Component?[] buttons) =>
            Ui.Row([.. buttons.Select(button => button?.Grow())]).Named("Actions");

        /// <summary>A thin rule across a column, or down a row.</summary>
        public static Image Divider() => Ui.Box(Theme.Line).Named("Divider").Rounded(0).MinWidth(1).MinHeight(1).Aligned(Align.Fill);

        /// <summary>What stands in for an empty list.</summary>
        public static StackLayout EmptyNote(Sprite icon, Caption caption) =>
            Ui.Column(Ui.Icon(icon, 48).Colored(Theme.Faint).Centered(), Ui.Text(caption).Muted().Centered())
                .Named("EmptyNote").Along(Align.Center).Pad(Theme.Wide).Grow();
    }
}
