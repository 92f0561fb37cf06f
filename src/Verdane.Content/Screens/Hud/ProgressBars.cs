/*
 * Builds the progress bars that hang over the player, and a separate prompt for a bite. Bar fills
 * in a view's slider, group, panel and position, and Build then gives the same view objects to the
 * layout and to the controller's list. The bite prompt stays out of that list and is run by its
 * own BitePrompt component.
 */
namespace Verdane.Content.Screens;

/// <summary>The bars over the player's head for reloading, drawing the bow and cooking, and the call to strike a fish.</summary>
internal static class ProgressBars
{
    /// <summary>Longer, and a full bar would still stand there as the next arrow is drawn.</summary>
    private const float WeaponBarLinger = 0.15f;

    public static ProgressIndicatorController Build()
    {
        // Kept in a variable because Bar writes the bar's picture back into its icon field. The
        // other three views discard theirs.
        var consuming = new ConsumeIndicator();
        List<ProgressIndicatorView> views =
        [
            Bar(new ReloadProgressIndicator { hideViewDelay = WeaponBarLinger }, Icons.Ammo, Theme.Text, out _),
            Bar(new BowIndicatorView { hideViewDelay = WeaponBarLinger }, Icons.Bow, Theme.Accent, out _),
            Bar(new BakingProgressIndicator(), Icons.Fire, Theme.Text, out _),
            Bar(consuming, Icons.Apple, Theme.Good, out consuming.icon),
        ];
        return Ui.Area([.. views, Bite()]).Named("Progress").Stretched()
            .Object.Add(new ProgressIndicatorController { progressIndicatorViews = views });
    }

    private static UiRect Bite()
    {
        var prompt = Ui.Row(Ui.Icon(Icons.Fish, 22).Colored(Theme.Accent), FrontEnd.Current.Screens.StrikeCall().TextSize(16))
            .Gap(8).Pad(14, 6).Filled(Theme.Plate).Rounded().Bordered(Theme.Accent, 2).Standing().Hidden();
        var position = FrontEnd.Current.Screens.HangOverPlayer(prompt.Object, height: 2.2f);
        return Ui.Area(prompt).Named("Bite").Stretched().With(new BitePrompt { prompt = prompt.Object, positionController = position });
    }

    /// <summary>
    /// The view is added to the stretched area around the panel, not to the panel itself, which
    /// starts hidden.
    /// </summary>
    private static ProgressIndicatorView Bar(ProgressIndicatorView view, Sprite icon, Color color, out Image picture)
    {
        var panel = Ui.Row(Ui.Icon(icon, 16).As(out picture), Ui.Bar(color, 9).Width(72).As(out view.slider))
            .Gap(5).Standing().Transparent(out view.canvasGroup).Hidden();
        view.panel = panel.Object;
        view.positionController = FrontEnd.Current.Screens.HangOverPlayer(panel.Object, height: 0.6f);
        return Ui.Area(panel).Named(view.GetType().Name).Stretched().Object.Add(view);
    }
}
