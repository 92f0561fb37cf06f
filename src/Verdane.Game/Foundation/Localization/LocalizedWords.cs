namespace Verdane.Game.Foundation;

/// <summary>Keeps the <see cref="Label"/> on its object in the player's language, whatever it is that it shows.</summary>
public sealed class LocalizedWords : LocalizedBase<string>
{
    private Func<string> words = static () => "";

    public void Show(Func<string> newWords)
    {
        words = newWords;
        UpdateLocalizedValue();
    }

    public override void UpdateLocalizedValue() => Require<Label>().Text = words();
}
