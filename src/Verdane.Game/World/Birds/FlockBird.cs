namespace Verdane.Game.World;

/// <summary>One flier: it banks from point to point of its flock's area, or flies to a landing spot and perches there.</summary>
public sealed class FlockBird : Component
{
    private const float ArrivalDistance = 3;
    private const float BankPerDegree = 0.6f;
    private const float SteepestBank = 40;

    /// <summary>How near the player's eyes it comes. Closer, one wing would fill the view.</summary>
    private const float RoomForEyes = 2.5f;

    [Wired] internal MotionPlayer animator;
    [Wired] internal MotionClip flap;
    [Wired] internal MotionClip glide;
    [Wired] internal MotionClip perch;
    internal MinMax<float> speedRange = (5, 8);
    internal MinMax<float> wingbeatRange = (0.8f, 1.2f);
    internal float turnRate = 110;

    private Flock? flock;
    private MotionClip? playing;
    private Vector3 position;
    private Vector3 goal;
    private float speed;

    public LandingSpot? Spot { get; private set; }

    public void Join(Flock home)
    {
        flock = home;
        position = Transform.Position;
        animator.Speed = Rng.Range(wingbeatRange.Min, wingbeatRange.Max);
        Roam();
    }

    public void LandOn(LandingSpot spot) => (Spot, goal) = (spot, spot.Transform.Position);

    public void TakeOff()
    {
        Spot = null;
        Roam();
    }

    protected override void OnEnable() => playing = null;

    // The bird keeps its own position, since its flock's object moves with the player.
    protected override void OnLateFrame()
    {
        var distance = Vector3.Distance(position, goal);
        if (Spot is not null && distance < ArrivalDistance)
            Settle(Spot, distance);
        else
            Fly(distance);

        Transform.Position = position;
    }

    private void Roam()
    {
        goal = flock?.RandomPoint() ?? position;
        speed = Rng.Range(speedRange.Min, speedRange.Max);
    }

    private void Fly(float distance)
    {
        if (Spot is null && flock?.IsAstray(position) == true)
            position = flock.RandomPoint();

        // A bird turns harder near its goal, so that it never ends up circling it.
        var toGoal = goal - position;
        var bank = Scalar.Clamp(-Scalar.AngleBetween(Transform.Forward.Yaw, toGoal.Yaw) * BankPerDegree, -SteepestBank, SteepestBank);
        var turn = turnRate * (1 + 2 * ArrivalDistance / MathF.Max(distance, 1)) * Time.Delta;
        Transform.Rotation = Quaternion.Approach(Transform.Rotation, Quaternion.Look(toGoal) * Quaternion.FromEuler(0, 0, bank), turn);
        position = KeepOffEyes(position + Transform.Forward * speed * Time.Delta);
        Play(toGoal.Y > 0 ? flap : glide);
        if (Spot is null && distance < ArrivalDistance)
            Roam();
    }

    private static Vector3 KeepOffEyes(Vector3 place)
    {
        if (Camera.Main?.Transform.Position is not { } eyes)
            return place;
        var way = place - eyes;
        return way.Length() < RoomForEyes ? eyes + way.Normalized * RoomForEyes : place;
    }

    private void Settle(LandingSpot spot, float distance)
    {
        position = Vector3.Approach(position, goal, (0.5f + speed * distance / ArrivalDistance) * Time.Delta);
        Transform.Rotation = Quaternion.Approach(Transform.Rotation, spot.Transform.Rotation, turnRate * Time.Delta);
        Play(position == goal ? perch : flap);
    }

    private void Play(MotionClip clip)
    {
        if (playing != clip)
            animator.Play(playing = clip);
    }
}
