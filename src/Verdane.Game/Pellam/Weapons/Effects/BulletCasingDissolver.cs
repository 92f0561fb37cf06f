namespace Verdane.Game.Pellam;

/// <summary>Takes a casing off the ground after a while.</summary>
public sealed class BulletCasingDissolver : Component
{
    private float timeLeft;

    public void InitializeUpdate(float timeToLive) => timeLeft = timeToLive;

    protected override void OnFrame()
    {
        timeLeft -= Time.Delta;
        if (timeLeft < 0)
            Object.SetActive(false);
    }
}
