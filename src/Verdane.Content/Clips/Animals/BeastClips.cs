/*
 * Gives each animal its own Quadruped recipe, whose three numbers are the walking, chasing and
 * running speeds. A property builds its set on first use and keeps it in its backing field, so
 * later reads return the same clips.
 */
namespace Verdane.Content.Clips;

/// <summary>The moves of each of the <see cref="Beasts"/>, baked when first asked for.</summary>
public static class BeastClips
{
    public static EnemyMoves Bear =>
        field ??= new Quadruped("Bear", Beasts.BearRig, 0.8f, 2.8f, 5.2f) { Rears = true, GrazeAngle = 42 }.Build();

    /// <summary>
    /// Deer and Stag share a rig; rearing gives Deer three mauls and two gores, where Stag has five
    /// gores.
    /// </summary>
    public static EnemyMoves Deer =>
        field ??= new Quadruped("Deer", Beasts.DeerRig, 0.9f, 3, 6.5f) { Rears = true, Gores = true, GrazeAngle = 105 }.Build();

    public static EnemyMoves Stag =>
        field ??= new Quadruped("Stag", Beasts.DeerRig, 0.8f, 2.8f, 5.4f) { Gores = true, GrazeAngle = 105 }.Build();

    public static EnemyMoves Boar =>
        field ??= new Quadruped("Boar", Beasts.BoarRig, 0.65f, 2.6f, 5.2f) { Gores = true, GrazeAngle = 25 }.Build();

    public static EnemyMoves Fox => field ??= new Quadruped("Fox", Beasts.FoxRig, 0.6f, 2.2f, 5).Build();

    public static EnemyMoves Rabbit => field ??= new Quadruped("Rabbit", Beasts.RabbitRig, 0.6f, 2, 3.8f) { Hops = true }.Build();

    public static EnemyMoves Rat =>
        field ??= new Quadruped("Rat", Beasts.RatRig, 0.55f, 2, 3.6f) { BitesTwice = true, GrazeAngle = 20 }.Build();
}
