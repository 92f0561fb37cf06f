namespace Verdane.Content.Screens;

/// <summary>Puts widgets into a scene or a template.</summary>
public static class ScreenRoots
{
    extension(SceneObject root)
    {
        /// <summary>
        /// Makes this object a canvas over the screen, or where else the front-end has its windows. Its layers fill it, back to front,
        /// unless docked or sized.
        /// </summary>
        public UiCanvas Screen(int order, params Component?[] layers)
        {
            var canvas = Cover(root, order, layers);
            FrontEnd.Current.Screens.PlaceWindow(canvas);
            return canvas;
        }

        /// <summary>A screen for play: arrow keys and gamepads pass it by, and its bare texts and icons get a dark edge.</summary>
        public UiCanvas Hud(int order, params Component?[] layers)
        {
            var canvas = Cover(root, order, layers);
            canvas.TakesFocus = false;
            EdgeBareVisuals(root);
            FrontEnd.Current.Screens.PlaceHud(canvas);
            return canvas;
        }

        /// <summary>A layer over all that the player sees, such as a fade to black. It takes no focus either.</summary>
        public UiCanvas Veil(int order, params Component?[] layers)
        {
            var canvas = Cover(root, order, layers);
            canvas.TakesFocus = false;
            FrontEnd.Current.Screens.PlaceVeil(canvas);
            return canvas;
        }

        /// <summary>Makes this object a canvas in the world, as large as its content, read looking along +Z.</summary>
        public UiCanvas WorldPanel(float metresPerUnit, params Component?[] layers)
        {
            root.Scaled(metresPerUnit).Shows(layers);
            EdgeBareVisuals(root);
            return root.Add(new CanvasCameraAssigner { canvas = root.Add(new UiCanvas { IsInWorld = true }) }).canvas;
        }

        /// <summary>Makes this object a widget around other widgets: the root of a cell, marker or pop-up template.</summary>
        public UiRect Shows(params Component?[] layers)
        {
            var rect = UiRect.Of(root);
            rect.Sizing = new Sizing { FitsWidth = true, FitsHeight = true };
            root.Add(new LayerLayout()).Holding(layers);
            return rect;
        }
    }

    private static UiCanvas Cover(SceneObject root, int order, Component?[] layers)
    {
        UiRect.Of(root).Stretch().Sizing = new Sizing { Floats = true };
        root.Add(new LayerLayout()).Holding(layers);
        return root.Add(new UiCanvas { Order = order });
    }

    private static void EdgeBareVisuals(SceneObject owner)
    {
        switch (owner.Get<UiVisual>())
        {
            case Label label when label.Look == TextLook.Plain:
                label.Outlined();
                break;
            case Image { Sprite: VectorSprite } icon:
                icon.Shadow = 1;
                break;
            case Image { Sprite: null, IsHollow: false, IsBlankWhenEmpty: false } surface when surface.Alpha * surface.Tint.A > 0.4f:
                return;
        }

        foreach (var child in owner.Children)
            EdgeBareVisuals(child);
    }
}
