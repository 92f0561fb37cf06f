/*
 * Ties UpdateLocalizedValue to the controller's language event from creation to destruction.
 */
namespace Verdane.Game.Foundation;

/// <summary>A localised component that follows changes of language.</summary>
public abstract class LocalizedBase<T> : LocalizedComponent
{
    protected override void OnCreate() => LocalizationController.Instance.onLanguageChange += UpdateLocalizedValue;

    /// <summary>
    /// The controller lives in a static property, so its event would otherwise keep holding and
    /// calling the destroyed component.
    /// </summary>
    protected override void OnDestroy() => LocalizationController.Instance.onLanguageChange -= UpdateLocalizedValue;

    protected virtual T? GetLocalizedValue() => default;
}
