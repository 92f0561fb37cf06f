namespace Verdane.Engine.Input;

/// <summary>A button: starts on press, is cancelled on release, and is performed at either moment or at both.</summary>
internal sealed class PressInteraction(PressMoment moment) : IBindingInteraction
{
    public void OnChanged(ActionBinding binding)
    {
        var travel = binding.Value.Magnitude;
        if (binding.Stage == ActionStage.Waiting && travel >= InputControl.PressPoint)
        {
            binding.Start();
            if (moment != PressMoment.Up)
                binding.Perform();
        }
        else if (binding.Stage != ActionStage.Waiting && travel < InputControl.ReleasePoint)
        {
            if (moment != PressMoment.Down)
                binding.Perform();

            binding.Cancel();
        }
    }
}
