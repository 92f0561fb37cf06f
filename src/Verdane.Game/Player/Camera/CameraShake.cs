namespace Verdane.Game.Player;

/// <summary>On an item: shakes the camera of the player who holds it.</summary>
public sealed class CameraShake : Component
{
    private const float NoiseSpeed = 0.5f;

    internal float intensivity = 1;
    internal float duration = 0.2f;
    internal Vector3 posInfluence = new(0.2f);
    internal Vector3 rotInfluence = Vector3.One;

    public void Shake()
    {
        // Items are pooled and change hands, so the owner is looked up each time.
        if (IsLive && Get<ItemBehavior>()?.ItemNetworkOwner is { HasAuthority: true })
            StartRoutine(Rattle(Rng.Value()));
    }

    private IEnumerator<Wait> Rattle(float seed)
    {
        for (var time = 0f; time < duration; time += Time.Delta)
        {
            var position = posInfluence * new Vector3(Sway(seed), Sway(seed + 1), Sway(seed + 2));
            var rotation = rotInfluence * new Vector3(Sway(seed), Sway(seed - 1), Sway(seed - 2));
            CameraController.Current?.AddEffectToCam(position, rotation);
            yield return Wait.Frame;
        }
    }

    private float Sway(float row) => 2 * Noise.At(row, Time.Now * intensivity * NoiseSpeed) - 1;
}
