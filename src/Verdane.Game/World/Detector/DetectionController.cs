/*
 * Keeps a list of the buried objects inside a trigger sphere, each at most once, with a ratio of
 * closeness. Trigger events add and remove entries, OnFrame rates them afresh at intervals and
 * picks the nearest, and Rate turns each ratio into the object's IsVisible. Disabling the
 * component hides and forgets them all.
 */
namespace Verdane.Game.World;

/// <summary>Rates the buried objects inside its sphere by closeness, and reveals those that are close enough.</summary>
public sealed class DetectionController : Component
{
    [Wired] internal SphereCollider detectionArea;
    internal float detectionInterval = 0.1f;

    private readonly List<DetectableObjectInfo> detectedObjects = [];
    private float timeInInterval;

    public float MinDistanceRatioToSetDetectableVisible { get; set; }

    public DetectableObjectInfo? NearestDetected { get; private set; }

    /// <summary>
    /// With nothing detected this is -1, below every real ratio, as those run from 0 to 1.
    /// </summary>
    public float NearestDetectedDistanceRatio => NearestDetected?.DistanceRatio ?? -1;

    public float DetectionRadius => detectionArea.Radius;

    public bool IsNearestDetected() => NearestDetected is { IsValid: true } nearest && IsDetectableDetected(nearest);

    public bool IsDetectableDetected(DetectableObjectInfo info) => detectedObjects.Contains(info);

    public bool IsDetectableVisible(float ratio) => ratio >= MinDistanceRatioToSetDetectableVisible && Enabled;

    public float GetDistanceToDetectedObject(DetectableObject detectable) =>
        Vector3.Distance(detectable.Transform.Position, Transform.Position);

    /// <summary>
    /// With a radius of 2, a distance of 0.5 gives 1 - 0.25 = 0.75. From 2 outwards Min holds the
    /// result at 0, since a collider can touch the sphere while its object's position lies outside.
    /// </summary>
    public float GetDistanceRatioFromTarget(float distance) => 1 - MathF.Min(distance / DetectionRadius, 1);

    protected override void OnTriggerEnter(Collider other) => OnTriggerStay(other);

    /// <summary>
    /// Staying counts as entering, so that objects already inside are listed again after OnDisable
    /// has emptied the list.
    /// </summary>
    protected override void OnTriggerStay(Collider other)
    {
        if (!Enabled || other.Get<DetectableObject>() is not { } detectable || IndexOf(detectable) >= 0)
            return;

        detectedObjects.Add(new DetectableObjectInfo(detectable));
        Rate(detectedObjects[^1]);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (other.Get<DetectableObject>() is not { } detectable || IndexOf(detectable) < 0)
            return;

        detectedObjects.RemoveAt(IndexOf(detectable));
        detectable.IsVisible = false;
    }

    protected override void OnFrame()
    {
        timeInInterval += Time.Delta;
        if (timeInInterval > detectionInterval)
        {
            timeInInterval = 0;
            // Objects that no longer exist go first, because Rate reads the position of each one
            // left.
            detectedObjects.RemoveAll(static detected => !detected.IsValid);
            foreach (var detected in detectedObjects)
                Rate(detected);
        }

        // Picked every frame, but from ratios that may be an interval old. Until the next clean-up
        // it can be an object that is gone, hence the IsValid check in IsNearestDetected.
        NearestDetected = GetNearestDetectable();
    }

    protected override void OnDisable()
    {
        foreach (var detected in detectedObjects)
        {
            if (detected.IsValid)
                detected.Detectable.IsVisible = false;
        }

        detectedObjects.Clear();
        NearestDetected = null;
    }

    private DetectableObjectInfo? GetNearestDetectable()
    {
        DetectableObjectInfo? nearest = null;
        foreach (var detected in detectedObjects)
        {
            // On a tie, the object listed first stays the nearest.
            if (nearest is null || detected.DistanceRatio > nearest.DistanceRatio)
                nearest = detected;
        }

        return nearest;
    }

    private int IndexOf(DetectableObject detectable)
    {
        var index = detectedObjects.Count - 1;
        while (index >= 0 && detectedObjects[index].Detectable != detectable)
            index--;

        return index;
    }

    private void Rate(DetectableObjectInfo detected)
    {
        detected.DistanceRatio = GetDistanceRatioFromTarget(GetDistanceToDetectedObject(detected.Detectable));
        detected.Detectable.IsVisible = IsDetectableVisible(detected.DistanceRatio);
    }
}
