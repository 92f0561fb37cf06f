/*
 * Holds the fixed colours from which models are painted, each built once from a hexadecimal value
 * with red in the high byte, then green, then blue. Nothing here computes or keeps changing state:
 * a model takes a colour as it is or derives one with Tone or Mix, so changing one entry also
 * shifts the shades derived from it. Plants and Rocks import the class with using static and write
 * the names bare; a member declared there under the same name would hide the colour.
 */
namespace Verdane.Content.Models;

/// <summary>The colours that every model shares. Vary them with <c>Tone</c> and <c>Mix</c>.</summary>
public static class Palette
{
    // Plants
    public static readonly Color Grass = Color.Hex(0x6F9647);
    public static readonly Color GrassDry = Color.Hex(0xA9A756);
    public static readonly Color GrassDark = Color.Hex(0x4C7A3C);
    public static readonly Color Leaf = Color.Hex(0x5C9440);
    public static readonly Color LeafLight = Color.Hex(0x8DB84B);
    /// <summary>
    /// Forms a ramp with Leaf and LeafLight: their green bytes rise 0x66, 0x94, 0xB8. Reeds fade
    /// from this end to the light one and ferns mix from here towards Leaf, so keep that order when
    /// retuning.
    /// </summary>
    public static readonly Color LeafDark = Color.Hex(0x35663A);
    public static readonly Color Pine = Color.Hex(0x2F6048);
    /// <summary>
    /// Rocks blend this with Rock at two strengths, one for slopes and one for level tops, so a
    /// change to either colour shows in the moss.
    /// </summary>
    public static readonly Color Moss = Color.Hex(0x62803F);
    public static readonly Color Autumn = Color.Hex(0xD4842F);
    public static readonly Color Straw = Color.Hex(0xD9B75E);

    // Ground
    public static readonly Color Sand = Color.Hex(0xDDC291);
    public static readonly Color Dirt = Color.Hex(0x8F7654);
    public static readonly Color Mud = Color.Hex(0x594835);
    public static readonly Color Gravel = Color.Hex(0x999383);
    public static readonly Color Rock = Color.Hex(0x8A8882);
    /// <summary>
    /// Cooler as well as darker than Rock: blue is the highest byte here, red is the highest there.
    /// Crags and shelves mix towards it by a random amount to tell their lumps apart.
    /// </summary>
    public static readonly Color RockDark = Color.Hex(0x5B5C60);
    /// <summary>
    /// The base of spoil, ledges and cut blocks, whose softer seams are this colour mixed with Rust
    /// or Dirt.
    /// </summary>
    public static readonly Color Sandstone = Color.Hex(0xC4A37A);
    public static readonly Color Asphalt = Color.Hex(0x4B4D53);
    public static readonly Color Concrete = Color.Hex(0xABA89F);
    public static readonly Color Water = Color.Hex(0x3B93A8);
    public static readonly Color Snow = Color.Hex(0xF0F4F7);

    // Timber and masonry
    public static readonly Color Bark = Color.Hex(0x624530);
    public static readonly Color Wood = Color.Hex(0x9A6B40);
    public static readonly Color WoodLight = Color.Hex(0xC49A62);
    public static readonly Color WoodDark = Color.Hex(0x553A28);
    public static readonly Color Driftwood = Color.Hex(0x948673);
    public static readonly Color Brick = Color.Hex(0xA5563F);
    public static readonly Color Plaster = Color.Hex(0xE3D7BD);
    public static readonly Color RoofTile = Color.Hex(0xB0523A);
    public static readonly Color Slate = Color.Hex(0x515D6C);
    public static readonly Color Glass = Color.Hex(0x8FBCCB);

    // Metal
    public static readonly Color Steel = Color.Hex(0x9AA3AB);
    public static readonly Color Iron = Color.Hex(0x565C64);
    public static readonly Color Gunmetal = Color.Hex(0x33373E);
    public static readonly Color Chrome = Color.Hex(0xD0D6DB);
    public static readonly Color Rust = Color.Hex(0x8F4E2C);
    public static readonly Color Brass = Color.Hex(0xC99F44);
    public static readonly Color Copper = Color.Hex(0xB8703F);
    public static readonly Color Gold = Color.Hex(0xF0C043);
    public static readonly Color Rubber = Color.Hex(0x26272B);

    // Cloth and flesh
    public static readonly Color Canvas = Color.Hex(0xC9B88F);
    public static readonly Color Rope = Color.Hex(0xB79C68);
    public static readonly Color Leather = Color.Hex(0x744A2C);
    public static readonly Color Denim = Color.Hex(0x41608A);
    public static readonly Color Olive = Color.Hex(0x626C3E);
    public static readonly Color Khaki = Color.Hex(0xA3925F);
    public static readonly Color Skin = Color.Hex(0xE2AC86);
    public static readonly Color SkinTan = Color.Hex(0xBC8258);
    public static readonly Color SkinDark = Color.Hex(0x7A4E34);
    public static readonly Color Rot = Color.Hex(0x86A070);
    public static readonly Color Bone = Color.Hex(0xE4DCC3);
    public static readonly Color Blood = Color.Hex(0x861A1A);
    public static readonly Color Meat = Color.Hex(0xC4524C);

    // Paint
    public static readonly Color White = Color.Hex(0xEEEBE2);
    public static readonly Color Grey = Color.Hex(0x85888C);
    /// <summary>
    /// Stops short of 0x000000, as White stops short of 0xFFFFFF. Both are slightly tinted, Black
    /// towards blue and White towards yellow, and carry that tint into a mix.
    /// </summary>
    public static readonly Color Black = Color.Hex(0x1C1D21);
    public static readonly Color Red = Color.Hex(0xC23B32);
    public static readonly Color Orange = Color.Hex(0xE57F2A);
    public static readonly Color Yellow = Color.Hex(0xEBC23E);
    public static readonly Color Green = Color.Hex(0x448F54);
    public static readonly Color Teal = Color.Hex(0x36908C);
    public static readonly Color Blue = Color.Hex(0x3A6FB5);
    public static readonly Color Navy = Color.Hex(0x283A5A);
    public static readonly Color Purple = Color.Hex(0x7650A0);
    public static readonly Color Pink = Color.Hex(0xDE8AA0);
    public static readonly Color Cream = Color.Hex(0xF0E2B8);

    // Light
    public static readonly Color Fire = Color.Hex(0xFF8A2B);
    public static readonly Color Ember = Color.Hex(0xFF4E1A);
    /// <summary>
    /// Fire, Ember, this and Lamplight all hold red at 0xFF. Green and blue alone move the hue,
    /// from the deep orange of Ember (0x4E, 0x1A) to the pale yellow of Lamplight (0xD6, 0x8A).
    /// </summary>
    public static readonly Color Firelight = Color.Hex(0xFFAA5C);
    public static readonly Color Lamplight = Color.Hex(0xFFD68A);
    public static readonly Color Toxic = Color.Hex(0x9BE83A);
    public static readonly Color Electric = Color.Hex(0x7FD8FF);
}
