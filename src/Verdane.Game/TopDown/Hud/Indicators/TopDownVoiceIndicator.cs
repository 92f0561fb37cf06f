/*
 * Switches its own object off in Init and Deactivate and on in Activate, so that a pooled label is
 * visible only while in use.
 */
namespace Verdane.Game.TopDown;

/// <summary>The name of a player who is speaking.</summary>
public sealed class TopDownVoiceIndicator : PoolObject
{
    [Wired] internal Label playerNameLabel;

    public void SetPlayerName(string name) => playerNameLabel.Text = name;

    public override void Init() => Object.SetActive(false);

    public override void Activate() => Object.SetActive(true);

    public override void Deactivate(SceneObject? container) => Object.SetActive(false);
}
