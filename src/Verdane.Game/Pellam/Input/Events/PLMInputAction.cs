namespace Verdane.Game.Pellam;

/// <summary>Looks at the controllers of the hands that hold this thing, and at no others.</summary>
public abstract class PLMInputAction : Component
{
    public PLMGrabbable Grabbable { get; private set; } = null!;

    protected override void OnCreate() => Grabbable = Require<PLMGrabbable>();

    protected override void OnFrame()
    {
        // A listener may have the thing let go.
        for (var i = 0; i < Grabbable.HandGrabbers.Count; i++)
            CheckInput(PLMInputManager.Instance.GetController(Grabbable.HandGrabbers[i].HandSide));
    }

    protected abstract void CheckInput(PLMController controller);
}
