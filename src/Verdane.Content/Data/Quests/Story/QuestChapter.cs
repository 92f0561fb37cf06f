using System.Runtime.CompilerServices;

namespace Verdane.Content.Data;

/// <summary>A chapter of the story. Its quests follow one another as they are written, each named after the field it goes into.</summary>
public sealed class QuestChapter(string name)
{
    private readonly List<QuestScript> scripts = [];

    public string Name { get; } = name;

    public IReadOnlyList<QuestScript> Scripts => scripts;

    public QuestScript Quest(
        int id, Place place, int level, Sprite icon, QuestDifficulty difficulty = QuestDifficulty.easy, [CallerMemberName] string name = "")
    {
        var script = new QuestScript(id, name, place, level, icon, difficulty);
        scripts.Add(script);
        return script;
    }
}
