/*
 * Builds the morning set once, in the constructor: shore, fire, a ring of people, a boat with two
 * sailors, and two cutters further out. After that Show only moves the boat and the camera. The
 * boat's place comes from the given time alone, not from where she was last. Length adds up the
 * camera moves, so Moves decides how long the film runs.
 */
namespace Verdane.Content.Scenes;

/// <summary>Day one hundred and one: everybody round the fire, and a boat on its way in.</summary>
internal sealed class FirstLight : IFilmSet
{
    /// <summary>
    /// The second move starts from the place and target where the first ends, and neither fades at
    /// the join, so the two run on as one shot. Change both ends together. 8 and 13 seconds make
    /// 21.
    /// </summary>
    private static readonly CameraMove[] Moves =
    [
        new(8, new(0.5f, 0.85f, -2.9f), new(0.3f, 0.65f, 0.4f), new(-0.1f, 0.95f, -3.6f), new(0.2f, 0.8f, 1), 38) { Fade = (2.5f, 0) },
        new(13, new(-0.1f, 0.95f, -3.6f), new(0.2f, 0.8f, 1), new(-0.9f, 3.4f, -11), new(0.6f, 2.75f, 6), 38) { Fade = (0, 3.5f) },
    ];

    /// <summary>Metres from the fire. The player sits where there is no name.</summary>
    private static readonly (Islander? Person, float X, float Z, MotionClip Clip)[] Circle =
    [
        (null, 0.95f, 0.7f, CampfireClips.Seated),
        (Islanders.Riley, -0.35f, 1.35f, CampfireClips.Seated),
        (Islanders.Max, -1.25f, 0.55f, CampfireClips.Seated),
        (Islanders.Camila, 1.9f, -0.35f, CampfireClips.Seated),
        (Islanders.Madison, -2.1f, -0.3f, CampfireClips.Seated),
        (Islanders.Bill, 0.5f, 2.4f, ChoreClips.Standing),
        (Islanders.Jack, -1.5f, 2.5f, SocialClips.HandsOnHips),
        (Islanders.Christie, 1.7f, 2.1f, SocialClips.Attentive),
        (Islanders.Antonio, 2.6f, 1, SocialClips.Attentive),
        (Islanders.Mike, -2.7f, 1.5f, ChoreClips.Standing),
        (Islanders.Nathan, -3.1f, 3.3f, ChoreClips.Standing),
        (Islanders.FatherJoe, 3.4f, 2.7f, SocialClips.Attentive),
    ];

    private readonly Camera camera;
    private readonly SceneObject boat;

    public FirstLight(SceneObject root, Camera camera)
    {
        this.camera = camera;
        DuskShore.Build(root.Child("Shore"));
        CampfireSet.AddFire(root.Child("Fire").Scaled(0.7f));
        foreach (var (person, x, z, clip) in Circle)
        {
            // The fire is at the origin, so the way back to it from (x, z) is (-x, -z), and its
            // yaw turns each person to face the fire.
            var body = root.Child("Friend").At(x, 0, z).Turned(new Vector3(-x, 0, -z).Yaw).Child("Body");
            if (person is null)
                Cast.AddPlayer(body);
            else
                person.Figure.AddTo(body);
            body.Add(new MotionPlayer(clip));
        }

        boat = root.Child("Boat");
        boat.Add(ShoreProps.Rowboats[1]);
        foreach (var (index, figure) in People.Campers.Take(2).Index())
        {
            var sailor = boat.Child("Sailor").At(0, 0, 0.2f - index * 1.1f).Child("Body");
            figure.AddTo(sailor);
            sailor.Add(new MotionPlayer(ChoreClips.Sitting));
        }

        foreach (var (x, z, yaw) in new[] { (-78f, 230f, 66f), (-14, 290, 100) })
            root.Child("Cutter").At(x, DuskShore.SeaLevel, z).Turned(yaw).Add(Ships.Cutter);
    }

    public static float Length => Moves.Sum(move => move.Seconds);

    public static Atmosphere Air
    {
        get
        {
            var air = DuskShore.Air;
            air.FogColor = Color.Hex(0xF2A07A);
            air.DayZenith = Color.Hex(0x5C7FC0);
            air.Night = 0.05f;
            return air;
        }
    }

    public float Show(float seconds)
    {
        var swell = 0.06f * MathF.Sin(seconds * 1.4f);
        // In 21 seconds the boat comes in from z 74 to about 51. The swell lifts her by 0.06 at
        // most, and the same value rolls her by up to 1.8 degrees, so the two stay in step.
        boat.At(-9 + 0.1f * seconds, DuskShore.SeaLevel - 0.2f + swell, 74 - 1.1f * seconds).Turned(175, roll: 30 * swell);
        return CameraMove.Play(Moves, camera, seconds);
    }
}
