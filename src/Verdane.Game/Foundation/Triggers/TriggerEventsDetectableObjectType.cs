namespace Verdane.Game.Foundation;

/// <summary>The kinds of object that a trigger can wait for.</summary>
public enum TriggerEventsDetectableObjectType
{
    None = 0,
    Snowball = 1,
}
