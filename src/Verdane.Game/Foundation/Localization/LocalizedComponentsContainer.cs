/*
 * Writes each entry's text to its label. This class does not subscribe to language changes, so
 * refreshing the labels later takes another call to UpdateLocalizedValue.
 */
namespace Verdane.Game.Foundation;

/// <summary>Localises a list of labels once, when it is created.</summary>
public class LocalizedComponentsContainer : Component
{
    internal List<ComponentWithKey> localizedObjs = [];

    public virtual void UpdateLocalizedValue() => localizedObjs.ForEach(SetLocalizedValue);

    protected override void OnCreate() => UpdateLocalizedValue();

    private void SetLocalizedValue(ComponentWithKey entry)
    {
        // A null component fails this test too; it is logged and the remaining entries are still
        // handled.
        if (entry.Component is Label label)
            label.Text = LocalizationController.Text(entry.Key);
        else
            Log.Error($"{entry.Component}component location is not implemented ", this);
    }

    public sealed record ComponentWithKey(Component? Component, string Key);
}
