/*
 * Builds small static models, stacked by hand from a few shapes on a MeshBuilder: a piece's height
 * is the sum of what lies under it, so resizing a lower part means moving those above.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Things that only the story needs.</summary>
public static class QuestProps
{
    public static readonly Model BellFrame = new("Bell frame", m =>
    {
        m.Block(0.16f, 2.6f, 0.16f, WoodDark).At(0.7f, 0, 0).MirrorX();
        m.Box(1.8f, 0.16f, 0.2f, WoodDark).At(0, 2.6f, 0);
        m.Limb(new(0, 1.85f, 0), new(0, 2.3f, 0), 0.36f, 0.2f, Gold);
        m.Ball(0.2f, Gold).At(0, 2.32f, 0);
        // The rope ends at y 1.9, a little inside the bell, whose mouth is at 1.85, so no gap
        // shows.
        m.Limb(new(0, 0.8f, 0), new(0, 1.9f, 0), 0.02f, 0.02f, Cream, 4);
    }, Finishes.Structure);

    public static readonly Model IceBox = new("Ice box", m =>
    {
        m.Block(0.8f, 0.45f, 0.55f, Blue);
        // Centred on the top of the box, so only the upper half of the ice is seen.
        m.Blob(0.28f, White, 0.04f, 1).Scale(1.2f, 0.5f, 0.8f).At(0, 0.45f, 0);
    });

    public static readonly Model SummitFlag = new("Summit flag", m =>
    {
        m.Blob(0.3f, Slate, 0.05f, 1).Scale(1, 0.6f, 1);
        m.Cylinder(0.025f, 1.8f, WoodLight);
        m.Box(0.6f, 0.38f, 0.02f, Red).At(0.32f, 1.58f, 0);
    });

    public static readonly Model Anvil = new("Anvil", m =>
    {
        m.Cylinder(0.28f, 0.5f, Bark).Solid();
        m.Block(0.2f, 0.16f, 0.16f, Iron).At(0, 0.5f, 0);
        // Its y is the block's 0.5 plus the foot's 0.16.
        m.Block(0.5f, 0.1f, 0.2f, Iron).At(0, 0.66f, 0);
    });

    public static readonly Model Stump = new("Chopping block", m =>
    {
        m.Cylinder(0.3f, 0.4f, Bark).Solid();
        m.Cylinder(0.1f, 0.3f, WoodLight).At(0, 0.4f, 0);
    });
}
