/*
 * Rewrites the label on start and on each nickname change, between creation and destruction.
 */
namespace Verdane.Game.Hud;

/// <summary>Keeps a label showing the local player's nickname, never read as markup.</summary>
public sealed class DisplayPlayerNick : Component
{
    [Wired] internal Label text;
    internal UiRect? nicknameLayoutGroup;

    public void AdjustNicknameUI()
    {
        // Set before the text, so that a nickname with tag characters is not parsed.
        text.IsLiteral = true;
        text.Text = PlayerSaveController.Nickname;
        if (nicknameLayoutGroup is null)
            return;
        // The label takes its new width first, since the group is laid out around it.
        text.AdjustWidth();
        nicknameLayoutGroup.LayOutNow();
    }

    protected override void OnCreate() => PlayerSaveController.OnNicknameChangedEvent += AdjustNicknameUI;

    protected override void OnStart() => AdjustNicknameUI();

    protected override void OnDestroy() => PlayerSaveController.OnNicknameChangedEvent -= AdjustNicknameUI;
}
