namespace Verdane.Game.UI;

/// <summary>Reports what the keys below it type.</summary>
public sealed class OnScreenKeyboard : Component
{
    public event Action<string>? KeyClicked;

    public void Press(OnScreenKey key) => KeyClicked?.Invoke(key.Value);

    public void ToggleCase()
    {
        foreach (var label in Object.GetAllInChildren<TypeButton>().Select(key => key.label))
            label.Text = label.Text.Any(char.IsLower) ? label.Text.ToUpperInvariant() : label.Text.ToLowerInvariant();
    }
}
