/*
 * Each value serves as an engine layer number and as an index into the LayersConverter table, so
 * it must stay below Layers.Count.
 */
namespace Verdane.Game.Foundation;

/// <summary>The game's layers. <see cref="LayersConverter"/> gives their numbers and masks.</summary>
public enum LayerType
{
    Default = 0,
    /// <summary>
    /// LayersConverter gives this the name "Default", so it resolves to that layer's number.
    /// </summary>
    TransparentFx = 1,
    Ignore_Raycast = 2,
    Water = 3,
    UI = 4,
    Player = 5,
    Enemy = 6,
    NPC = 7,
    WorldCollision = 8,
    Item = 9,
    GameLogic = 10,
    Camera = 11,
    PostProcessing = 12,
    HitBox = 13,
    IgnoreItemCollision = 14,
    TrafficSimulation = 15,
    WorldCollisionTerrain = 16,
    CollideOnlyWithPlayer = 17,
    PlayerSensor = 18,
    Interactable = 20,
    Vehicle = 23,
    LocalPlayer = 24,
    AlwaysOnTopUI = 25,
    Arrow = 26,
}
