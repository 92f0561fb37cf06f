/*
 * Sends the owner's finger curls to the other peers every frame and feeds them to the hand
 * animators there. OnSpawned picks the array each animator reads, and OnCurlsChanged later fills
 * those arrays on the proxies.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Curls a friend's fingers as far as the friend does.</summary>
public sealed partial class FingersSynchronizer : NetComponent
{
    private const int FingersCount = 5;

    [Wired] internal PLMHandAnimator leftHandAnimator;
    [Wired] internal PLMHandAnimator rightHandAnimator;

    /// <summary>From the thumb to the little finger.</summary>
    [Synced(Capacity = FingersCount, Accuracy = 0.001f, OnChange = nameof(OnCurlsChanged), ProxiesOnly = true)]
    public partial NetArray<float> LeftCurls { get; }

    /// <inheritdoc cref="LeftCurls"/>
    [Synced(Capacity = FingersCount, Accuracy = 0.001f, OnChange = nameof(OnCurlsChanged), ProxiesOnly = true)]
    public partial NetArray<float> RightCurls { get; }

    protected override void OnSpawned()
    {
        // The owner's animators read the controller's own curls directly. A proxy gets a separate
        // array for each hand, starting at zero, for OnCurlsChanged to write into.
        leftHandAnimator.FingerCurlSource = HasAuthority ? PLMController.LeftFingerCurls : new float[FingersCount];
        rightHandAnimator.FingerCurlSource = HasAuthority ? PLMController.RightFingerCurls : new float[FingersCount];
    }

    protected override void OnFrame()
    {
        if (!HasAuthority)
            return;

        for (var finger = 0; finger < FingersCount; finger++)
        {
            LeftCurls[finger] = PLMController.LeftFingerCurls[finger];
            RightCurls[finger] = PLMController.RightFingerCurls[finger];
        }
    }

    private void OnCurlsChanged()
    {
        // Until OnSpawned has given both animators an array, there is nowhere to put the values.
        if (leftHandAnimator.FingerCurlSource is not { } left || rightHandAnimator.FingerCurlSource is not { } right)
            return;

        // Either hand's change copies both hands, writing into the arrays the animators already
        // hold.
        for (var finger = 0; finger < FingersCount; finger++)
            (left[finger], right[finger]) = (LeftCurls[finger], RightCurls[finger]);
    }
}
