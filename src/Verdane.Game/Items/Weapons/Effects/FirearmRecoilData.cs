/*
 * Hands out recoil steps in order, keeping the position in patternIndex until ResetPattern starts
 * a new burst.
 */
namespace Verdane.Game.Items;

/// <summary>The recoil of a burst, shot by shot. A long burst loops over the pattern's tail.</summary>
public sealed class FirearmRecoilData : Component
{
    internal int startRepeatIndex;
    internal List<SingleShotRecoilData> recoilPattern = [];

    private int patternIndex;

    public void ResetPattern() => patternIndex = 0;

    public SingleShotRecoilData GetNextRecoilData()
    {
        // The pattern must not be empty, as it is read before the bounds check. With five entries
        // and startRepeatIndex 2, the order is 0, 1, 2, 3, 4, 2, 3, 4.
        var next = recoilPattern[patternIndex++];
        if (patternIndex >= recoilPattern.Count)
            patternIndex = startRepeatIndex;
        return next;
    }

    public bool TryGetPreviousRecoilData(out SingleShotRecoilData data)
    {
        data = default;
        if (patternIndex < 2)
            return false;
        data = recoilPattern[patternIndex + 1 >= recoilPattern.Count ? startRepeatIndex : patternIndex - 2];
        return true;
    }
}
