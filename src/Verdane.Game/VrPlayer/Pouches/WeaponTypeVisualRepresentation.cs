namespace Verdane.Game.VrPlayer;

/// <summary>What a pouch looks like that is full of one kind of ammunition.</summary>
internal sealed record WeaponTypeVisualRepresentation(WeaponTypes WeaponType, SceneObject AmmoModel);
