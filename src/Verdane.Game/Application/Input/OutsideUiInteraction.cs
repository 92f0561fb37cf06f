namespace Verdane.Game.Application;

/// <summary>A mouse button that counts only when pressed over the world, so that clicking a control does not also fire a gun.</summary>
public sealed class OutsideUiInteraction : IBindingInteraction
{
    public void OnChanged(ActionBinding binding)
    {
        if (!binding.Value.IsOn)
        {
            binding.Cancel();
        }
        else if (!Pointers.IsOverUi && !Pointers.IsSecondTap(Inputs.Mouse.Position))
        {
            binding.Start();
            binding.Perform();
        }
    }
}
