/*
 * Averages vectors component by component and throws on a null list.
 */
namespace Verdane.Game.Foundation;

public static class MathFunctions
{
    /// <summary>Not a number for an empty list.</summary>
    public static Vector3 GetAverageVector(IReadOnlyList<Vector3> recentValues)
    {
        ArgumentNullException.ThrowIfNull(recentValues);
        var sum = Vector3.Zero;
        for (var index = 0; index < recentValues.Count; index++)
            sum += recentValues[index];
        // An empty list divides zero by zero here, so AverageOfVectors checks the count before
        // calling.
        return sum / recentValues.Count;
    }
}
