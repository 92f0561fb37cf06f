namespace Verdane.Game.World;

/// <summary>
/// Gives the main camera air of its own while this object's scene is the active one: the world's at the threshold, and the scene's
/// further in.
/// </summary>
public sealed class GameSceneAir : Component
{
    private const float SecondsToChange = 0.7f;
    private const float Muffled = -35;

    [Wired] internal Atmosphere air;
    [Wired] internal Transform threshold;

    /// <summary>Shows the daylight that falls in, to eyes which have got used to the dark.</summary>
    [Wired] internal MeshVisual daylight;

    /// <summary>Heard further in, where the sounds of <see cref="outdoors"/> no longer reach.</summary>
    [Wired] internal SoundSource sound;
    [Wired] internal MixerBus outdoors;
    internal float depth = 8;

    private readonly Atmosphere mixture = new();
    private Camera? camera;
    private float share;

    protected override void OnLateFrame()
    {
        var goal = FindGoal();
        if (share == goal && goal == 0)
            return;

        share = Scalar.Approach(share, goal, Time.Delta / SecondsToChange);
        BreatheThrough(share > 0 ? Camera.Main : null);
        mixture.Mix(Atmosphere.Current, air, share);
        daylight.Enabled = share > 0;
        daylight.Tint = Atmosphere.Current.FogColor.WithAlpha(share);
        sound.Volume = share;
        outdoors.Volume.Set(Scalar.Mix(outdoors.Volume.Standard, Muffled, share));
    }

    protected override void OnDestroy()
    {
        BreatheThrough(null);
        outdoors.Volume.Clear();
    }

    /// <summary>Gives the main camera this air, unless it has some already, like the one through which a headset waits.</summary>
    private void BreatheThrough(Camera? main)
    {
        if (main == camera)
            return;

        camera.OrNull()?.Atmosphere = null;
        camera = main is { Atmosphere: null } ? main : null;
        camera?.Atmosphere = mixture;
    }

    private float FindGoal() => Stage.ActiveScene == Object.Scene && PlayerIdentity.LocalPlayerInstance is { } player
        ? Scalar.Smooth(0, depth, Vector3.Distance(player.MovementTransformRoot.Position, threshold.Position))
        : 0;
}
