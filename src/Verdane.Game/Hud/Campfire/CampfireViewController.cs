namespace Verdane.Game.Hud;

/// <summary>The window at a campfire.</summary>
public sealed class CampfireViewController : Component
{
    [Wired] internal UiGroup canvasGroup;
    [Wired] internal ComponentLifecycleEvents lifecycleEvents;
    internal List<CampfireView> views = [];

    /// <summary>False while something roasts.</summary>
    public bool IsVisible => canvasGroup.Interactable;

    public void SetVisibility(bool isVisible) => canvasGroup.Show(isVisible);

    public void Close() => lifecycleEvents.SetActive(false);

    protected override void OnCreate() => views.ForEach(view => view.Initialize(this));

    protected override void OnEnable() => SetVisibility(true);
}
