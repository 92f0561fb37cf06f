using System.Diagnostics.CodeAnalysis;

namespace Verdane.Content.Screens;

/// <summary>Chainable ways to name, reach and equip a widget.</summary>
public static class WiringModifiers
{
    extension<T>(T widget)
        where T : Component
    {
        /// <summary>Hands out the widget from the middle of a declaration.</summary>
        public T As(out T same) => same = widget;

        /// <summary>Hands out the widget from the middle of a declaration into a field that may be null.</summary>
        public T Into([NotNull] out T? optional) => optional = widget;

        /// <summary>Hands out the first component of a type on or inside the widget: a button's label, a bar's rectangle.</summary>
        public T Part<TPart>(out TPart part)
            where TPart : class
        {
            part = widget.GetInChildren<TPart>(includeInactive: true)
                ?? throw new InvalidOperationException($"{widget} has no {typeof(TPart).Name}.");
            return widget;
        }

        /// <summary>Hands out the image that shows the widget's icon.</summary>
        public T IconAs(out Image icon)
        {
            icon = widget.Object.GetAllInChildren<Image>(includeInactive: true).First(image => image.IsBlankWhenEmpty);
            return widget;
        }

        public T Named(string name) => widget.Do(_ => widget.Object.Name = name);

        /// <summary>Adds a component to the widget's object.</summary>
        public T With(Component component) => widget.Do(_ => widget.Object.Add(component));

        public T Do(Action<T> change)
        {
            change(widget);
            return widget;
        }

        /// <summary>Starts inactive; it takes no room until it is shown.</summary>
        public T Hidden() => widget.Do(_ => widget.Object.SetActive(false));

        /// <summary>Adds a group, to fade or disable the widget as a whole.</summary>
        public T Group(out UiGroup group)
        {
            group = widget.Object.GetOrAdd<UiGroup>();
            return widget;
        }

        /// <summary>Puts further widgets inside it. Nulls are skipped, so a part can depend on the build.</summary>
        public T Holding(params Component?[] children)
        {
            foreach (var child in children.OfType<Component>())
            {
                child.Object.SetParent(widget.Object, keepWorldPose: false);
                if (child.Object.Layer == 0)
                    child.Object.OnLayer(widget.Object.Layer);
            }

            return widget;
        }

        /// <summary>Explains the widget while the pointer rests on it.</summary>
        public T Tooltip(Caption caption)
        {
            var tip = Ui.Panel(Ui.Small(caption).Colored(Theme.Text)).Named("Tooltip").Pad(Theme.Gap, 6).MaxWidth(280)
                .Docked(Dock.Top, 0).With(new UiCanvas { Order = 20 }).With(new UiGroup { BlocksPointer = false }).Hidden();
            return widget.Holding(tip).With(new TooltipTrigger(tip.Rect));
        }
    }

    /// <summary>Wires what a button does.</summary>
    public static T OnClick<T>(this T button, Action action)
        where T : Button => button.Do(_ => button.Clicked.Wire(action));

    /// <summary>Leaves out the kit's click, for a button whose owner plays a sound of its own.</summary>
    public static T Silent<T>(this T button)
        where T : Button => button.Do(_ => button.Feedback = null);
}
