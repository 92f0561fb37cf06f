namespace Verdane.Game.Pellam;

/// <summary>On a collider that belongs to a grabbable further up.</summary>
public class PLMGrabbableChild : Component
{
    /// <summary>The nearest one above, unless content says otherwise.</summary>
    public PLMGrabbable? ParentGrabbable { get; set; }

    protected override void OnStart() => ParentGrabbable ??= GetInParents<PLMGrabbable>();
}
