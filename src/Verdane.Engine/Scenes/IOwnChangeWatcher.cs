namespace Verdane.Engine.Scenes;

/// <summary>Hears at once, also while asleep, when an object's local pose or its row of active children changes. Only take note.</summary>
internal interface IOwnChangeWatcher
{
    void NoteChange();
}
