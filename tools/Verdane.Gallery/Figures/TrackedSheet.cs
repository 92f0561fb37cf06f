/*
 * Poses one person from the position of a head and two hands. Each Sitter is first posed by its
 * clip, and its Prepare step then calls Wear, which makes the tracked objects and adds a
 * TrackedBody that links them to the bones. Stand shows the table of stances, and Climb puts six
 * figures against walls.
 */
namespace Verdane.Gallery;

/// <summary>Bodies worn by a tracked head and two tracked hands.</summary>
internal sealed class TrackedSheet : ISheet
{
    /// <summary>
    /// Positions are in metres from the figure's root and pitch is in degrees. Stand divides by the
    /// count of eight, so change it there when you add a stance.
    /// </summary>
    private static readonly (Vector3 Eyes, float Pitch, Vector3 Left, Vector3 Right)[] Stances =
    [
        (new(0, 1.66f, 0), 0, new(-0.25f, 0.95f, 0.1f), new(0.25f, 0.95f, 0.1f)),
        (new(0, 1.66f, 0), 0, new(-0.03f, 1.48f, 0.42f), new(0.03f, 1.52f, 0.46f)),
        (new(0, 1.66f, 0), 0, new(-0.05f, 1.5f, 0.6f), new(0.08f, 1.55f, 0.05f)),
        (new(0, 1.45f, 0.05f), 15, new(-0.2f, 1.1f, 0.35f), new(0.2f, 1.1f, 0.35f)),
        (new(0, 1.1f, 0), 0, new(-0.1f, 0.95f, 0.4f), new(0.1f, 0.95f, 0.42f)),
        (new(0, 0.75f, 0), 10, new(-0.2f, 0.4f, 0.35f), new(0.2f, 0.5f, 0.35f)),
        (new(0, 1.62f, 0.3f), 50, new(-0.2f, 0.9f, 0.6f), new(0.15f, 0.8f, 0.75f)),
        (new(0, 1.66f, 0), -30, new(-0.2f, 2.05f, 0.25f), new(0.25f, 1.9f, 0.3f)),
    ];

    public string Name => "tracked";

    public void Draw(Studio studio)
    {
        var lineUp = new LineUp(studio);
        lineUp.Save("Stances", [Stand(lineUp, MovementClips.Idle, 150), Stand(lineUp, MovementClips.Idle, 90),
            Stand(lineUp, MovementClips.Idle, 20), Stand(lineUp, MovementClips.Walk, 100)]);
        lineUp.Save("Climbers", [Climb(lineUp, 90), Climb(lineUp, 40)]);
    }

    private static Texture Climb(LineUp lineUp, float yaw) =>
        lineUp.Strip(Enumerable.Range(0, 6).Select(index => new Sitter(People.Riley, MovementClips.Idle)
        {
            Prepare = root =>
            {
                // Lifts the whole figure after it is posed. The wall, head and hands are added
                // below the same root, so they rise with it.
                root.Transform.Position += Vector3.Up * 0.6f;
                var wall = root.Child("Wall").At(0, 1, 0.65f);
                wall.Add(new Model("Wall", m => m.Box(1, 3, 0.1f, Palette.Wood)));
                wall.Add(new BoxCollider { Size = new(1, 3, 0.1f) });
                // The hands take turns: an even index has the right one 0.4 m higher, an odd index
                // the left, so heights swap between 1.4 and 1.8 m.
                var (left, right) = (index % 2 * 0.4f, (index + 1) % 2 * 0.4f);
                Wear(root, (new(0, 1.6f - index * 0.05f, 0), -20, new(-0.2f, 1.4f + left, 0.45f), new(0.2f, 1.4f + right, 0.45f)));
            },
        }), 3.2f, yaw);

    /// <summary>
    /// Index / 8 starts each stance at another moment of the clip, from 0 to 0.875, so the walkers
    /// are not all on the same step.
    /// </summary>
    private static Texture Stand(LineUp lineUp, MotionClip clip, float yaw) =>
        lineUp.Strip(
            Stances.Select((stance, index) => new Sitter(People.Riley, clip, index / 8f) { Prepare = root => Wear(root, stance) }), 2.3f, yaw);

    private static void Wear(SceneObject root, (Vector3 Eyes, float Pitch, Vector3 Left, Vector3 Right) stance)
    {
        var tilt = Quaternion.FromEuler(stance.Pitch, 0, 0);
        // The head's pivot lies below and behind the eyes, and the offset turns with the tilt.
        // With no pitch, eyes at 1.66 m put the head at 1.57 m and 0.08 m back.
        var head = root.Child("Head").At(new Pose(stance.Eyes + tilt * new Vector3(0, -0.09f, -0.08f), tilt)).Transform;
        Transform Hand(string name, Vector3 at) => root.Child(name).At(new Pose(at, Quaternion.FromEuler(-80, 0, 0))).Transform;
        root.Child("Body").Add(new TrackedBody
        {
            Bones = root.Require<BoneTree>(), Head = head, LeftHand = Hand("Left", stance.Left), RightHand = Hand("Right", stance.Right),
            Footholds = LayerMask.All,
        });
    }
}
