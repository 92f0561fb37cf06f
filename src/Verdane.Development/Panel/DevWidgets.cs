namespace Verdane.Development;

/// <summary>The widgets of the developer tools. Their captions are finished texts.</summary>
internal static class DevWidgets
{
    private const float CommandHeight = 34;

    extension(Ui)
    {
        /// <summary>A titled group of tools.</summary>
        public static StackLayout Tools(string title, params Component?[] tools) =>
            Ui.Card([Ui.Section(Ui.Literal(title)), .. tools]).Named(title);

        /// <summary>Commands side by side, two to a row.</summary>
        public static GridLayout Commands(params Component?[] commands) => Ui.Grid(2, commands).Gap(6);

        /// <summary>A button that runs a command, which says in the panel what it did.</summary>
        public static Button Command(string caption, Action command) =>
            Ui.Button(Ui.Literal(caption)).Pad(8, 0).MinWidth(0).Height(CommandHeight).OnClick(command);

        /// <summary>A list that unfolds, and the command for what is chosen in it.</summary>
        public static StackLayout Pick(string caption, out DropDown list, string verb, Action command) => Ui.Row(
            Ui.Small(Ui.Literal(caption)).Width(74),
            Ui.DropDown().Named(caption).MinWidth(0).Height(CommandHeight).Grow().As(out list),
            Ui.Command(verb, command).Named($"{verb} {caption}").Width(64)).Gap(6);

        /// <summary>Names to select one of. Long as it is, it goes to the end of a page.</summary>
        public static GridLayout Choices(params IEnumerable<(Caption Name, Action Select)> choices) => Ui.Grid(2,
        [
            .. choices.Select(choice => Ui.Button(choice.Name, style: ButtonStyle.Choice)
                .Along(Align.Start).Pad(8, 0).MinWidth(0).Height(28).OnClick(choice.Select)),
        ]).Gap(4);

        /// <summary>What code writes at every change, in as many lines as it needs.</summary>
        public static Label Readout(out Label text) => text = Ui.Small().Colored(Theme.Text);
    }
}
