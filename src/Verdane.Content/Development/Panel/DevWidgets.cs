namespace Verdane.Content.Development;

/// <summary>The widgets of the developer tools. Their captions are finished texts.</summary>
internal static class DevWidgets
{
    extension(Ui)
    {
        /// <summary>A titled group of tools.</summary>
        public static StackLayout Tools(string title, params Component?[] tools) =>
            Ui.Card([Ui.Section(Ui.Literal(title)), .. tools]).Named(title);

        /// <summary>Commands side by side, two to a row.</summary>
        public static GridLayout Commands(params Component?[] commands) => Ui.Grid(2, commands).Gap(6);

        /// <summary>A button that runs a command, which says in the panel what it did.</summary>
        public static Button Command(string caption, Action command) =>
            Ui.Button(Ui.Literal(caption)).Pad(10, 0).Height(34).OnClick(command);
    }
}
