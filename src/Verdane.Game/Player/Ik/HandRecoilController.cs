/*
 * Moves the hand by blending from source A, where a movement starts, to source B, where it ends.
 * MakeRecoil aims B at the next shot of the pattern and restarts the clock, and the physics step
 * raises the blend from 0 to 1. When the kick is over, the same two sources are set anew to carry
 * the hand back to rest. SetupTargetTransform has to supply the recoil data first, or MakeRecoil
 * does nothing.
 */
namespace Verdane.Game.Player;

/// <summary>Kicks a hand through a firearm's recoil pattern and brings it back, by blending from one source to another.</summary>
public sealed class HandRecoilController : Component
{
    public const float MinRecoilTime = 0.05f;
    public const float MaxRecoilTime = 0.17f;
    public const float RecoilGoBackTime = 0.25f;

    [Wired] internal Transform sourceA;
    [Wired] internal Transform sourceB;
    [Wired] internal BlendRule blendConstraint;

    private FirearmRecoilData? firearmRecoilData;
    /// <summary>
    /// Zero or less means that no movement is running, and the physics step then leaves the blend
    /// alone.
    /// </summary>
    private float recoilTime = -1;
    private float currentRecoilTime = -1;
    private bool isGoingBack;

    public float RecoilModifier { get; set; } = 1;

    /// <summary>
    /// Counts from the end of the kick: with a recoilTime of 0.1, a clock of 0.225 gives 0.125 /
    /// 0.25 = 0.5.
    /// </summary>
    public float GoingBackPercentage => (currentRecoilTime - recoilTime) / RecoilGoBackTime;

    public void SetupTargetTransform(FirearmRecoilData? data)
    {
        if (data is null)
            return;
        firearmRecoilData = data;
        SetDefaultTransformsForSources();
    }

    public void SetDefaultTransformsForSources()
    {
        ResetPattern();
        SetSourceA(Vector3.Zero, Vector3.Zero);
        SetSourceB(Vector3.Zero, Vector3.Zero);
    }

    public void ResetPattern() => firearmRecoilData?.ResetPattern();

    public void SetSourceA(Vector3 position, Vector3 rotation) => sourceA.SetLocal(position, Quaternion.FromEuler(rotation));

    public void SetSourceB(Vector3 position, Vector3 rotation) => sourceB.SetLocal(position, Quaternion.FromEuler(rotation));

    /// <summary>
    /// Shifts B from where it stands, so a modifier of 0.5 turns a difference of 2 into a step of
    /// 1.
    /// </summary>
    public void SetSourceBWithModifier(Vector3 positionDiff, Vector3 rotationDiff) =>
        SetSourceB(sourceB.LocalPosition + positionDiff * RecoilModifier, sourceB.LocalEuler + rotationDiff * RecoilModifier);

    public void MakeRecoil(float useTime)
    {
        if (firearmRecoilData is null)
            return;

        currentRecoilTime = 0;
        // A use time of 0.5 becomes 0.17. The lower bound also keeps the division in the physics
        // step away from zero.
        recoilTime = Scalar.Clamp(useTime, MinRecoilTime, MaxRecoilTime);
        // On the way back A already holds the last kick and B is at rest, so copying B would start
        // this kick from rest.
        if (!isGoingBack)
            StartFromKick();
        isGoingBack = false;

        var shot = firearmRecoilData.GetNextRecoilData();
        if (RecoilModifier >= 1)
            SetSourceB(shot.Position, shot.Rotation);
        else if (firearmRecoilData.TryGetPreviousRecoilData(out var previous))
            SetSourceBWithModifier(shot.Position - previous.Position, shot.Rotation - previous.Rotation);
        else
            SetSourceB(shot.Position * RecoilModifier, shot.Rotation * RecoilModifier);
    }

    protected override void OnPhysicsStep()
    {
        if (recoilTime <= 0)
            return;

        // The kick is fast at first: halfway through, its weight is already 1 - 0.5³ = 0.875.
        var weight = currentRecoilTime > recoilTime ? GoBack() : Kick(currentRecoilTime / recoilTime);
        currentRecoilTime += Time.Delta;
        blendConstraint.PositionShare = blendConstraint.RotationShare = Scalar.Clamp01(weight);
    }

    /// <summary>A shot throws the hand back at once, and slows down from there.</summary>
    private static float Kick(float progress) => 1 - MathF.Pow(1 - progress, 3);

    private float GoBack()
    {
        if (!isGoingBack)
        {
            isGoingBack = true;
            StartFromKick();
            SetSourceB(Vector3.Zero, Vector3.Zero);
        }

        var progress = GoingBackPercentage;
        if (progress > 1)
        {
            // Both sources are now at rest and the weight is clamped to 1, so the hand stays there
            // until the next shot.
            isGoingBack = false;
            recoilTime = 0;
            SetDefaultTransformsForSources();
        }

        return progress;
    }

    private void StartFromKick() => sourceA.SetLocal(sourceB.LocalPosition, sourceB.LocalRotation);
}
