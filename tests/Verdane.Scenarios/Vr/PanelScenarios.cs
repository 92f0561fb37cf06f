using Verdane.Game.VrPlayer;

namespace Verdane.Scenarios.Vr;

/// <summary>What a player in a headset reads, and works with the beam of a hand.</summary>
public class PanelScenarios
{
    private static readonly GameSetup Alone = new() { Build = BuildKind.Vr, HasRelay = false, Patience = 600 };

    [Fact]
    public Task APlayerPicksFromTheWheelByHand() => Scenario.Run(Alone, async game =>
    {
        await game.PlaySolo();
        await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
        UserGameSettings.Settings.isWeaponHolster = false;
        var inventory = PlayerIdentity.LocalPlayerInstance!.Inventory;
        var gun = inventory.DominantHandItem!;
        await Pick("EmptyHands");
        Assert.Null(inventory.DominantHandItem);
        await Pick("Slot0");
        Assert.Equal(gun.ItemData, inventory.DominantHandItem?.ItemData);

        async Task Pick(string sector)
        {
            Inputs.Keyboard.Press(Key.Tab);
            Inputs.Mouse.MoveTo(await game.Reach(sector));
            await game.Seconds(0.6f);
            await game.Shoot($"wheel-{sector}");
            Inputs.Keyboard.Release(Key.Tab);
            await game.Seconds(0.8f);
        }
    });

    [Fact]
    public Task APlayerTypesANameWithTheBeamOfAHand() => Scenario.Run(Alone, async game =>
    {
        await game.ReachMenu();
        await game.Seconds(1);
        await game.Shoot("lobby");
        await game.Click("Profile");
        await game.Click("Profile_ChangeName");
        await game.Seconds(0.5f);
        await game.Shoot("name-dialog");
        await game.Click("Nickname");
        await game.Seconds(0.5f);
        await game.Shoot("name-keyboard");
        foreach (var key in (string[])["ArrowLeft", "x", "ArrowLeft", "j", "o"])
            await game.Click($"Keyboard/{key}");
        await game.Shoot("name-typed");
        await game.Click("Keyboard/Popup_Ok");
        await game.Seconds(0.5f);
        await game.Shoot("name-done");
    });

    [Fact]
    public Task APlayerWaitsForAWorldInAQuietRoom() => Scenario.Run(Alone, async game =>
    {
        await game.Reach("Terms_Accept", timeout: 60);
        await game.Shoot("start-up");
        await game.ReachMenu();
        Assert.False(IsWaiting());
        await game.Click("Lobby_PlaySolo");
        await game.Seconds(0.5f);
        Assert.True(IsWaiting());
        Assert.False(game.Shows("Lobby_PlaySolo"));
        await game.Shoot("loading");
        await game.UntilOnIsland();
        await game.Until(() => !IsWaiting());
        await game.Press(Key.Escape);
        await game.Click("Menu_Leave");
        await game.Click("Leave/Popup_Accept");
        await game.ReachMenu();
        await game.Until(() => !IsWaiting());
        await game.Shoot("back-in-menu");

        static bool IsWaiting() => LoadingRigController.Instance.rigParent.IsActive;
    });

    [Fact]
    public Task EveryWindowOpensOnABoard() => Scenario.Run(Alone, async game =>
    {
        await game.PlaySolo();
        await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
        await game.Seconds(1);
        await game.Press(Key.Escape);
        await game.Seconds(1);
        await game.Shoot("menu-open");
        foreach (var tab in Stage.Find<MenuFrame>(includeInactive: true)!.Manager.views)
        {
            if (Stage.Find<MenuFrame>(includeInactive: true)!.TabOf(tab.Type) is not { } button)
                continue;
            await game.Click(button);
            await game.Seconds(0.5f);
            await game.Shoot($"menu-{tab.Type}");
        }

        await game.Press(Key.Escape);
        await game.Seconds(0.5f);
        foreach (var type in UIWindowsController.Instance.uiPanelDatas.Select(window => window.WindowType))
        {
            UIWindowsController.Instance.ShowWindow(type, default, default);
            await game.Seconds(0.7f);
            await game.Shoot($"window-{type}");
            UIWindowsController.Instance.HideWindow(type);
            await game.Seconds(0.3f);
        }

        PopupWindowsManager.Instance.ShowPopup(new MessageWindowData("Permission_denied", "Permission_denied_message", PopupResult.Accept, PopupResult.Cancel));
        await game.Seconds(0.7f);
        await game.Shoot("popup-message");
        PopupWindowsManager.Instance.HidePopup(PopupType.Message);
        PopupWindowsManager.Instance.ShowPopup(new VRKeyboardWindowData("", 12));
        await game.Seconds(0.7f);
        await game.Shoot("popup-keyboard");
        PopupWindowsManager.Instance.HidePopup(PopupType.VRKeyboard);
    });
}

internal static class Shots
{
    extension(PlayedGame game)
    {
        public async Task Shoot(string name)
        {
            game.Screenshot(name);
            await game.Frames(2);
        }
    }
}
