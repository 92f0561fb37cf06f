namespace Verdane.Game.Foundation;

/// <summary>A localised sentence with numbered places for numbers, names and times.</summary>
public class LocalizedLabelFormatted : LocalizedLabel
{
    internal List<string> defaultValues = [];

    private object?[]? values;

    public virtual void SetInTextValues(params object?[] newValues)
    {
        values = newValues;
        if (IsDestroyed)
            Log.Error($"Is this null? {IsDestroyed}", this);
        else
            LocalizeComponent();
    }

    /// <summary>Places that have no value yet stay blank.</summary>
    protected override string Compose(string text)
    {
        var format = System.Text.CompositeFormat.Parse(text);
        var arguments = values ?? [.. defaultValues];
        Array.Resize(ref arguments, Math.Max(arguments.Length, format.MinimumArgumentCount));
        return string.Format(LocalizationController.Numbers, format, arguments);
    }
}
