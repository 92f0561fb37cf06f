namespace Verdane.Game.Pellam;

/// <summary>What the whole framework shares.</summary>
public sealed class PLMSettings : DataAsset
{
    private static PLMSettings? instance;

    /// <summary>The one that content has made, else one with the defaults.</summary>
    public static PLMSettings Instance => instance ??= Loaded<PLMSettings>() is [var authored, ..] ? authored : new PLMSettings();

    /// <summary>Whether what can be grabbed goes to the layer for that.</summary>
    public bool AutoApplyGrabbableLayer { get; set; } = true;

    public PLMSocketableTags? DefaultSocketableTags { get; set; }

    /// <summary>Whether a collider counts as part of what its body belongs to.</summary>
    public bool UseAttachedRigidBody { get; set; }

    /// <summary>Whether a collider counts as part of whatever is above it.</summary>
    public bool ComponentInParentFallback { get; set; }

    /// <summary>Whether pulling the trigger loosens the hold on a line, rather than letting go of the grip.</summary>
    public bool LineGrabTriggerLoose { get; set; }

    public PLMJointSettings? DefaultJointSettings { get; set; }

    public PLMJointSettings? LineGrabSettings { get; set; }

    public bool VerboseGrabbableEvents { get; set; }

    public bool VerboseHandGrabberEvents { get; set; }
}
