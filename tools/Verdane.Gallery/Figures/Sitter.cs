/*
 * Describes one posed figure as a value, so that strips can copy it with another moment or another
 * prop. Nothing is built until Place runs, and each call builds a new figure under the given root.
 */
namespace Verdane.Gallery;

/// <summary>A figure held at one moment of a clip, with whatever it carries.</summary>
internal sealed record Sitter(Func<SceneObject, PlacedFigure> Build, MotionClip Clip, float Progress = 0)
{
    public Sitter(Figure figure, MotionClip clip, float progress = 0) : this(root => Equip(figure, figure.AddTo(root)), clip, progress)
    {
    }

    /// <summary>Runs once the figure is posed.</summary>
    public Action<SceneObject>? Prepare { get; init; }

    public void Place(SceneObject root)
    {
        Build(root);
        // Sampling needs the figure that Build has just put under the root, and Prepare needs the
        // pose, so the three steps keep this order. A progress of 0.3 in a clip of 2 seconds
        // samples 0.6 seconds.
        new ClipSampler(Clip, root).Sample(Clip.Seconds * Progress);
        Prepare?.Invoke(root);
    }

    /// <summary>
    /// The lambda calls the Build of the sitter being copied, not its own, so calls can be chained
    /// and each adds its item after the earlier ones.
    /// </summary>
    public Sitter Holding(Model item, string socket = FigureSockets.RightHand) => this with
    {
        Build = root =>
        {
            var placed = Build(root);
            placed.Sockets[socket].Object.Add(item);
            return placed;
        },
    };

    /// <summary>The same figure at several moments.</summary>
    public IEnumerable<Sitter> At(params float[] moments) => moments.Select(moment => this with { Progress = moment });

    /// <summary>
    /// Runs only for sitters made from a Figure; those made with a build function of their own
    /// don't get this gear.
    /// </summary>
    private static PlacedFigure Equip(Figure figure, PlacedFigure placed)
    {
        if (figure == Zombies.Prisoner)
            placed.Sockets[FigureSockets.RightHand].Object.Add(ZombieGear.Log);
        if (figure == Zombies.Armored)
        {
            placed.Sockets[FigureSockets.LeftHand].Object.Add(ZombieGear.Shield);
            placed.Bones[BodyBone.Head].Object.Add(ZombieGear.Helmet);
            placed.Bones[BodyBone.Chest].Object.Add(ZombieGear.Breastplate);
        }

        return placed;
    }
}
