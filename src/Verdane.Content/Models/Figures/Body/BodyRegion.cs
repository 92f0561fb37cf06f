namespace Verdane.Content.Models;

/// <summary>The parts of a survivor that garments switch off or on.</summary>
[Flags]
public enum BodyRegion
{
    None = 0,
    UpperArms = 1,
    Feet = 2,
    Hands = 4,
    Head = 8,
    Legs = 16,
    Torso = 32,

    /// <summary>Whichever hairstyle is worn.</summary>
    Hair = 64,
    HairUnderHat = 128,
    Pelvis = 256,
    Collarbones = 512,
    PackStraps = 1024,
    Eyes = 2048,
    Forearms = 4096,
    Shoulders = 8192,
    HairUnderCap = 16384,

    /// <summary>Whichever beard, moustache, goatee and sideburns are worn.</summary>
    FacialHair = 32768,
    HairUnderWitchHat = 65536,

    /// <summary>The regions that only show while a garment asks for them.</summary>
    Extras = HairUnderHat | PackStraps | HairUnderCap | HairUnderWitchHat,
}
