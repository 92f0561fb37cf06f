namespace Verdane.Content.FrontEnds.Vr;

/// <summary>How a finger is bent, in degrees. Knuckle is its root, and a finger that spreads leans towards the thumb.</summary>
internal readonly record struct FingerShape(float Knuckle, float Middle, float Tip, float Spread = 0, float Twist = 0)
{
    public static FingerShape Mix(FingerShape from, FingerShape to, float t) => new(
        float.Lerp(from.Knuckle, to.Knuckle, t), float.Lerp(from.Middle, to.Middle, t), float.Lerp(from.Tip, to.Tip, t),
        float.Lerp(from.Spread, to.Spread, t), float.Lerp(from.Twist, to.Twist, t));

    /// <summary>The turn of a joint away from rest, on the right hand.</summary>
    public Quaternion TurnOf(int joint) => joint switch
    {
        0 => Quaternion.FromEuler(-Spread, -Knuckle, Twist),
        1 => Quaternion.FromYaw(-Middle),
        _ => Quaternion.FromYaw(-Tip),
    };
}
