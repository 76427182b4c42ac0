namespace ContentTool.Maps;

/// <summary>A thing that several maps want, and that is made only once. Whoever has to wait for it lets another thread work meanwhile.</summary>
sealed class Once<T>(Func<T> make)
{
    readonly Lazy<Task<T>> _task = new(() => Task.Run(make));

    public T Value => _task.Value.GetAwaiter().GetResult();
}
