/*
 * Builds a merchant's window: a header with title, health, backpack and purse above one or more
 * pages in the same space. The local function Show marks one tab and activates its page, and it is
 * called by the tab clicks and each time the window is enabled.
 */
namespace Verdane.Content.Screens;

/// <summary>The frame of the windows that merchants open.</summary>
internal static class StallWindow
{
    /// <summary>With more than one page it has tabs for them, and it always opens on the first.</summary>
    public static UiWindow Add(SceneDraft scene, InteractableWindowType type, string titleKey, Sprite icon, params Page[] pages)
    {
        // A tab is made even for a single page, where the strip is left out, because Show indexes
        // this list for every page.
        var tabs = pages.Select(page => Ui.Tab(page.Key, page.Icon).Named($"{page.Key}Tab")).ToList();
        var window = Ui.Modal(Ui.Panel(
            Ui.Row(
                Ui.Emblem(icon, Theme.Accent),
                Ui.Heading(titleKey),
                Ui.Spacer(),
                pages.Length > 1 ? Ui.Tabs([.. tabs]) : null,
                Ui.Spacer(),
                Ui.Amount(Icons.Health, Theme.Health).Part(out Label health)
                    .With(new HealthReadout { text = health.Colored(Theme.Text), alarmColor = Theme.Danger }),
                Ui.BackpackFill(),
                Ui.Purse(),
                Ui.CloseButton().Closes(type)).Gap(14),
            Ui.Divider(),
            Ui.Layers([.. pages.Select(page => page.Content.Hidden())]).Grow()).Named($"{type}").Pad(18, 16).Gap(10).Sized(1160, 660));

        void Show(int chosen)
        {
            // Goes through all pages, so exactly one is left active whatever was shown before.
            foreach (var (index, page) in pages.Index())
            {
                tabs[index].IsMarked = index == chosen;
                page.Content.Object.SetActive(index == chosen);
            }
        }

        // Each pass has its own index, so every handler keeps the number of its own page.
        foreach (var (index, tab) in tabs.Index())
            tab.OnClick(() => Show(index));

        var life = scene.AddWorldWindow(type, window);
        // Enabling the window again returns it to the first page, whichever was open last.
        life.OnEnableEvent += () => Show(0);
        return life.Require<UiWindow>();
    }

    /// <summary>
    /// Key serves as the tab's caption key and, with "Tab" added, as its object name.
    /// </summary>
    internal sealed record Page(string Key, Sprite Icon, Component Content);
}
