namespace Verdane.Game.VrWeapons;

/// <summary>When a fresh magazine appears. Without any it always does.</summary>
[Flags]
public enum MagazineSpawnConditions
{
    None = 0,
    SpawnOnEmptyMag = 1,
    SpawnOnButtonPress = 2,
}
