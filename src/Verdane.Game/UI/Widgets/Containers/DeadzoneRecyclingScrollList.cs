namespace Verdane.Game.UI;

/// <summary>A list that does not scroll when a finger or a hand merely trembles on a row.</summary>
public sealed class DeadzoneRecyclingScrollList : RecyclingList
{
    private DeadzoneScrollBehaviour ScrollBehaviour => field ??= Require<DeadzoneScrollBehaviour>();

    public override void OnDragStart(UiPointer pointer)
    {
        base.OnDragStart(pointer);
        ScrollBehaviour.OnBeginDrag(pointer);
    }

    public override void OnDragMove(UiPointer pointer) => Scroll += ScrollBehaviour.OnDrag(pointer).Y;

    public override void OnDragEnd(UiPointer pointer)
    {
        base.OnDragEnd(pointer);
        ScrollBehaviour.OnEndDrag();
    }
}
