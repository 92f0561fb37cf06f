/*
 * Dresses a chapel yard in one pass over the Site: ground and railings, then the gate, paths,
 * chapel and props, then anchors, graves and scatter. Railings, gate and paths repeat the same
 * coordinates, so an entrance moves only when all of them are changed together. The boss corner at
 * (14, 13) is likewise several calls on one centre.
 */
using static Verdane.Content.Scenes.AnchorKind;
using static Verdane.Content.Scenes.Facing;

namespace Verdane.Content.Scenes;

/// <summary>A chapel and its railed burial ground, where some of the graves stand open.</summary>
internal static class GraveyardLayout
{
    public static void Dress(Site site)
    {
        site.Stain(Palette.Slate.Mix(Palette.Olive, 0.55f), 0, 0, 50);
        // The three railing runs leave three openings: x -2.8 to 2.8 in the south for the gate, z
        // -2 to 4 in the east where the gravel path ends, and x -5 to 5 in the north behind the
        // chapel.
        site.Fence(Fences.Railings, (-2.8f, -21), (-23, -21), (-23, 23), (-5, 23));
        site.Fence(Fences.Railings, (2.8f, -21), (23, -21), (23, -2));
        site.Fence(Fences.Railings, (23, 4), (23, 23), (5, 23));
        site.Put(Landmarks.Gate("AT REST", Palette.RockDark, 5), 0, -21);
        site.Pave(Palette.Rock, 0, -7, 3, 28, 1);
        site.Path(Palette.Gravel.Tone(0.8f), (-18, 1), (23, 1));
        site.Path(Palette.Gravel.Tone(0.8f), (0, -21), (0, 6));
        site.Build(Houses.Chapel, 0, 14);
        site.Put(GraveyardProps.Crypt, -10, 8);
        site.Put(GraveyardProps.Crypt, -17.5f, 8);
        site.Put(GraveyardProps.Angel, 4.5f, -2.5f, 200);
        site.Put(GraveyardProps.OpenGrave, -8, -8);
        site.Put(GraveyardProps.Coffin, -5, -5, 160);
        site.Put(GraveyardProps.OpenGrave, 14, -13);
        site.Put(Furniture.Bench, 6.5f, 4);
        site.Put(CampProps.LanternPost, -2.4f, -12, East);
        site.Put(CampProps.LanternPost, -2.6f, 3.2f, East);
        site.Put(Trees.Dead[0], -13, -3, 0, 1.4f);
        site.Put(Trees.Dead[1], 19, -5, 0, 1.3f);
        site.Put(Trees.Dead[2], -8, 18, 0, 1.5f);
        site.Keep(Arrival, 0, -25, North);
        site.Keep(AnchorKind.Campfire, 7, -26);
        site.Keep(Person, 2.6f, 5.2f, name: "FatherJoe");
        site.Keep(Chest, -13.8f, 7, radius: 0.7f);
        site.Keep(Nest, -16, 17.5f, radius: 2.5f);
        site.Keep(BossArena, 14, 13, radius: 6);
        site.Patch(Palette.Mud, 14, 13, 5);
        site.Strew([GraveyardProps.Bones, GraveyardProps.Candles, StreetProps.BloodStain], 14, 13, 7, 30);
        site.Keep(Spare, -4, 0.5f);
        site.Area(Enemies, 0, -9, 14);
        site.Area(Enemies, -12, 1, 10);
        site.Area(Gathering, -28, -10, 7);
        // Rows counts from its first corner: 7 columns 2.65 apart run from x = -20 to -4.1, and
        // the second block from 4.2 to 20.1, which keeps the central walk free.
        site.Rows(GraveyardProps.Graves, -20, -17, (7, 2.65f), (4, 4.4f), 7);
        site.Rows(GraveyardProps.Graves, 4.2f, -17, (7, 2.65f), (4, 4.4f), 7);
        site.Strew([Plants.FallenLeaves, Plants.FallenLeaves, Plants.DryTuft, GraveyardProps.Bones, GraveyardProps.Candles], 0, 0, 24, 170);
        site.Clearing(0, 0, 24);
    }
}
