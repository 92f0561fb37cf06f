namespace Verdane.Game.UI;

/// <summary>Gives a click a named event that others can be wired to.</summary>
public sealed class ExposeEventClickEvent : Component
{
    public readonly WiredEvent OnButtonClickEvent = new();

    public void OnButtonClick() => OnButtonClickEvent.Raise();
}
