/*
 * Builds the night film's set and plays it. The constructor places headland, lighthouse, three
 * ships and the watchers. Show then turns the lens, moves the camera, and gives each ship her
 * share of the beam and her own time since the answer began. That order matters, because Facing
 * reads the lens, and the glares turn to where the camera now is. Only the horn needs a memory,
 * hasSounded, so that it blows once.
 */
namespace Verdane.Content.Scenes;

/// <summary>The light goes out over the sea, the ships answer it, and the islanders stand and watch.</summary>
internal sealed class NightWatch : IFilmSet
{
    /// <summary>
    /// A full turn takes 12 seconds, and with two opposite beams one of them passes a given point
    /// every 6.
    /// </summary>
    private const float DegreesPerSecond = 30;
    private const float BeamWidth = 11;
    private const float BeamStrength = 0.75f;

    /// <summary>"HOLD".</summary>
    private const string Message = ".... --- .-.. -..";
    /// <summary>
    /// The unit of the signal: a dot lasts one, a dash three. The whole message with its gaps takes
    /// 47 units, about 8 seconds.
    /// </summary>
    private const float DotSeconds = 0.17f;
    /// <summary>
    /// The third shot begins at 11 + 10 = 21 seconds, and the ship that signals, index 1, starts at
    /// 20.8 + 0.4 = 21.2, just inside it. Whoever changes the length of the first two moves has to
    /// shift this and HornAt too.
    /// </summary>
    private const float AnswerAt = 20.8f;
    private const float HornAt = 28.2f;

    private static readonly CameraMove[] Moves =
    [
        new(11, new(52, -6, 62), new(-8, 3, 0), new(38, -5.5f, 66), new(-12, 5, 0), 42) { Fade = (2.5f, 0.5f) },
        new(10, new(3.6f, 2.3f, -2.4f), new(0.6f, 1.5f, 40), new(1.4f, 2, 0.6f), new(-0.5f, 1.2f, 40), 44),
        new(11, new(-4, 3, 12), new(-8, -4, 150), new(-4, 2.5f, 20), new(-6, -4, 150), 17),
        new(10, new(9, 1.5f, 13.4f), new(4, 1.35f, 5), new(-4.5f, 1.6f, 13), new(-3, 1.4f, 5), 36),
        new(15, new(-2, 6, -16), new(-6, 4, 20), new(10, 24, -44), new(-4, -2, 60), 48) { Fade = (0.5f, 4) },
    ];

    private static readonly (Vector2 Spot, float Yaw)[] Anchorages = [(new(-46, 165), 74), (new(8, 140), 98), (new(62, 190), 82)];

    /// <summary>From west to east; the player stands where there is no name.</summary>
    private static readonly (Islander? Person, MotionClip Clip)[] Watchers =
    [
        (Islanders.Camila, SocialClips.Attentive),
        (Islanders.Jack, ChoreClips.Standing),
        (Islanders.Antonio, SocialClips.Attentive),
        (Islanders.Madison, SocialClips.HandsOnHips),
        (Islanders.Max, SocialClips.Attentive),
        (null, SocialClips.Attentive),
        (Islanders.Riley, ChoreClips.Standing),
        (Islanders.Mike, SocialClips.Attentive),
        (Islanders.Nathan, ChoreClips.Standing),
        (Islanders.FatherJoe, SocialClips.Attentive),
        (Islanders.Christie, SocialClips.HandsOnHips),
        (Islanders.Bill, SocialClips.Attentive),
    ];

    private readonly Camera camera;
    private readonly Transform lens;
    private readonly LineVisual glare;
    private readonly List<Cutter> cutters;
    private readonly SoundSource horn;
    private bool hasSounded;

    public NightWatch(SceneObject root, Camera camera)
    {
        this.camera = camera;
        Headland.Build(root.Child("Headland"));
        var tower = Headland.Put(root, Landmarks.Lighthouse, -17, 0, yaw: 20);
        lens = tower.Child("Lens").At(0, 13.4f, 0).Transform;
        Beams.Beam(lens.Object, Palette.Lamplight.WithAlpha(BeamStrength), 260, 26);
        // Hangs from the lens, so it turns with it and stays opposite the first beam, which Facing
        // relies on.
        Beams.Beam(lens.Object.Child("Back").Turned(180), Palette.Lamplight.WithAlpha(BeamStrength), 260, 26);
        glare = Beams.Glare(tower.Child("Glare").At(0, 13.4f, 0), Palette.Lamplight, 9);
        tower.Child("Gallery light").At(0, 14, 0).Add(new PointLight { Color = Palette.Lamplight, Range = 15, Intensity = 1.6f });

        // Collected at once, since Show goes over the ships every time and a lazy query would
        // build new ones on each pass.
        cutters = [.. Anchorages.Select((place, index) => new Cutter(root.Child($"Cutter {index + 1}")
            .At(place.Spot.X, Headland.SeaLevel, place.Spot.Y).Turned(place.Yaw)))];
        AddWatchers(root.Child("Watchers"));
        root.Add(new SoundSource
        {
            Clip = AmbientSounds.Lighthouse,
            Bus = GameAudio.Cutscene,
            Loop = true,
            PlaysOnEnable = true,
            Volume = 0.5f,
        });
        horn = root.Add(new SoundSource { Clip = VehicleSounds.ShipHorn, Bus = GameAudio.Cutscene, Volume = 0.8f });
    }

    public static float Length => Moves.Sum(move => move.Seconds);

    public float Show(float seconds)
    {
        // Has to come before the calls to Facing. The tower itself is turned by 20, so at second 0
        // the first beam points to yaw 90.
        lens.LocalEuler = new Vector3(1.5f, 70 + seconds * DegreesPerSecond, 0);
        var clarity = CameraMove.Play(Moves, camera, seconds);
        // A quarter of the glare stays when both beams look away; it is full when one points
        // straight at the camera.
        glare.Color = Palette.Lamplight.WithAlpha(0.25f + 0.75f * Facing(camera.Transform.Position));
        glare.Transform.Rotation = camera.Transform.Rotation;
        foreach (var (index, cutter) in cutters.Index())
        {
            cutter.Light(Facing(cutter.Position));
            // The ships start 0.4 seconds apart, and only the middle one has a message. Before her
            // turn a ship gets a time below zero, which leaves lamp and windows dark.
            cutter.Answer(seconds - AnswerAt - index * 0.4f, camera, index == 1 ? Message : null);
        }

        if (seconds > HornAt && !hasSounded)
        {
            hasSounded = true;
            horn.Play();
        }

        return clarity;
    }

    /// <summary>How squarely one of the two beams falls on a point, from 0 to 1.</summary>
    private float Facing(Vector3 point)
    {
        // The beams are opposite each other, so 176 degrees off the first is 4 off the second.
        // Only yaw counts, not height. Smooth has its bounds reversed: 1 dead on, 0 from 11
        // degrees.
        var away = MathF.Abs(Scalar.AngleBetween(lens.Forward.Yaw, (point - lens.Position).Yaw));
        return Scalar.Smooth(BeamWidth, 0, MathF.Min(away, 180 - away));
    }

    private static void AddWatchers(SceneObject root)
    {
        var random = new RandomStream(12);
        foreach (var (index, (person, clip)) in Watchers.Index())
        {
            // Twelve people from -6.2 to 7, 1.2 apart. A shift of up to 0.16 either way still
            // leaves neighbours 0.88 apart.
            var x = -6.2f + index * 1.2f + random.Range(-0.16f, 0.16f);
            var body = Stand(root, x, 2 + random.Range(0f, 1f), random.Range(-14f, 14f));
            if (person is null)
                Cast.AddPlayer(body);
            else
                person.Figure.AddTo(body);
            // Different speeds keep people with the same clip from moving in step.
            body.Add(new MotionPlayer(clip) { Speed = random.Range(0.8f, 1.1f) });
        }

        // He does not think that he may stand with the others.
        var doctor = Stand(root, 13.5f, 1.4f, -8);
        Islanders.Stranger.Figure.AddTo(doctor);
        doctor.Add(new MotionPlayer(SocialClips.Attentive));
        foreach (var x in new[] { -4.2f, 0.4f, 5.2f })
        {
            var lantern = Headland.Put(root, CampProps.Lantern, x, Headland.EdgeAt(x) - 1.1f, scale: 1.3f);
            lantern.Child("Light").At(0, 0.5f, 0.3f).Add(new PointLight { Color = new(1, 0.66f, 0.34f), Range = 6.5f, Intensity = 1.5f });
        }
    }

    /// <summary>
    /// Measures inland from the edge at this x, so the row follows the curve of the cliff. The
    /// parent holds place and yaw; the figure and its motion go on the returned Body.
    /// </summary>
    private static SceneObject Stand(SceneObject root, float x, float inland, float yaw) =>
        root.Child("Watcher").At(Headland.OnGround(x, Headland.EdgeAt(x) - inland)).Turned(yaw).Child("Body");

    /// <summary>One of the ships: dark until the light has found her.</summary>
    private sealed class Cutter
    {
        private readonly SceneObject hull;
        private readonly SceneObject windows;
        private readonly LineVisual lamp;
        private readonly PointLight beam;

        public Cutter(SceneObject root)
        {
            hull = root;
            root.Add(Ships.Cutter);
            windows = root.Child("Lights").Inactive();
            windows.Add(Ships.CutterLights);
            lamp = Beams.Glare(root.Child("Signal", Ships.Cutter.Mark(PropMarks.Lamp)), Color.White, 9);
            beam = root.Child("Beam").At(-20, 14, 0).Add(new PointLight { Color = Palette.Lamplight, Range = 60 });
        }

        public Vector3 Position => hull.Transform.Position;

        /// <summary>The passing beam.</summary>
        public void Light(float share)
        {
            beam.Intensity = 2.4f * share;
            beam.Enabled = share > 0;
        }

        /// <summary>One of them speaks for all; then they show their lights.</summary>
        public void Answer(float seconds, Camera viewer, string? message)
        {
            lamp.Transform.Rotation = viewer.Transform.Rotation;
            lamp.Enabled = message is not null && IsOn(message, seconds);
            // The signalling ship lights her windows at 21.2 + 6.5 = 27.7 seconds, the others at
            // 28.8 and 29.6, with the horn at 28.2 in between.
            windows.SetActive(seconds > (message is null ? 8 : 6.5f));
        }

        /// <summary>
        /// Goes through the signs and takes each one's length, and one dark unit after it, off the
        /// time left. At 0.4 seconds there are about 2.35 units: the first dot and its gap use 2,
        /// and the 0.35 left falls in the second dot, so the lamp is on.
        /// </summary>
        private static bool IsOn(string message, float seconds)
        {
            var units = seconds / DotSeconds;
            foreach (var sign in message)
            {
                var length = sign switch { '.' => 1, '-' => 3, _ => 2 };
                if (units < length)
                    return units >= 0 && sign != ' ';
                units -= length + 1;
                if (units < 0)
                    return false;
            }

            // Once the signs have run out, the lamp burns on without a break.
            return seconds > 0;
        }
    }
}
