namespace Verdane.Scenarios;

/// <summary>Finding things in the world by where they stand.</summary>
public static class Nearby
{
    public static T Nearest<T>(Vector3 point) where T : Component =>
        Stage.FindAll<T>().MinBy(found => Vector3.Distance(found.Transform.Position, point))!;
}
