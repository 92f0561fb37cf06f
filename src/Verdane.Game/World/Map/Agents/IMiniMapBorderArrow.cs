namespace Verdane.Game.World;

/// <summary>A marker that gets an arrow at the mini-map's edge while its target is far away.</summary>
public interface IMiniMapBorderArrow
{
    void SetArrow(MapBorderArrow arrow);
}
