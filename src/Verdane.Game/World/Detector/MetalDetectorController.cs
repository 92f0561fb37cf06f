/*
 * Switches the detector and its indicator every frame. Area and ground decide whether the
 * DetectionController is enabled; its nearest find then decides about the indicator and feeds it
 * the ratio of closeness. Both get the same visibility threshold, so the steady lamp and the
 * reveal go by one number.
 */
namespace Verdane.Game.World;

/// <summary>A metal detector. It works only inside a detection area and over the ground.</summary>
public sealed class MetalDetectorController : Component
{
    [Wired] internal DetectionController detector;
    [Wired] internal MetalDetectorIndicatorController indicator;
    [Wired] internal AreaDetector detectionPoint;
    [Wired] internal IMetalDetectorGroundDetection groundDetection;
    internal float minDistanceRatioToStartDetection;
    internal float minDistanceRatioToSetDetectableVisible = 0.7f;

    /// <summary>Whether there may be something to find here.</summary>
    public bool IsInArea => detectionPoint.IsInArea;

    protected override void OnStart()
    {
        // Copied once, so changing the fields after the start does not reach the two components.
        detector.MinDistanceRatioToSetDetectableVisible = minDistanceRatioToSetDetectableVisible;
        indicator.MinDistanceRatioToSetDetectableVisible = minDistanceRatioToSetDetectableVisible;
        indicator.MinDistanceRatioToStartDetection = minDistanceRatioToStartDetection;
    }

    protected override void OnFrame()
    {
        detector.Enabled = IsInArea && groundDetection.IsInRightPosition;
        if (detector.IsNearestDetected())
            EnableIndicator();
        else
            indicator.Enabled = false;
    }

    private void EnableIndicator()
    {
        // With the default threshold of 0, a find at the very edge, rated 0, does not switch the
        // indicator on, while one rated 0.1 does.
        if (detector.NearestDetectedDistanceRatio <= minDistanceRatioToStartDetection)
            return;
        indicator.Enabled = true;
        indicator.DistanceRatio = detector.NearestDetectedDistanceRatio;
    }
}
