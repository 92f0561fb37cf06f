using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Has what is in a socket be there for friends too, if it is one of the things that they share.</summary>
public sealed class SharedSocket : NetComponent
{
    public PLMSocket Socket => field ??= Require<PLMSocket>();
}
