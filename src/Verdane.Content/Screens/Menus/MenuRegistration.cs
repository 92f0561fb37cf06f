namespace Verdane.Content.Screens;

/// <summary>How the areas of the game add their windows to a scene.</summary>
internal static class MenuRegistration
{
    extension(SceneDraft scene)
    {
        public T AddPopup<T>(T window) where T : PopupWindowBase
        {
            scene.Find<PopupWindowsManager>().popupWindows.Add(window);
            return window;
        }

        /// <summary>Puts a widget on a screen of its own, which things in the world open by type. Escape and death close it.</summary>
        public ComponentLifecycleEvents AddWorldWindow(InteractableWindowType type, Component widget)
        {
            var root = scene.Child($"{type}Window").Inactive();
            root.Screen(ScreenOrders.WorldWindow, widget);
            root.Add(new UiWindow());
            var window = root.Add(new ComponentLifecycleEvents());
            scene.Find<UIWindowsController>().uiPanelDatas.Add(new(type, window));
            return window;
        }
    }

    /// <summary>Makes the button close a world window.</summary>
    public static T Closes<T>(this T button, InteractableWindowType type) where T : Button =>
        button.OnClick(() => UIWindowsController.Instance.HideWindow(type));
}
