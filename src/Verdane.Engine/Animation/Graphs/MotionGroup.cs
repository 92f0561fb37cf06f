namespace Verdane.Engine.Animation;

/// <summary>States that share ways out and watchers. Entering the group takes the first entry that holds, else its first member.</summary>
public class MotionGroup : MotionNode
{
    private readonly List<MotionNode> members = [];

    internal MotionGroup(string name, MotionGroup? parent)
        : base(name, parent)
    {
    }

    internal List<MotionTransition> Entries { get; } = [];

    internal IEnumerable<MotionNode> Nodes => members.SelectMany(member => (member as MotionGroup)?.Nodes ?? [member]).Prepend(this);

    internal bool IsEmpty => members.Count == 0;

    public MotionState State(string name, Motion? motion = null) => Add(new MotionState(name, this, motion));

    public MotionGroup Group(string name) => Add(new MotionGroup(name, this));

    /// <summary>Starts at this member when the group is entered while the conditions hold.</summary>
    public void Entry(MotionNode member, params MotionCondition[] conditions)
    {
        if (member.Parent != this)
            throw new ArgumentException($"{member} is not a member of {this}.", nameof(member));

        Entries.Add(new MotionTransition(member).When(conditions));
    }

    /// <summary>The watcher hears of the group being entered and left, and of every state in it.</summary>
    public MotionGroup Watch<T>()
        where T : StateWatcher, new()
    {
        Watchers.Add(new WatcherKind(typeof(T), () => new T()));
        return this;
    }

    internal MotionNode ChooseEntry(ParameterValues values)
    {
        foreach (var entry in Entries)
        {
            if (entry.ConditionsHold(values))
            {
                entry.UseTriggers(values);
                return entry.Target;
            }
        }

        return members[0];
    }

    private T Add<T>(T member)
        where T : MotionNode
    {
        members.Add(member);
        return member;
    }
}
