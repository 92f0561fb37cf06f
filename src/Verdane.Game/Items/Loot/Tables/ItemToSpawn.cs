namespace Verdane.Game.Items;

/// <summary>An item's template, and the axes about which its copies lie at random.</summary>
public sealed class ItemToSpawn
{
    [Wired] internal Template item;
    internal bool randomizeXAxis;
    internal bool randomizeYAxis;
    internal bool randomizeZAxis;

    public Template Item => item;

    public Quaternion GetRotation()
    {
        var own = item.Prototype.Transform.Euler;
        return Quaternion.FromEuler(Angle(randomizeXAxis, own.X), Angle(randomizeYAxis, own.Y), Angle(randomizeZAxis, own.Z));
    }

    private static float Angle(bool isRandom, float own) => isRandom ? Rng.Range(0f, 360f) : own;
}
