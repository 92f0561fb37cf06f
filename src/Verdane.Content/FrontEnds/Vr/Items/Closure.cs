/*
 * Splits the model of a bottle or tin into what stays in the hand and the top that comes off. The
 * static table holds the containers that can be opened, and Of gives null for a model that is not
 * in it. The constructor runs Keep twice over the same whole model with isTop reversed, so each
 * triangle ends up in exactly one of the halves.
 */
using static Verdane.Content.Models.FoodModels;
using static Verdane.Content.Models.RemedyModels;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>What closes a bottle or a tin: the top of its model, as a piece of its own.</summary>
internal sealed class Closure
{
    private static readonly Dictionary<Model, Closure> All = new()
    {
        [Canteen] = new(Canteen, Opening.Turned, 0.1709f, 0.026f),
        [WaterBottle] = new(WaterBottle, Opening.Turned, 0.22f, 0.025f),
        [HealthPotion] = Cork(HealthPotion, 0.05f),
        [LargeHealthPotion] = Cork(LargeHealthPotion, 0.065f),
        [StaminaPotion] = Cork(StaminaPotion, 0.055f),
        [StrengthPotion] = Cork(StrengthPotion, 0.055f),
        [Antidote] = Cork(Antidote, 0.05f),
        [StrongAntidote] = Cork(StrongAntidote, 0.06f),
        [CannedBeans] = Lid(CannedBeans, Opening.Peeled, 0.12f, Palette.Orange),
        [CannedMeat] = Lid(CannedMeat, Opening.Peeled, 0.07f, Palette.Pink),
        [CannedSoup] = Lid(CannedSoup, Opening.Lifted, 0.11f, Palette.Red),
        [Soda] = Lid(Soda, Opening.Popped, 0.13f, Palette.WoodDark),
        [EnergyDrink] = Lid(EnergyDrink, Opening.Popped, 0.15f, Palette.Toxic),
    };

    private Closure(Model whole, Opening opening, float height, float radius, Color? contents = null)
    {
        Opening = opening;
        Open = new Model($"{whole.Name}, open", m =>
        {
            Keep(m, whole, isTop: false, height, radius);
            if (contents is { } color)
                m.Disc(whole.Bounds.HalfSize.X * 0.9f, color).At(0, height - 0.008f, 0);
        });

        // It turns and is held about its own middle.
        Place = Vector3.Up * ((height + whole.Bounds.Max.Y) / 2);
        Top = new Model($"{whole.Name}, top", m =>
        {
            Keep(m, whole, isTop: true, height, radius);
            if (contents is not null)
                m.Disc(whole.Bounds.HalfSize.X * 0.95f, Palette.Steel).Turn(x: 180).At(0, height, 0);
            // Comes last, so that the steel disc moves down with the rest. A top put at Place is
            // then back where the whole model had it.
            m.All.At(0, -Place.Y, 0);
        });
    }

    public Opening Opening { get; }

    public Model Open { get; }

    public Model Top { get; }

    public Vector3 Place { get; }

    public static Closure? Of(Model model) => All.GetValueOrDefault(model);

    private static Closure Cork(Model flask, float radius) => new(flask, Opening.Pulled, radius * 2.599f, radius);

    /// <summary>
    /// Cuts just under the rim, so 0.12 becomes 0.1185 and corners at the rim itself pass whatever
    /// the rounding. A radius of 1 lets through the full width of a tin.
    /// </summary>
    private static Closure Lid(Model tin, Opening opening, float height, Color contents) => new(tin, opening, height - 0.0015f, 1, contents);

    private static void Keep(MeshBuilder m, Model whole, bool isTop, float height, float radius)
    {
        m.Add(whole);
        // Runs backwards, since removing three corners shifts only those after them, which have
        // been dealt with.
        for (var first = m.Corners.Count - 3; first >= 0; first -= 3)
        {
            // A triangle belongs to the top only if all three corners do; one that straddles the
            // cut stays with the container.
            if (m.Corners.GetRange(first, 3).TrueForAll(corner => corner.Position.Y >= height && corner.Position.XZ.Length() <= radius) != isTop)
                m.Corners.RemoveRange(first, 3);
        }
    }
}
