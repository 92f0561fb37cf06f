namespace Verdane.Game.Items;

/// <summary>Tells the triggers that look for one kind of object which kind this is.</summary>
public sealed class TriggerDetectableObject : Component, ITriggerEventsDetectableObject
{
    internal TriggerEventsDetectableObjectType detectableObjectType;

    public TriggerEventsDetectableObjectType DetectableObjectType => detectableObjectType;
}
