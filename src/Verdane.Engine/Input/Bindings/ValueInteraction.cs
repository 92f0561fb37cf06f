namespace Verdane.Engine.Input;

/// <summary>What value and pass-through actions do when they name no interaction.</summary>
internal sealed class ValueInteraction : IBindingInteraction
{
    public void OnChanged(ActionBinding binding)
    {
        if (binding.Action.Kind == ActionKind.PassThrough)
        {
            binding.Perform();
        }
        else if (binding.Value.IsZero)
        {
            binding.Cancel();
        }
        else
        {
            binding.Start();
            binding.Perform();
        }
    }
}
