namespace Verdane.Game.Foundation;

/// <summary>Counts a detectable object only on the peer that owns it.</summary>
public sealed class InterfaceTriggerEventsNetworked : InterfaceTriggerEvents
{
    protected override bool CheckCondition(ITriggerEventsDetectableObject detectable) =>
        detectable.Object.GetInParents<NetObject>() is { HasAuthority: true };
}
