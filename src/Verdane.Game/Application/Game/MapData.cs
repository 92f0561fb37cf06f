namespace Verdane.Game.Application;

/// <summary>A playable map: its scene, who may enter, and how its picture lies over the world.</summary>
public sealed class MapData : DataAsset
{
    internal Vector2 mapSize = Vector2.One;
    internal Vector2 mapOffsetFromZero;
    internal Sprite? mapImage;
    internal Vector2 mapImageOffSet;
    internal Vector2 mapImageSurfaceOffset;
    internal float mapImageAngle;

    public SceneName SceneName { get; init; }

    /// <summary>The map is not ready until its loading sequence has run.</summary>
    public bool RequiredGameScene { get; set; } = true;

    public string Name { get; init; } = "";

    public string NameLocalizationKey { get; init; } = "";

    /// <summary>The picture on the map's card.</summary>
    public Sprite? Sprite { get; init; }

    public int MinLevel { get; init; }

    public int MonstersLevelToAdd { get; init; }

    public bool IsComingSoon { get; init; }

    public int MaxZombieLevel { get; init; }
}
