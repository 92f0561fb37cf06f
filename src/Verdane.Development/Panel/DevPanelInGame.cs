/*
 * Switches one canvas on and off in development builds: buttons and the input action end in
 * OnShow, and the action is held from OnStart to OnDestroy. In other builds the object destroys
 * itself on creation.
 */
namespace Verdane.Development;

/// <summary>Shows and hides the panel that holds the developer tools.</summary>
public sealed class DevPanelInGame : SceneSingleton<DevPanelInGame>
{
    [Wired] internal ActionReference OpenDevTools;
    [Wired] internal IGUIPositionController positionController;
    [Wired] internal UiCanvas optionsPanel;

    public void ShowDevTools() => OnShow(true);

    public void HideDevTools() => OnShow(false);

    /// <summary>
    /// Asks the canvas itself and keeps no flag, so it still toggles rightly after OnShow was
    /// called from elsewhere.
    /// </summary>
    public void ShowDevTools(BoundAction action) => OnShow(!optionsPanel.Object.IsActive);

    public void OnShow(bool show)
    {
        positionController.Place(null);
        optionsPanel.Object.SetActive(show);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (!App.IsDevelopmentBuild)
            Object.Destroy();
    }

    protected override void OnStart()
    {
        OnShow(false);
        OpenDevTools.Action?.Performed += ShowDevTools;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        OpenDevTools.Action?.Performed -= ShowDevTools;
    }
}
