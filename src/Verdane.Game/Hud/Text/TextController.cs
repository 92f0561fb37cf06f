namespace Verdane.Game.Hud;

/// <summary>A small text that can be hidden together with what surrounds it.</summary>
public sealed class TextController : Component
{
    [Wired] internal Label textUi;

    public void SetText(string text) => textUi.Text = text;

    public void SetActivity(bool state) => Object.SetActive(state);
}
