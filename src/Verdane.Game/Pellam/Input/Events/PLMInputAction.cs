namespace Verdane.Game.Pellam;

/// <summary>Looks at the controllers of the hands that hold this thing, and at no others.</summary>
public abstract class PLMInputAction : Component
{
    public PLMGrabbable Grabbable { get; private set; } = null!;

    protected override void OnCreate() => Grabbable = Require<PLMGrabbable>();

    protected override void OnFrame()
    {
        // A listener may have the thing let go. What friends press in their own games is not known here.
        for (var i = 0; i < Grabbable.HandGrabbers.Count; i++)
        {
            if (Grabbable.HandGrabbers[i] is { IsMine: true } hand)
                CheckInput(hand.Controller);
        }
    }

    protected abstract void CheckInput(PLMController controller);
}
