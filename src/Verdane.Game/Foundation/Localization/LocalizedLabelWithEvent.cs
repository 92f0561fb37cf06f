namespace Verdane.Game.Foundation;

/// <summary>A localised label that tells a listener each text it shows.</summary>
public sealed class LocalizedLabelWithEvent : LocalizedLabel, ILocalizationCallbackInvoker
{
    public Action<string>? OnTextLocalized { get; set; }

    public override void LocalizeComponent()
    {
        base.LocalizeComponent();
        OnTextLocalized?.Invoke(GetLocalizedValue());
    }
}
