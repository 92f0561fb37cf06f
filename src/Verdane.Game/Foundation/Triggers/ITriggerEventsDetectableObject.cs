namespace Verdane.Game.Foundation;

/// <summary>What an <see cref="InterfaceTriggerEvents"/> looks for.</summary>
public interface ITriggerEventsDetectableObject
{
    SceneObject Object { get; }

    TriggerEventsDetectableObjectType DetectableObjectType { get; }
}
