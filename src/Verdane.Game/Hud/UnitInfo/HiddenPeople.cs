namespace Verdane.Game.Hud;

/// <summary>Tells whom a part of the interface hides.</summary>
internal static class HiddenPeople
{
    /// <summary>From the feet up, what of somebody must stay in sight.</summary>
    private static readonly float[] Heights = [0.5f, 1, 1.5f];

    public static bool Hides(this UiRect part, Vector3 feet)
    {
        foreach (var height in Heights)
        {
            // Whoever looks out of a figure's own eyes has it right at the camera, or behind it.
            if (Camera.Main?.ToScreen(feet + Vector3.Up * height) is { Z: > 1 } point && part.Contains(point.XY))
                return true;
        }

        return false;
    }
}
