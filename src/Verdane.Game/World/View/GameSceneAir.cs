namespace Verdane.Game.World;

/// <summary>
/// Gives the main camera air of its own while this object's scene is the active one: the world's at the threshold, and the scene's
/// further in.
/// </summary>
public sealed class GameSceneAir : Component
{
    private const float SecondsToChange = 0.7f;

    [Wired] internal Atmosphere air;
    [Wired] internal Transform threshold;

    /// <summary>Shows the daylight that falls in, to eyes which have got used to the dark.</summary>
    [Wired] internal MeshVisual daylight;
    internal float depth = 8;

    private readonly Atmosphere mixture = new();
    private Camera? camera;
    private float share;

    protected override void OnLateFrame()
    {
        share = Scalar.Approach(share, FindGoal(), Time.Delta / SecondsToChange);
        daylight.Enabled = share > 0;
        if (!camera.Exists())
            camera = Camera.Main;
        if (share == 0)
        {
            camera?.Atmosphere = null;
            return;
        }

        mixture.Mix(Atmosphere.Current, air, share);
        camera?.Atmosphere = mixture;
        daylight.Tint = Atmosphere.Current.FogColor.WithAlpha(share);
    }

    protected override void OnDestroy() => camera.OrNull()?.Atmosphere = null;

    private float FindGoal() => Stage.ActiveScene == Object.Scene && PlayerIdentity.LocalPlayerInstance is { } player
        ? Scalar.Smooth(0, depth, Vector3.Distance(player.MovementTransformRoot.Position, threshold.Position))
        : 0;
}
