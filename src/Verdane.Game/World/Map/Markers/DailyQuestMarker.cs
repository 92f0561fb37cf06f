namespace Verdane.Game.World;

/// <summary>The icon of a daily quest's target.</summary>
public sealed class DailyQuestMarker : MapMarker, IMiniMapBorderArrow
{
    internal Color arrowColor = Color.White;
    internal Sprite? borderArrowIcon;

    public void SetArrow(MapBorderArrow arrow) => arrow.Set(borderArrowIcon, arrowColor);
}
