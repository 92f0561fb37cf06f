/*
 * Moves the chat onto a board in the world and puts a button for it in the menu. Add finds the
 * chat, its panel, the HUD and the menu in the scene, so all of them must be there before it is
 * called. ChatBoard then gets the chat, the panel and the hidden board to work with.
 */
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The room's chat, for hands: the menu has its button, and it opens on the board.</summary>
internal static class HandedChat
{
    private const float Width = 380;
    private const float Height = 400;
    private const float Magnification = 1.5f;

    public static void Add(SceneDraft scene)
    {
        var chat = scene.Find<RelayChatUI>();
        chat.isWorkedByHand = true;
        var root = scene.Child("ChatBoard");
        var place = Ui.Area().Sized(Width, Height).Filled(Theme.Panel).Floating().Hidden();
        // The layout keeps its 380 by 400 units and is only shown larger, as 570 by 600.
        place.Object.Scaled(Magnification);
        root.Screen(ScreenOrders.WorldWindow, place);
        var panel = scene.Find<ChatInGamePanel>().Object;
        // The same object goes into the panel's stack, within an empty area, and to ChatBoard, so
        // both work on one clearance.
        var clearance = new PanelClearance { panels = [UiRect.Of(scene.Find<HUDManager>().dialogueDisplayer.dialoguePanel)] };
        panel.Require<StackLayout>().Holding(Ui.Area().With(clearance));
        root.Add(new ChatBoard
        {
            chat = chat,
            panel = panel,
            board = place.Object,
            clearance = clearance,
            controls = [chat.input.Object.Parent!],
        });
        AddButton(scene.Find<MenuFrame>(), chat);
    }

    private static void AddButton(MenuFrame menu, RelayChatUI chat)
    {
        var button = Ui.Button("Chat_Title", Icons.Chat).OnClick(() =>
        {
            menu.Manager.CloseWindow();
            chat.Toggle();
        });
        var holder = Ui.Layers(button);
        // The handler sits on the holder because a hidden button would get no enable event and
        // could never show itself again. The check is repeated whenever the holder is enabled.
        holder.Object.Add(new ComponentLifecycleEvents()).OnEnableEvent +=
            () => button.Object.SetActive(!RoomSettingsController.Instance.IsSinglePlayer);
        menu.BottomBar.Holding(holder);
        // Counts among the bar's children, so it has to follow Holding. Index 2 is the third
        // place.
        holder.Object.SiblingIndex = 2;
    }
}
