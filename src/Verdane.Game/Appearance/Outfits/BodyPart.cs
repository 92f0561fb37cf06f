namespace Verdane.Game.Appearance;

/// <summary>The pieces of a body that outfits show or hide.</summary>
[Flags]
public enum BodyPart
{
    bodyArms = 1,
    bodyFeet = 2,
    bodyHands = 4,
    bodyHead = 8,
    bodyLegs = 16,
    bodyTorso = 32,
    headHair = 64,
    hatHair = 128,
    bodyButt = 256,
    bodyClavis = 512,
    backpackStrapsSmall = 1024,
    headEyesArea = 2048,
    forearms = 4096,
    armsWithScapula = 8192,
    baseballHatHair = 16384,
    facialHair = 32768,
    witchHatHair = 65536,
}
