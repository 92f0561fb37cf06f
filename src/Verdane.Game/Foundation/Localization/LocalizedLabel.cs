/*
 * Refreshes the label at start and, through LocalizedBase, on each language change. Subclasses
 * alter the shown text in Compose.
 */
namespace Verdane.Game.Foundation;

/// <summary>Keeps the <see cref="Label"/> on its object showing a key's text.</summary>
public class LocalizedLabel : LocalizedBase<string>
{
    private Label? textComponent;

    public override void UpdateLocalizedValue() => LocalizeComponent();

    public virtual void LocalizeComponent()
    {
        var text = GetLocalizedValue();
        // Only an empty key gives empty text, and the label then keeps its old content; an unknown
        // key shows as "Key_" plus the key.
        if (text.Length == 0)
            Log.Warning("No localized value for this object.", this);
        else
            (textComponent ??= Require<Label>()).Text = Compose(text);
    }

    protected override void OnStart() => LocalizeComponent();

    protected override string GetLocalizedValue() => LocalizationController.Text(key);

    protected virtual string Compose(string text) => text;
}
