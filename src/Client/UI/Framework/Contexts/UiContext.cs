using System.Collections;

namespace GELM;

/// <summary>A sequence of windows, dialogs and waits that continues when the scene changes.</summary>
public abstract class UiContext : Component
{
    static SceneObject? _uiContextObject;

    public static SceneObject uiContextObject
    {
        get
        {
            if (_uiContextObject.Exists())
                return _uiContextObject;
            _uiContextObject = new SceneObject(nameof(UiContext));
            _uiContextObject.KeepAcrossScenes();
            return _uiContextObject;
        }
    }

    public static TaskHandle StartContext<T>() where T : UiContext, new()
    {
        var context = uiContextObject.Add<T>();
        return context.StartTask(context.Internal_ExecuteContext());
    }

    /// <summary>
    /// Starts another context and waits for its end. If this coroutine is stopped, for example because the character dies or changes maps,
    /// the other context ends too and closes its windows.
    /// </summary>
    protected static IEnumerator Visit(Func<TaskHandle> start)
    {
        var context = start();
        try
        {
            yield return context;
        }
        finally
        {
            context.Stop();
        }
    }

    protected virtual IEnumerator ExecuteContext()
    {
        yield break;
    }

    protected virtual IEnumerator Internal_ExecuteContext()
    {
        try
        {
            yield return ExecuteContext();
        }
        finally
        {
            Remove();
        }
    }
}
