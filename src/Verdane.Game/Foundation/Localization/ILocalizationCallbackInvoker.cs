namespace Verdane.Game.Foundation;

/// <summary>Tells a listener each text that it has localised.</summary>
public interface ILocalizationCallbackInvoker
{
    Action<string>? OnTextLocalized { get; set; }
}
