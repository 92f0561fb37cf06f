namespace Verdane.Content.Screens;

/// <summary>A room's chat while it has only its ready-made messages, in a menu that opens below the latest lines.</summary>
internal sealed record ChatDraft(
    SceneObject Root, StackLayout Column, StackLayout Menu, GridLayout ReadyMade, ChatInGamePanel Panel, ChatInGameInfoMessages Notices)
{
    /// <summary>Makes the button open and close the menu.</summary>
    public Button Opener(Button button) => button.Named("QuickChat").OnClick(Panel.OnMenuButton);
}
