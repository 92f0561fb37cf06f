namespace Verdane.Game.VrPlayer;

/// <summary>Where a pouch hangs for a weapon on one side, and where in it the ammunition sits.</summary>
internal sealed record ContainerPosition(ContainerSlotPosition Hand, Transform AttachPoint, Transform AmmoSpawnPoint);
