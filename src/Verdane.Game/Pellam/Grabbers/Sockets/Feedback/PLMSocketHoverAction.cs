namespace Verdane.Game.Pellam;

/// <summary>Shows that something could go into a socket, or come out of it.</summary>
public abstract class PLMSocketHoverAction : Component
{
    public Transform? Target { get; set; }

    public abstract void OnHoverEnter(PLMSocket socket, PLMGrabbable? grabbable, bool isValid);

    public abstract void OnHoverExit(PLMSocket socket, PLMGrabbable? grabbable, bool isValid);
}
