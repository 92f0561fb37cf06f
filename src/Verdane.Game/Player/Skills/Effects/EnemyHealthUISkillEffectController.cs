/*
 * Keeps a list of the health panels that are enabled, fed by two static events, and shows or hides
 * them together whenever a tier is applied.
 */
namespace Verdane.Game.Player;

/// <summary>Shows the health bars of enemies.</summary>
public sealed class EnemyHealthUISkillEffectController : SkillEffect
{
    private readonly List<EnemyHealthUI> panels = [];

    public override void ApplyEffect(int tier)
    {
        foreach (var panel in panels)
            panel.SetVisible(tier > 0);
    }

    protected override void OnEnable()
    {
        EnemyHealthUI.OnEnableEvent += Track;
        EnemyHealthUI.OnDisableEvent += Forget;
    }

    protected override void OnDisable()
    {
        EnemyHealthUI.OnEnableEvent -= Track;
        EnemyHealthUI.OnDisableEvent -= Forget;
    }

    private void Track(EnemyHealthUI panel)
    {
        // ApplyEffect reaches just the panels already in the list, so a new one takes its state
        // from the manager here.
        panel.SetVisible(PlayerSkillsManager.Instance.IsSkillUnlocked(PlayerSkillType.EnemyHealthUI));
        panels.Add(panel);
    }

    private void Forget(EnemyHealthUI panel) => panels.Remove(panel);
}
