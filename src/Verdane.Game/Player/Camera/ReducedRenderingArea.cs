namespace Verdane.Game.Player;

/// <summary>Marks a trigger within which the camera draws less far.</summary>
public sealed class ReducedRenderingArea : Component
{
    internal float qualityMultiplier;
    internal bool shouldChangeFogStartDistance;
    internal float fadeTime;
}
