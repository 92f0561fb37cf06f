namespace Verdane.Content.Scenes;

/// <summary>A building that can be entered.</summary>
/// <param name="Root">Stands on the ground in the middle of the room, facing the way the front door does.</param>
/// <param name="Roof">Everything above the ground floor. It has no collider.</param>
/// <param name="Interior">The room, in the root's space.</param>
/// <param name="Doors">Shut leaves that pivot on their hinges. A positive local yaw swings one inwards.</param>
public sealed record BuiltHouse(SceneObject Root, MeshVisual Roof, Bounds Interior, IReadOnlyList<SceneObject> Doors);
