namespace Verdane.Engine.UI;

/// <summary>What a pointer is on. The point is in the world; on a screen canvas that is in pixels.</summary>
public readonly record struct PointerHit(SceneObject? Object, Vector3 Point, float Distance = 0, bool IsUi = true);
