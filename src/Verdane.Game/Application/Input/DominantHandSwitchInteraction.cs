/*
 * Starts and performs a binding while its control is pushed far enough and the player's handedness
 * matches, and cancels it otherwise.
 */
namespace Verdane.Game.Application;

/// <summary>Lets a controller binding act only for right-handed players, or only for left-handed ones.</summary>
public sealed class DominantHandSwitchInteraction(bool forLeftHanded) : IBindingInteraction
{
    private const float Threshold = 0.2f;

    private InputControl? currentControl;

    public void OnChanged(ActionBinding binding)
    {
        // The control that last acted keeps the binding until Reset, so changes from another
        // cannot cancel it.
        if (currentControl is not null && binding.Control != currentControl)
            return;

        if (!InputExtensions.MatchesHandedness(forLeftHanded) || binding.Value.Magnitude <= Threshold)
        {
            binding.Cancel();
            return;
        }

        currentControl = binding.Control;
        binding.Start();
        binding.Perform();
    }

    public void Reset() => currentControl = null;
}
