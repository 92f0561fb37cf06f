namespace Verdane.Game.Pellam;

/// <summary>Tells when a hand that holds this thing presses or lets go of a button.</summary>
public abstract class PLMButtonEvents(PLMButtons button) : PLMInputAction
{
    public PLMButtons Button => button;

    public WiredEvent Activated { get; } = new();

    public WiredEvent Deactivated { get; } = new();

    /// <summary>How far a grip or trigger is squeezed.</summary>
    public float Value { get; private set; }

    protected override void CheckInput(PLMController controller)
    {
        var state = controller.StateOf(button);
        Value = state.Value;
        if (state.JustActivated)
            Activated.Raise();
        else if (state.JustDeactivated)
            Deactivated.Raise();
    }
}
