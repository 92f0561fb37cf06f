namespace Verdane.Content.Screens;

/// <summary>Labels. Leave the caption out for one that the game fills.</summary>
public static class TextWidgets
{
    extension(Ui)
    {
        public static Label Text(Caption caption = default)
        {
            var label = Ui.Widget(caption.IsEmpty ? "Text" : caption.Value!, new Label { Size = Theme.BodyText, Color = Theme.Text });
            caption.ShowOn(label);
            return label;
        }

        public static Label Small(Caption caption = default) => Ui.Text(caption).TextSize(Theme.SmallText).Muted();

        /// <summary>Body text with weight, on one line: a name, a count, a price.</summary>
        public static Label Strong(Caption caption = default) => Ui.Text(caption).OneLine().Do(label => label.Typeface = Typeface.SemiBold);

        public static Label Heading(Caption caption = default) => Ui.Text(caption).TextSize(Theme.HeadingText).Bold().OneLine();

        /// <summary>Small accented capitals that name a group.</summary>
        public static Label Section(Caption caption = default) => Ui.Small(caption).Bold().OneLine().Colored(Theme.Accent).Do(Spaced);

        /// <summary>Very large capitals, for a title card.</summary>
        public static Label Banner(Caption caption = default) =>
            Ui.Heading(caption).TextSize(Theme.DisplayText).Centered().Do(Spaced)
                .Do(label => label.Look = TextLook.Shadowed with { Shadow = Color.Black.WithAlpha(0.55f) });

        /// <summary>A name at the left and its value at the right.</summary>
        public static StackLayout Stat(Caption name, Component value, Sprite? icon = null) =>
            Ui.Row(icon is null ? null : Ui.Icon(icon, 16).Colored(Theme.Muted), Ui.Text(name).Muted().Grow(), value).Named("Stat").Gap(8);

        /// <summary>An icon and a figure in one colour, as for a price.</summary>
        public static StackLayout Amount(Sprite icon, Color color, Caption caption = default) =>
            Ui.Row(Ui.Icon(icon, 18).Colored(color), Ui.Strong(caption).Colored(color)).Named("Amount").Gap(6);

        /// <summary>A tinted pill with a word or a figure.</summary>
        public static StackLayout Chip(Caption caption, Color color, Sprite? icon = null) =>
            Ui.Row(icon is null ? null : Ui.Icon(icon, 14).Colored(color), Ui.Small(caption).Bold().OneLine().Colored(color))
                .Named("Chip").Snug().Gap(5).Pad(10, 0).Height(24).Along(Align.Center).Filled(color.WithAlpha(0.16f)).Rounded();

        /// <summary>A red count that overhangs the top right corner of the widget holding it.</summary>
        public static StackLayout Badge(Caption caption = default) =>
            Ui.Row(Ui.Small(caption).TextSize(11).Bold().OneLine().Colored(Color.White))
                .Named("Badge").Pad(5, 0).Height(18).MinWidth(18).Along(Align.Center)
                .Filled(Theme.Danger).Rounded().Docked(Dock.TopRight, -4);

        /// <summary>A key of the keyboard, named as it is printed.</summary>
        public static StackLayout KeyCap(string key) => Ui.Row(Ui.Small(Ui.Literal(key)).Bold().OneLine().Colored(Theme.OnAccent))
            .Named("KeyCap").Snug().Pad(6, 0).Height(22).MinWidth(22).Along(Align.Center).Filled(Theme.Text).Rounded(4)
            .Do(cap => cap.Require<Image>().Shade = Theme.Shade);

        /// <summary>A button and what it does.</summary>
        public static StackLayout Hint(string button, Caption action) =>
            Ui.Row(Ui.KeyCap(button), Ui.Text(action).OneLine()).Named("Hint").Gap(8);

        /// <summary>A button of the mouse, as a picture, and what it does.</summary>
        public static StackLayout MouseHint(Sprite button, Caption action) =>
            Ui.Row(Ui.Icon(button, 24), Ui.Text(action).OneLine()).Named("Hint").Gap(8);

        /// <summary>Some keys and what they do. Letters are those of a US keyboard, and show as what the player's own has in their places.</summary>
        public static StackLayout KeyHint(string keys, Caption action) =>
            Ui.Hint(string.Join(' ', keys.Split(' ').Select(static key => key is [>= 'A' and <= 'Z'] ? $"<key={key}>" : key)), action);
    }

    private static void Spaced(Label label) => (label.IsCapitals, label.LetterSpacing) = (true, 0.08f);
}
