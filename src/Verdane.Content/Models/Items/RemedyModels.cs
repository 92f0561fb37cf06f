/*
 * Builds the shapes of healing items. Kits and potions come from the shared Case and Flask shapes
 * and differ in colour, size and emblem, while the bandage, pills and syringe are put together
 * piece by piece. The potions, bandage and pills also have an entry in TrueSizes, which sets their
 * size in the hand; the kits and the syringe have none and keep the size given here.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Kits, potions and medicine.</summary>
public static class RemedyModels
{
    /// <summary>
    /// The emblem is handed over as an action, so that Case decides when it is drawn as part of the
    /// kit.
    /// </summary>
    public static readonly Model MedicineKit = new("Medicine kit", m => m.Case(White, () => m.Plus(0.12f, Green)));
    public static readonly Model AdrenalineKit = new("Adrenaline kit", m => m.Case(Yellow, () => m.Lightning(0.15f, Black)));
    public static readonly Model HealthRegenKit = new("Regeneration kit", m => m.Case(Red, () => m.Heart(0.13f, White)));
    public static readonly Model MovementKit = new("Movement kit", m => m.Case(Teal, () => m.Chevrons(0.14f, White)));
    public static readonly Model ArmorKit = new("Armour kit", m => m.Case(Blue, () => m.Shield(0.14f, Chrome)));

    public static readonly Model HealthPotion = new("Health potion", m => m.Flask(0.05f, Red, false));
    public static readonly Model LargeHealthPotion = new("Large health potion", m => m.Flask(0.065f, Red, true));
    public static readonly Model StaminaPotion = new("Stamina potion", m => m.Flask(0.055f, Yellow, true));
    public static readonly Model StrengthPotion = new("Strength potion", m => m.Flask(0.055f, Purple, true));
    public static readonly Model Antidote = new("Antidote", m => m.Flask(0.05f, Toxic, false));
    public static readonly Model StrongAntidote = new("Strong antidote", m => m.Flask(0.06f, Teal.Tone(1.3f), true));

    public static readonly Model Bandage = new("Bandage", m =>
    {
        // The roll is built upright, laid along Z and moved back by half its length of 0.08.
        // Raising it by its own radius, 0.045, rests it on the ground.
        m.Pipe(0.045f, 0.012f, 0.08f, White, 10).Turn(x: 90).At(0, 0.045f, -0.04f);
        // Moved by half its length, so the loose end starts right under the roll and runs out to x
        // 0.13.
        m.Block(0.13f, 0.004f, 0.08f, Cream).At(0.065f, 0, 0);
        m.Plus(0.045f, Green).Turn(x: -90).At(0.09f, 0.004f, 0);
    });

    public static readonly Model Pills = new("Pills", m =>
    {
        m.Cylinder(0.034f, 0.09f, Orange, 10);
        // A radius only 0.001 above the bottle's makes the label a thin band round it.
        m.Cylinder(0.035f, 0.04f, Cream, 10).At(0, 0.02f, 0);
        m.Cylinder(0.038f, 0.022f, White, 10).At(0, 0.09f, 0);
        m.Ball(0.009f, White, 6).Scale(2, 1, 1).At(0.055f, 0.009f, 0.02f).Repeat(2, -0.02f, 0, 0.03f);
    });

    public static readonly Model Syringe = new("Syringe", m => m.Group(() =>
    {
        // The parts are stacked along Y and only then tilted together: needle 0 to 0.05, barrel
        // 0.05 to 0.12, plunger from 0.12. A change in one length moves the start of those after
        // it.
        m.Cone(0.002f, 0.05f, Chrome, 4, 0.004f);
        m.Cylinder(0.016f, 0.07f, Electric).Glow(0.4f).At(0, 0.05f, 0);
        m.Cylinder(0.006f, 0.05f, White).At(0, 0.12f, 0);
        m.Cylinder(0.024f, 0.007f, White).At(0, 0.12f, 0).Repeat(2, y: 0.045f);
    }).Turn(z: -45));
}
