/*
 * Build surfaces one section, either as two worn ruts or as tarmac with lines, damage and debris
 * on top. Points are given as a share of the way along and metres right of the centre, and At
 * turns them into world positions that follow the ground. Layers a few millimetres apart keep flat
 * pieces from flickering through each other. The index must have a point after it, so the last
 * point of a course gets no section.
 */
namespace Verdane.Content.Scenes;

/// <summary>Models the surface between one point of a road and the next, in world space.</summary>
internal readonly struct RoadSection(MeshBuilder m, Ground ground, Road road, int index)
{
    private const float LayerGap = 0.006f;

    private static readonly Color Tarmac = Palette.Asphalt.Tone(1.12f).Mix(Palette.Gravel, 0.08f);

    private float Half => road.Width / 2;

    /// <summary>The loop lies on top where a side road joins it.</summary>
    private float Lift => road.IsLoop ? 0.055f : 0.035f;

    public void Build()
    {
        if (!road.IsPaved)
        {
            Ruts();
            return;
        }

        // A road 7 m wide gets four strips of 1.75 m, each in two halves, so that the surface
        // bends with the ground. The 0.1 keeps rounding from adding a fifth.
        for (var across = -Half; across < Half - 0.1f; across += Half / 2)
        {
            Strip(Tarmac, across, across + Half / 2, 0, 0.5f, 0).Mottle(0.025f);
            Strip(Tarmac, across, across + Half / 2, 0.5f, 1, 0).Mottle(0.025f);
        }

        Lines();
        Damage();
        Debris();
    }

    private Vector3 At(float along, float across, int layer)
    {
        // The far edge of one section uses the same points as the near edge of the next, so no gap
        // opens in a bend. Lines on a side road lie at 0.035 + 2 * 0.006 = 0.047, still under the
        // loop's 0.055.
        var spot = Vector2.Lerp(road.Beside(index, across), road.Beside(index + 1, across), along);
        return ground.PointAt(spot) + Vector3.Up * (Lift + layer * LayerGap);
    }

    private Piece Strip(Color color, float left, float right, float from, float to, int layer) =>
        m.Face(color, At(from, left, layer), At(to, left, layer), At(to, right, layer), At(from, right, layer));

    private void Ruts()
    {
        for (var step = 0; step < 6; step++)
        {
            var (side, from) = (step % 2 * 1.5f - 0.75f, step / 2 / 3f);
            // Numbers the thirds of sections through the whole road. The last third of a section
            // ends on (index + 1) * 3, where the next one starts, so the hashed widths meet.
            var point = index * 3 + step / 2;
            var (start, end) = (0.14f + Hash.Unit(point, step % 2) * 0.16f, 0.14f + Hash.Unit(point + 1, step % 2) * 0.16f);
            var to = from + 1 / 3f;
            var (near, far) = ((At(from, side, 0), ToneAt(from)), (At(to, side, 0), ToneAt(to)));
            Bank(near, far, At(to, side + end, 0), At(from, side + start, 0));
            // The ends are swapped on this side so that the face winds the same way as the other
            // and also looks up.
            Bank(far, near, At(from, side - start, 0), At(to, side - end, 0));
        }

        m.Add(m.Pick(Rocks.Grit, Rocks.Grit, Rocks.Pebbles, Plants.Tufts[0])).Scale(0.7f).At(At(m.Range(0, 1), m.Spread(0.2f), 0));
    }

    /// <summary>Ruts are darkest in their middle, and run out towards both ends of the road.</summary>
    private float ToneAt(float along)
    {
        var fromEnd = MathF.Min(index + along, road.Course.Length - 1 - index - along);
        return 1 - 0.2f * Scalar.Clamp(fromEnd / 2, 0, 1);
    }

    /// <summary>Rises from the middle of a rut to the ground beside it, and takes on its colour.</summary>
    private void Bank((Vector3 Point, float Tone) near, (Vector3 Point, float Tone) far, Vector3 farEdge, Vector3 nearEdge)
    {
        // A lambda inside a struct cannot capture a primary constructor parameter, hence the local
        // copy.
        var soil = ground;
        m.Face(Color.White, near.Point, far.Point, farEdge, nearEdge).Paint(
            (point, _) => soil.ColorAt(point.XZ).Tone(point == near.Point ? near.Tone : point == far.Point ? far.Tone : 1));
    }

    private void Lines()
    {
        if (road.IsLoop && m.Chance(0.9f))
            Strip(Palette.Yellow.Mix(Tarmac, m.Range(0.1f, 0.45f)), -0.08f, 0.08f, 0.2f, 0.75f, 2);
        foreach (var edge in (ReadOnlySpan<float>)[0.35f - Half, Half - 0.35f])
            Strip(Palette.White.Mix(Tarmac, m.Range(0.3f, 0.75f)), edge - 0.06f, edge + 0.06f, 0, 1, 2);
    }

    private void Damage()
    {
        // Half - 1.4 leaves room for a crack that drifts four times by up to 0.35. Along the road
        // it ends at 0.4 + 4 * 0.15 = 1 at the latest, within the section.
        var (across, along) = (m.Spread(Half - 1.4f), m.Range(0, 0.4f));
        if (m.Chance(0.15f))
        {
            Strip(Tarmac.Tone(0.87f), across - 0.6f, across + 0.6f, along, along + 0.55f, 1);
        }
        else if (m.Chance(0.5f))
        {
            for (var step = 0; step < 4; step++)
            {
                var (next, ahead) = (across + m.Spread(0.35f), along + 0.15f);
                m.Face(Tarmac.Tone(0.65f), At(along, across, 1), At(ahead, next, 1), At(ahead, next + 0.05f, 1),
                    At(along, across + 0.05f, 1));
                (across, along) = (next, ahead);
            }

            if (m.Chance(0.4f))
                m.Add(Plants.Tufts[0]).Scale(0.7f).At(At(along, across, 0));
        }
    }

    private void Debris()
    {
        if (m.Chance(0.4f))
        {
            var debris = m.Pick(Plants.FallenLeaves, Plants.FallenLeaves, StreetProps.Litter[0], StreetProps.Litter[1],
                Rocks.Grit, Plants.Twigs);
            m.Add(debris).Turn(y: m.Spread(180)).At(At(m.Range(0, 1), m.Spread(Half), 0));
        }

        foreach (var edge in (ReadOnlySpan<float>)[-Half, Half])
        {
            if (m.Chance(0.55f))
                m.Add(m.Pick(Plants.Tufts[0], Plants.DryTuft, Plants.Clover)).Scale(0.8f).At(At(m.Range(0, 1), edge * 1.04f, -6));
        }
    }
}
