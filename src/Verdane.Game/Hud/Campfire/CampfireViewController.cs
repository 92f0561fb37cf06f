namespace Verdane.Game.Hud;

/// <summary>The window at a campfire.</summary>
public sealed class CampfireViewController : Component
{
    [Wired] internal UiGroup canvasGroup;
    [Wired] internal ComponentLifecycleEvents lifecycleEvents;
    [Wired] internal CategoryListWithEventsController tabs;
    internal List<CampfireView> views = [];

    /// <summary>False while something roasts.</summary>
    public bool IsVisible => canvasGroup.Interactable;

    public void SetVisibility(bool isVisible) => canvasGroup.Show(isVisible);

    public void Close() => lifecycleEvents.SetActive(false);

    protected override void OnCreate() => views.ForEach(view => view.Initialize(this));

    /// <summary>Begins with the first page each time, as the player sits down by the fire for that one only.</summary>
    protected override void OnEnable()
    {
        SetVisibility(true);
        tabs.SelectCategory(tabs.buttonsEvents[0].CategoryData);
    }
}
