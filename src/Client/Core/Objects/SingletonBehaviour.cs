using System.Diagnostics.CodeAnalysis;

/// <summary>Base for components that exist only once while the program runs. They are created on first use.</summary>
public abstract class SingletonBehaviour<T> : Component where T : SingletonBehaviour<T>, new()
{
    static T? _instance;

    /// <summary>
    /// The only instance. After it has been destroyed, no new one is created, because late calls would otherwise create one while the game
    /// closes.
    /// </summary>
    [AllowNull]
    public static T instance
    {
        get => _instance ?? Create();
        set => _instance = value;
    }

    public static bool hasInstance => _instance.Exists();

    public static T Create()
    {
        var holder = new SceneObject(typeof(T).Name);
        var created = holder.Add<T>();
        holder.KeepAcrossScenes();
        return created;
    }

    public static void Release()
    {
        if (!_instance.Exists())
            return;
        _instance.Object.Destroy();
        _instance = null;
    }

    // If a second instance is created explicitly, it replaces the first one.
    protected override void OnCreate()
    {
        if (_instance.Exists() && _instance != this)
            _instance.Remove();
        _instance = (T)this;
    }
}
