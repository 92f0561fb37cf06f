namespace Verdane.Engine.Physics;

/// <summary>A place on an obstacle's surface, with its outward normal and a distance whose meaning the test that found it gives.</summary>
internal readonly record struct Impact(float Distance, Vector3 Point, Vector3 Normal);
