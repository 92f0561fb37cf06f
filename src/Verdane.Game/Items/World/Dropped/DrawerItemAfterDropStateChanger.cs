namespace Verdane.Game.Items;

/// <summary>On a drawer: what lies in it does not come to rest, and so goes with it.</summary>
public sealed class DrawerItemAfterDropStateChanger : Component
{
    protected override void OnContactEnter(in Contact contact) => contact.Other.Get<ItemAfterDropStateChanger>()?.IsLocked = true;

    protected override void OnContactExit(in Contact contact) => contact.Other.Get<ItemAfterDropStateChanger>()?.IsLocked = false;
}
