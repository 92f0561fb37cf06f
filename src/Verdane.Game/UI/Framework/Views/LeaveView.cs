/*
 * Needs no setup and no data: one button returns to the previous view and the other leaves the
 * session. Both bars are off, so the view has to offer its own way back.
 */
namespace Verdane.Game.UI;

/// <summary>Asks whether to leave the room.</summary>
public sealed class LeaveView : MenuViewBase
{
    public override MenuViewType Type => MenuViewType.Leave;

    public override bool HasTopBar => false;

    public override bool HasBottomBar => false;

    public override void Setup()
    {
    }

    public override void ShowView(IMenuViewData? data)
    {
    }

    public void CancelButton() => MainMenuManager.Instance.ShowPreviusView();

    public void LeaveButton() => LobbyManager.Instance.LeaveSession();
}
