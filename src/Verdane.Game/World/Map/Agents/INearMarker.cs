namespace Verdane.Game.World;

/// <summary>An indicator that may be meant for close range only.</summary>
public interface INearMarker
{
    bool DisplayOnlyWhenNear { get; }
}
