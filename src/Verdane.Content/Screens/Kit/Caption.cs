namespace Verdane.Content.Screens;

/// <summary>What a label says. A plain string is a text key; <see cref="Ui.Literal"/> marks words to show as they are.</summary>
public readonly record struct Caption(string? Value, bool IsKey)
{
    public bool IsEmpty => string.IsNullOrEmpty(Value);

    public static implicit operator Caption(string? key) => new(key, IsKey: true);

    /// <summary>Makes a label say this, in whichever language is current.</summary>
    public void ShowOn(Label label)
    {
        if (IsKey && !IsEmpty)
            label.Object.Add(new LocalizedLabel { key = Value! });
        else
            label.Text = Value;
    }
}
