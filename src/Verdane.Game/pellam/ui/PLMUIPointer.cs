namespace Verdane.Game.Pellam;

/// <summary>A hand's beam, which works the panels that stand in the world.</summary>
public class PLMUIPointer : Component
{
    public PLMHandSide HandSide { get; set; }

    public PLMController Controller => PLMInputManager.Instance.GetController(HandSide);

    /// <summary>What the beam is on.</summary>
    public SceneObject? CurrentUIElement { get; internal set; }

    /// <summary>Where the beam ends.</summary>
    public Vector3 PointerWorldPosition { get; internal set; }
}
