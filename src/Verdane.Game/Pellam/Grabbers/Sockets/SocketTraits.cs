namespace Verdane.Game.Pellam;

/// <summary>What content decides about a <see cref="PLMSocket"/>.</summary>
public abstract class SocketTraits : PLMGrabberBase
{
    /// <summary>What a hand must press to take the thing out, where <see cref="GrabDetectionType"/> leaves that to the socket.</summary>
    public PLMGrabControls GrabControl { get; set; }

    public PLMGrabDetection GrabDetectionType { get; set; } = PLMGrabDetection.Socket;

    /// <summary>Whether the hand itself has to touch the socket, and not just what it carries.</summary>
    public bool CheckHandOverlap { get; set; }

    /// <summary>Whether it drops what it holds for the next thing that comes near.</summary>
    public bool ReleasesOnHover { get; set; }

    public SocketHoldType HoldType { get; set; }

    /// <summary>What it makes to hold, at the start and whenever it is emptied.</summary>
    public Template? AutoSpawnPrefab { get; set; }

    /// <summary>For how many seconds it refuses what it has just let go of.</summary>
    public float GrabTimeout { get; set; }

    /// <summary>Whether it takes only what a hand lets go of.</summary>
    public bool GrabbableMustBeHeld { get; set; } = true;

    /// <summary>Whether it takes things out of the hand.</summary>
    public bool GrabsFromHand { get; set; }

    /// <summary>This object's own unless some are set.</summary>
    public PLMSocketHoverAction[] HoverActions { get; set; } = [];

    /// <summary>For a hand that reaches for what is in the socket.</summary>
    public PLMSocketHoverAction[] HandGrabActions { get; set; } = [];

    /// <summary>Whether nothing goes in or out while <see cref="ParentGrabbable"/> is in a socket itself.</summary>
    public bool ParentDisablesGrab { get; set; }

    /// <summary>The nearest above this unless it is set.</summary>
    public PLMGrabbable? ParentGrabbable { get; set; }

    public bool CanRemoveGrabbable { get; set; } = true;

    /// <summary>Whether what it holds is scaled to <see cref="Size"/>.</summary>
    public bool ScaleGrabbable { get; set; } = true;

    /// <summary>In metres, of the longest side.</summary>
    public float Size { get; set; }

    public bool CanGrabStabbingGrabbable { get; set; }

    public SoundClip? AudioGrabbedOverride { get; set; }

    public SoundClip? AudioReleasedOverride { get; set; }

    public SoundClip? AudioGrabbedFallback { get; set; }

    public SoundClip? AudioReleasedFallback { get; set; }

    public SocketCondition FilterCondition { get; set; }

    /// <summary>Where distances to the socket are measured from.</summary>
    public Transform? DistanceSource { get; set; }

    /// <summary>The only thing that may go in, when there is one.</summary>
    public PLMGrabbable? LinkedGrabbable { get; set; }
}
