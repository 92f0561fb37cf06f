namespace Verdane.Game.Foundation;

/// <summary>The base of managers that exist once. They wake before ordinary components, which may use them in their create hooks.</summary>
[RunOrder(RunOrderAttribute.Early)]
public abstract class SceneSingleton<T> : Component where T : SceneSingleton<T>
{
    private static readonly Lock ObjectLock = new();
    private static readonly bool IsFoundOnDemand = typeof(T).IsAssignableTo(typeof(IAutoFindSingleton));
    private static readonly bool IsMadeOnDemand = typeof(T).IsAssignableTo(typeof(IAutoCreateSingleton));
    private static T? instance;

    /// <summary>
    /// The manager. Where its scene is not loaded, and while the game quits, there is none: code that also runs there
    /// (a disable or destroy hook above all) goes through <see cref="Current"/>.
    /// </summary>
    public static T Instance
    {
        get
        {
            if (instance is { IsDestroyed: false } registered)
                return registered;
            lock (ObjectLock)
                instance = Current ?? Find() ?? Make();
            return instance ?? throw new InvalidOperationException($"There is no {typeof(T).Name} here.");
        }
    }

    /// <summary>The registered manager, or null; never searches or creates.</summary>
    public static T? Current => instance is { IsDestroyed: false } registered ? registered : null;

    public static bool HasInstance => Current is not null;

    /// <summary>True for a second copy, which is on its way out.</summary>
    protected bool IsDuplicate { get; private set; }

    protected virtual bool DontDestroySingletonOnLoad => false;

    protected virtual bool DestroyGameobjectDuplicate => false;

    protected override void OnCreate()
    {
        instance = Current ?? (T)this;
        IsDuplicate = instance != this;
        if (IsDuplicate && (DestroyGameobjectDuplicate || IsMadeOnDemand))
            Object.Destroy();
        else if (IsDuplicate)
            DestroyComponent();
        else if (DontDestroySingletonOnLoad)
            Object.KeepAcrossScenes();
    }

    protected override void OnDestroy()
    {
        if (instance == this)
            instance = null;
    }

    private static T? Find()
    {
        if (!IsFoundOnDemand || Stage.Find<T>(includeInactive: true) is not { } found)
            return null;
        Stage.Unloaded -= ForgetDestroyed;
        Stage.Unloaded += ForgetDestroyed;
        return found;
    }

    /// <summary>What is found may never have woken, and then has no destroy hook to sign off in.</summary>
    private static void ForgetDestroyed(Scene unloaded) => instance = Current;

    private static T? Make() =>
        IsMadeOnDemand && !App.IsQuitting ? new SceneObject(typeof(T).ToString()).Add(Activator.CreateInstance<T>()) : null;
}
