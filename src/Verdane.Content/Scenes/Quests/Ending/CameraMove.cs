namespace Verdane.Content.Scenes;

/// <summary>A camera that drifts from one view to another.</summary>
internal sealed record CameraMove(float Seconds, Vector3 Eye, Vector3 Aim, Vector3 LastEye, Vector3 LastAim, float FieldOfView)
{
    private const float Cut = 0.01f;

    /// <summary>Seconds that the picture takes to come out of the dark, and to go back into it.</summary>
    public (float In, float Out) Fade { get; init; } = (0.5f, 0.5f);

    /// <summary>Poses the camera for a moment of a sequence, and tells how clear the picture is, from 0 to 1.</summary>
    public static float Play(IReadOnlyList<CameraMove> moves, Camera camera, float seconds)
    {
        var index = 0;
        while (index < moves.Count - 1 && seconds >= moves[index].Seconds)
            seconds -= moves[index++].Seconds;
        return moves[index].Show(camera, seconds);
    }

    private float Show(Camera camera, float seconds)
    {
        var progress = seconds / Seconds;
        var eased = (progress + Scalar.Smooth(0, 1, progress)) / 2;
        var eye = Vector3.Mix(Eye, LastEye, eased);
        camera.Transform.SetLocal(eye, Quaternion.Look(Vector3.Mix(Aim, LastAim, eased) - eye));
        camera.FieldOfView = FieldOfView;
        return Scalar.Smooth(-Cut, Fade.In, seconds) * Scalar.Smooth(Seconds + Cut, Seconds - Fade.Out, seconds);
    }
}
