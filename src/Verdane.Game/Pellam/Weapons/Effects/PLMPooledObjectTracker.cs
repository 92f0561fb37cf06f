namespace Verdane.Game.Pellam;

/// <summary>A casing that comes back to its emitter, with what the emitter needs of it.</summary>
internal sealed record PLMPooledObjectTracker(SceneObject Object, Body? Body, List<Collider> Colliders, BulletCasingDissolver Dissolver);
