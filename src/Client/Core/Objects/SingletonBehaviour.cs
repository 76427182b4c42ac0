using System.Diagnostics.CodeAnalysis;

/// <summary>A component of which there is one for the whole run, created on first use.</summary>
public abstract class SingletonBehaviour<T> : Component where T : SingletonBehaviour<T>, new()
{
    static T? _instance;

    /// <summary>Never makes a second one behind a destroyed one: late callers during the end of the game would revive it.</summary>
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

    // The newest one wins.
    protected override void OnCreate()
    {
        if (_instance.Exists() && _instance != this)
            _instance.Remove();
        _instance = (T)this;
    }
}
