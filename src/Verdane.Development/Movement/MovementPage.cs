/*
 * Builds the "Movement" page from tools for speed, position and body. The fittings of the scene's
 * front-end supply the speed tools, and Steps makes a row of buttons that records each one as a
 * ButtonOption. DevPlayerSpeed later gives those buttons their handlers, so they do nothing before
 * it is enabled.
 */
namespace Verdane.Development;

/// <summary>Where the player is, how fast they get about, and what they look like.</summary>
internal static class MovementPage
{
    public static void Add(SceneDraft scene, DevPanel panel, PerformanceMetricController recording)
    {
        var body = panel.Root.Add(new DevLocalPlayerOptions());
        var fittings = DevFittings.Of(scene.FrontEnd);
        var model = panel.Root.Add(new PlayerModelController());
        // The last group is null outside the DevTest scene, which Page accepts among its groups.
        panel.Page("Movement", Icons.Run,
            Speed(fittings),
            Ui.Tools("Position", Position(panel.Figures)),
            Ui.Tools("Body", Ui.Commands(
                Ui.Command("Man or woman", model.ChangePlayerModel),
                Ui.Command("Show or hide", body.ShowIkModel),
                Ui.Command("Hands or body", body.ChangePlayerHandToModel),
                Ui.Command("Better hand", body.ChangePlayerDominantHand))),
            scene.Name == SceneName.DevTest ? fittings.Walks(scene, recording) : null);
    }

    /// <summary>A value between buttons that change it.</summary>
    public static StackLayout Steps(string caption, out Label value, List<ButtonOption> options, DevMovementType type)
    {
        var name = Ui.Text(Ui.Literal(caption)).OneLine().Grow();
        value = Ui.Strong().Centered().Width(56);
        // Each call to Option also adds to the list, so the options stand in the order of the row:
        // -1, -0.1, 0.1, 1.
        return Ui.Row(name, Option(-1), Option(-0.1f), value, Option(0.1f), Option(1)).Gap(4);

        Button Option(float change)
        {
            // The format has a part for each sign: 0.1 reads +0.1 and -1 reads -1.
            var button = Ui.Button(Ui.Literal($"{change:+0.#;-0.#}"), style: ButtonStyle.Quiet).Pad(6, 0).Sized(46, 32);
            options.Add(new ButtonOption(button, type, change));
            return button;
        }
    }

    private static StackLayout Speed(DevFittings fittings)
    {
        // Handed to SpeedTools before it is attached to the group.
        var speed = new DevPlayerSpeed();
        return Ui.Tools("Speed", [.. fittings.SpeedTools(speed)]).With(speed);
    }

    private static Button Position(FigureCorner corner)
    {
        // The component sits in the figure corner, not on the page, so the position stays in view
        // while the panel is closed.
        var info = corner.Add(out var position).Add(new DevLocalPlayerInfo { position = position });
        return Ui.Command("Show or hide the position", info.ToggleActive);
    }
}
