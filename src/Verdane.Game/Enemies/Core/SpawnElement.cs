namespace Verdane.Game.Enemies;

/// <summary>The part of an enemy that spawners and quests recolour on the map.</summary>
public sealed class SpawnElement : NetComponent
{
    [Wired] internal EnemyMarkerSetter enemyMarkerSetter;

    public void UpdateMarker(UnitPurposeType purpose) => enemyMarkerSetter.ChangeColor(purpose);
}
