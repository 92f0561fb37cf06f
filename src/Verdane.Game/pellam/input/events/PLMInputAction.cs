namespace Verdane.Game.Pellam;

/// <summary>On a grabbable: listens to the controller of every hand that holds it.</summary>
public abstract class PLMInputAction : Component
{
    public PLMGrabbable? Grabbable { get; private set; }

    protected override void OnCreate() => Grabbable = Get<PLMGrabbable>();

    protected override void OnFrame()
    {
        for (var index = 0; index < Grabbable?.HandGrabbers.Count; index++)
            CheckInput(Grabbable.HandGrabbers[index].Controller);
    }

    protected abstract void CheckInput(PLMController controller);
}
