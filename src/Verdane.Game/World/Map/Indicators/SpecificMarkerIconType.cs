namespace Verdane.Game.World;

/// <summary>The look that a marked object asks for.</summary>
public enum SpecificMarkerIconType
{
    Default = 0,
    NpcQuest = 1,
}
