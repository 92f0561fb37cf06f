namespace Verdane.Content.Scenes;

/// <summary>The main menu, the in-game menu and popups.</summary>
internal sealed class MenusSetup : AreaSetup
{
}
