/*
 * Hangs up a board with one line of text per YardDeed and a hidden tick beside each. Note turns a
 * deed into the index of its tick and gives it to SharedTicks, which shares it with friends.
 * Texts, ticks and enum are matched by position alone.
 */
using Verdane.Game.VrWeapons;
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>A chalkboard of things to try, on which whatever the player or a friend has done is ticked.</summary>
internal sealed class YardDeeds
{
    private const string TickMark = "Tick";

    private const float LineHeight = 0.105f;

    /// <summary>
    /// Must keep the order of YardDeed: LoadARevolver is 6 and so ticks the seventh text. A new
    /// deed needs its text at the same place.
    /// </summary>
    private static readonly string[] Texts =
        ["STACK THE TINS", "SHOOT THE FIGURES", "BREAK A CRATE", "RING THE BELL", "HOIST THE FLAG", "LIGHT THE TORCH", "LOAD A REVOLVER"];

    private static readonly Model Board = new("Yard chalkboard", m =>
    {
        m.Box(2, 1.06f, 0.03f, Slate, 0.01f).Shade();
        m.Text("TRY YOUR HANDS", 0.11f, Orange).At(0, 0.4f, 0.016f);
        for (var line = 0; line < Texts.Length; line++)
        {
            // Lines run from 0.25 down to -0.38 for the seventh, on a board that ends at -0.53.
            m.Text(Texts[line], 0.075f, Cream).At(0, 0.25f - line * LineHeight, 0.016f);
            m.Mark(TickMark).At(0.72f, 0.22f - line * LineHeight, 0.02f);
        }
    });

    private static readonly Model Tick = new("Chalk tick", m =>
    {
        m.Beam(new(0.045f, 0.035f, 0), new(0.005f, 0, 0), 0.004f, 0.024f, Yellow);
        m.Beam(new(0.01f, 0, 0), new(-0.06f, 0.08f, 0), 0.004f, 0.024f, Yellow);
        m.All.Glow(0.3f);
    });

    private readonly SharedTicks ticks;

    public YardDeeds(SceneObject board)
    {
        board.Add(Board);
        SceneObject[] places = [.. Board.MarksNamed(TickMark).Select(mark => board.Child(TickMark, mark).Inactive())];
        foreach (var place in places)
            place.Add(Tick);
        board.Add(new NetObject());
        ticks = board.Add(new SharedTicks { ticks = places });
    }

    public void Note(YardDeed deed) => ticks.Add((int)deed);
}
