namespace Verdane.Game.UI;

/// <summary>Reports what the keys below it type.</summary>
public sealed class OnScreenKeyboard : Component
{
    private const string Plain = "aeiouynAEIOUYN?,.";
    private const string Accented = "áéíóúüñÁÉÍÓÚÜÑ¿¡!";

    private bool isAccented;

    public event Action<string>? KeyClicked;

    private IEnumerable<Label> Captions => Object.GetAllInChildren<TypeButton>().Select(key => key.label);

    public void Press(OnScreenKey key)
    {
        KeyClicked?.Invoke(key.Value);

        // No word has two accents in a row.
        if (isAccented && key is TypeButton)
            ToggleAccents();
    }

    public void ToggleCase()
    {
        foreach (var label in Captions)
            label.Text = label.Text.Any(char.IsLower) ? label.Text.ToUpperInvariant() : label.Text.ToLowerInvariant();
    }

    /// <summary>Has the next key type its letter with an accent, and a mark of punctuation the other way up.</summary>
    public void ToggleAccents()
    {
        var (from, to) = isAccented ? (Accented, Plain) : (Plain, Accented);
        isAccented = !isAccented;
        foreach (var label in Captions)
            label.Text = from.IndexOf(label.Text[0]) is >= 0 and var place ? $"{to[place]}" : label.Text;
    }
}
