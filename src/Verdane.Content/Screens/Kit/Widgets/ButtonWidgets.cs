/*
 * Builds buttons by laying children in a row and adding a Button component to that row's object.
 * The caption and icon forms lead through the generic ones to Pressable, which sets the click
 * feedback, lets the style dress the button and returns the same instance. Before that, Inked ties
 * each icon and label to the button, so that the style's ink colours them. Sizes and padding set
 * later in a chain replace those from Pressable.
 */
namespace Verdane.Content.Screens;

/// <summary>Buttons of every kind. Each has a form that dresses an instance, for the game's own kinds of button.</summary>
public static class ButtonWidgets
{
    extension(Ui)
    {
        public static Button Button(Caption caption = default, Sprite? icon = null, ButtonStyle? style = null) =>
            Ui.Button(new Button(), caption, icon, style);

        public static T Button<T>(T button, Caption caption = default, Sprite? icon = null, ButtonStyle? style = null)
            where T : Button
        {
            style ??= ButtonStyle.Normal;
            // Without an icon the child stays null, because Ui.Icon would make a blank square that
            // still takes up room beside the label.
            var picture = icon is null ? null : Inked(button, Ui.Icon(icon, 18), style);
            var label = Inked(button, Ui.Strong(caption).Centered(), style);
            return Ui.Pressable(button, style, picture, label).Named(caption.Value ?? "Button")
                .Gap(8).Pad(18, 0).Along(Align.Center).MinWidth(96).Height(Theme.ControlHeight);
        }

        public static Button Primary(Caption caption = default, Sprite? icon = null) => Ui.Button(caption, icon, ButtonStyle.Primary);

        public static Button IconButton(Sprite? icon, ButtonStyle? style = null, float? size = null) =>
            Ui.IconButton(new Button(), icon, style, size);

        public static T IconButton<T>(T button, Sprite? icon, ButtonStyle? style = null, float? size = null)
            where T : Button
        {
            style ??= ButtonStyle.Normal;
            var side = size ?? Theme.ControlHeight;
            // The icon takes half the side, in whole units: 34 gives 17, and 56 gives 28. Pad(0)
            // drops the 12 units that Pressable puts at either side; with them a side of 34 would
            // have to hold 24 + 17 = 41.
            return Ui.Pressable(button, style, Inked(button, Ui.Icon(icon, MathF.Round(side / 2)), style))
                .Named(icon?.Name ?? "Button").Pad(0).Along(Align.Center).Sized(side);
        }

        /// <summary>A round button over the world, large enough for a thumb.</summary>
        public static Button HudButton(Sprite? icon, float size = 56) => Ui.IconButton(icon, ButtonStyle.Hud, size).Rounded();

        public static Button CloseButton() => Ui.IconButton(Icons.Close, ButtonStyle.Quiet, 34);

        /// <summary>A row of any widgets that is clicked as one: an entry of a list, a card to choose.</summary>
        public static Button Choice(params Component?[] children) => Ui.Pressable(new Button(), ButtonStyle.Choice, children);

        public static T Pressable<T>(T button, ButtonStyle style, params Component?[] children)
            where T : Button
        {
            // Replaces any feedback the instance came with, so a different one must be set on the
            // returned button.
            button.Feedback = Ui.PlayClick;
            return style.Dress(Ui.Row(children).Named("Choice").Pad(12, 9).Object.Add(button)).MinHeight(FrontEnd.Current.Screens.LeastControlSize);
        }

        /// <summary>One tab of <c>Tabs</c>. It is lit and underlined while it is marked.</summary>
        public static Button Tab(Caption caption = default, Sprite? icon = null) => Ui.Tab(new Button(), caption, icon);

        public static T Tab<T>(T button, Caption caption = default, Sprite? icon = null)
            where T : Button => Ui.Tab(button, caption, icon, out _);

        public static T Tab<T>(T button, Caption caption, Sprite? icon, out Image underline)
            where T : Button
        {
            // Anchors from (0, 0) to (1, 0) stretch the line along the whole bottom edge, however
            // wide the caption makes the tab.
            underline = Ui.Box(Color.White).Named("Underline").Height(2).Docked(Dock.Bottom, 0);
            (underline.Rect.AnchorMin, underline.Rect.AnchorMax) = (Vector2.Zero, Vector2.UnitX);
            button.AddLook(underline, new StateColors(Theme.Accent.WithAlpha(0), Marked: Theme.Accent));
            // Require counts on the Image that dressing in the Quiet style leaves on the tab. A
            // white shade takes away its darkening towards the bottom.
            return Ui.Button(button, caption, icon, ButtonStyle.Quiet).Pad(14, 0).MinWidth(56).Rounded(3).Holding(underline)
                .Do(tab => tab.Require<Image>().Shade = Color.White);
        }

        /// <summary>A bar of tabs. Whoever owns the choice sets <see cref="Control.IsMarked"/>.</summary>
        public static StackLayout Tabs(params Component?[] tabs) => Ui.Row(tabs).Named("Tabs").Gap(2).Pad(3).Filled(Theme.Well);
    }

    /// <summary>
    /// White replaces the colour the visual was made with, such as Theme.Text on a label, which
    /// leaves the colouring to the ink.
    /// </summary>
    private static T Inked<T>(Control control, T visual, ButtonStyle style)
        where T : UiVisual
    {
        control.AddLook(visual, style.Ink);
        return visual.Colored(Color.White);
    }
}
