namespace Verdane.Development;

/// <summary>Lets a button open the developer tools, where there is no keyboard.</summary>
public sealed class DevToolsOpener : Component
{
    public void OpenDevTools()
    {
        DevPanelInGame.Instance.OnShow(true);
        MainMenuManager.AnnounceGui();
    }

    protected override void OnCreate()
    {
        if (!App.IsDevelopmentBuild)
            Object.Destroy();
    }
}
