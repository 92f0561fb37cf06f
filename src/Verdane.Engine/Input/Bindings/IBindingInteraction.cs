namespace Verdane.Engine.Input;

/// <summary>Decides when a binding starts, is performed and is cancelled. Each binding has its own instance.</summary>
public interface IBindingInteraction
{
    /// <summary>One of the binding's controls changed.</summary>
    void OnChanged(ActionBinding binding);

    /// <summary>The binding was cut off: disabled, masked, unplugged or muted by typing.</summary>
    void Reset()
    {
    }
}
