namespace Verdane.Engine.UI;

/// <summary>
/// A component that the pointer can reach, on a rectangle or on a collider. Each kind of event goes to the nearest object, from
/// the one hit upwards, that handles it.
/// </summary>
public interface IPointerTarget;
